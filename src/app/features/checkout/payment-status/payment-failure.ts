/*
 * Shows a failed payment in a modal for as long as the host keeps show true, and asks the host to
 * close it rather than hiding itself. Without buttonText the button closes just as the modal's own
 * handleClose does; with one it emits handleButtonClick instead. Both ways of closing meet in
 * handleCloseModal, where isOver lets one request through per showing.
 */
import { Component, booleanAttribute, computed, input, linkedSignal, output } from '@angular/core';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaModal } from '../../../shared/modal/vexa-modal';
import { VexaText } from '../../../shared/text/vexa-text';
import { paymentAttributes } from './payment-attributes';

@Component({
  selector: 'payment-failure',
  imports: [VexaButton, VexaIcon, VexaModal, VexaText],
  template: `
    @if (show()) {
      <vexa-modal
        modalName="wallet_recharge_failure"
        saEventName="wallet_recharge_failure_modal"
        saObjectName="wallet_recharge_failure"
        [saAttributeList]="attributes()"
        (handleClose)="handleCloseModal()"
      >
        <div class="failure" role="alert">
          <div class="message">
            <vexa-icon name="ERROR_OCTAGON" />
            <vexa-text type="h4Black">{{ title() }}</vexa-text>
          </div>
          <vexa-button
            class="mainButton"
            [text]="buttonText() ?? 'Got It!'"
            [loading]="isBusy()"
            textType="b1Bold"
            saEventName="button_click"
            saObjectName="got it"
            [saObjectValue]="title()"
            (handleClick)="buttonText() ? handleButtonClick.emit() : handleCloseModal()"
          />
        </div>
      </vexa-modal>
    }
  `,
  styles: `
    .failure {
      display: grid;
      gap: var(--vexa-space-large);
      padding: var(--vexa-space-medium);
    }
    .message {
      display: flex;
      gap: var(--vexa-space-small);
      align-items: flex-start;
    }
    vexa-icon {
      --vexa-icon-font-size: 24px;
      --vexa-icon-color: var(--vexa-color-negative);
    }
  `,
})
export class PaymentFailure {
  /**
   * Called in a field initializer because paymentAttributes uses inject, which needs an injection
   * context; the function it returns can run later.
   */
  private readonly buildAttributes = paymentAttributes();

  readonly show = input(false, { transform: booleanAttribute });
  readonly title = input<string | null>();
  readonly isCart = input(false, { transform: booleanAttribute });
  /** For a button that does more than close. */
  readonly buttonText = input<string>();
  readonly isBusy = input(false, { transform: booleanAttribute });
  /**
   * Not held back by isOver, so it can come more than once in one showing.
   */
  readonly handleButtonClick = output<void>();
  readonly closePaymentErrorModal = output<void>();

  /** A second tap or the back button must not lead on once more. */
  private readonly isOver = linkedSignal({ source: this.show, computation: () => false });

  /**
   * Read only inside the shown branch of the template, so the ids aren't collected before the
   * modal first opens.
   */
  protected readonly attributes = computed(() => this.buildAttributes(this.isCart()));

  protected handleCloseModal(): void {
    if (this.isOver()) return;
    // Set before the emit, so that a host that reacts at once can't come through here again. A
    // change of show puts it back to false.
    this.isOver.set(true);
    this.closePaymentErrorModal.emit();
  }
}
