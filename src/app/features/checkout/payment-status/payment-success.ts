/*
 * Shows a success and asks the host to lead on, either when the customer closes the modal or when
 * a timer runs out. Each showing starts one timer in an effect on show, and both ways end in
 * handleCloseModal, where isOver lets the first through and drops the other. The screen itself
 * stays until the host sets show to false. With instantHide the event comes without the modal.
 */
import {
  Component,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  output,
  untracked,
} from '@angular/core';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaModal } from '../../../shared/modal/vexa-modal';
import { RupeePipe } from '../../../shared/rupee/rupee.pipe';
import { VexaText } from '../../../shared/text/vexa-text';
import { paymentAttributes } from './payment-attributes';

const TIMER_MS = 5000;

/** Tells of a success until its host has led on, which it is told to do after a while. */
@Component({
  selector: 'payment-success',
  imports: [RupeePipe, VexaIcon, VexaImage, VexaModal, VexaText],
  template: `
    @if (isVisible()) {
      <vexa-modal
        modalType="no-wrapper"
        fullScreen
        modalName="wallet_recharge_success"
        saEventName="wallet_recharge_success_modal"
        saObjectName="wallet_recharge_success"
        [saAttributeList]="attributes()"
        (handleClose)="handleCloseModal()"
      >
        <div class="status" role="status">
          @if (mediaUrl) {
            <vexa-image [src]="mediaUrl" [imgHeight]="100" [lazyLoad]="false" />
          } @else {
            <vexa-icon name="APPROVE_FILLED" />
          }
          <div class="texts">
            <vexa-text type="h3Black">{{ title() }}</vexa-text>
            <vexa-text class="subtitle" type="b1Regular">
              @if (selectedAmount(); as amount) {
                {{ amount | rupee }}
              }
              {{ subtitle() }}
            </vexa-text>
          </div>
        </div>
      </vexa-modal>
    }
  `,
  styleUrl: './payment-status.css',
})
export class PaymentSuccess {
  private readonly buildAttributes = paymentAttributes();

  readonly show = input(false, { transform: booleanAttribute });
  readonly title = input<string | null>();
  readonly subtitle = input<string | null>();
  /**
   * Null, undefined and 0 all leave the amount out, since the template tests it for truth.
   */
  readonly selectedAmount = input<number | null>();
  /** Leads straight on, without being seen. */
  readonly instantHide = input(false, { transform: booleanAttribute });
  readonly isCart = input(false, { transform: booleanAttribute });
  /**
   * A host may pass undefined or null for a setting it lacks and gets 5000 ms; 0 is kept and leads
   * on without a wait.
   */
  readonly timer = input(TIMER_MS, { transform: (ms?: number | null) => ms ?? TIMER_MS });
  readonly closePaymentSuccessModal = output<void>();

  /** Told once, however long its host takes. */
  private readonly isOver = linkedSignal({ source: this.show, computation: () => false });
  /**
   * Governs the modal alone. The timer goes by show, so a hidden success still leads on.
   */
  protected readonly isVisible = computed(() => this.show() && !this.instantHide());
  protected readonly attributes = computed(() => this.buildAttributes(this.isCart()));
  protected readonly mediaUrl = inject(SettingsService).getSettingsValue(
    SETTINGS_KEYS.ORDER_SUCCESS_SCREEN_CONFIG,
  )?.mediaUrl;

  constructor() {
    // Runs when show changes. The cleanup cancels the wait when the host takes the screen away or
    // the component is destroyed, so no event follows then.
    effect((onCleanup) => {
      if (!this.show()) return;
      // Untracked, so that changing the timer or instantHide during a showing doesn't start the
      // wait afresh.
      const time = untracked(() => (this.instantHide() ? 0 : this.timer()));
      const wait = setTimeout(() => this.handleCloseModal(), time);
      onCleanup(() => clearTimeout(wait));
    });
  }

  /**
   * A tap after 2 seconds emits at once; the timer still fires at 5 seconds, finds isOver true and
   * does nothing.
   */
  protected handleCloseModal(): void {
    if (this.isOver()) return;
    this.isOver.set(true);
    this.closePaymentSuccessModal.emit();
  }
}
