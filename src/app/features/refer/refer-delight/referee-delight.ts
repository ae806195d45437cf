/*
 * Tells a referred customer how the claim of a gift went, either with slides or with a failure
 * message. An effect follows the info that comes in: slides hide the floating cart and the bottom
 * navigation through style variables on the document root, and either outcome is reported once to
 * analytics. Ending the delight gives those bars back and tells the parent, whether the customer
 * ends it or the page leaves the front during the slides.
 */
import {
  Component,
  DOCUMENT,
  DestroyRef,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { RudderService } from '../../../core/analytics/rudder.service';
import { whileInFront } from '../../../core/ui/while-in-front';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaModal } from '../../../shared/modal/vexa-modal';
import { VexaNavigationLoader } from '../../../shared/navigation-loader/vexa-navigation-loader';
import { VexaText } from '../../../shared/text/vexa-text';
import { ReferClaimModal } from '../claim-result/refer-claim-modal';
import type { RefereeDelightInfo } from '../refer.records';

/**
 * Shared by all instances in the module, so the ids run refer-delight-modal-1,
 * refer-delight-modal-2 and so on.
 */
let count = 0;

/** The gift of a friend, unwrapped; or word that there is none. */
@Component({
  selector: 'referee-delight',
  imports: [ReferClaimModal, VexaButton, VexaImage, VexaModal, VexaNavigationLoader, VexaText],
  templateUrl: './referee-delight.html',
  styleUrl: './referee-delight.css',
})
export class RefereeDelight {
  private readonly rootStyle = inject(DOCUMENT).documentElement.style;
  private readonly destroyRef = inject(DestroyRef);
  private readonly rudderService = inject(RudderService);

  readonly isLoading = input(false, { transform: booleanAttribute });
  readonly refereeDelightInfo = input<RefereeDelightInfo | null>();
  /** The delight is over. */
  readonly handleModalClose = output<void>();

  /** Of its own, since several pages that hold this piece may be alive. */
  protected readonly modalId = `refer-delight-modal-${++count}`;
  private readonly shouldShowModal = signal(true);
  /**
   * Once end() has run this stays undefined for the life of the instance, even if new info comes
   * in.
   */
  protected readonly slides = computed(() =>
    this.shouldShowModal() ? this.refereeDelightInfo()?.delightMessage : undefined,
  );
  /**
   * True from the start of the slides until end(), so that leaving the front gives back the bars
   * only if this instance took them.
   */
  private isUnwrapping = false;

  constructor() {
    effect(() => {
      const failure = this.refereeDelightInfo()?.modalMessage;
      const slides = this.slides();
      untracked(() => {
        // A failure wins if both kinds of message are there, and it leaves the bars alone.
        if (failure) this.report('referrer_claim_failure', failure.heading);
        else if (slides) this.startUnwrapping();
      });
    });
    // A covered page keeps its templates: what it took of the frame would be gone for good.
    whileInFront(() => () => {
      if (this.isUnwrapping) this.end();
    });
  }

  /**
   * The flag falls before the emit, so a later departure from the front doesn't end the delight
   * twice. Emitting from a destroyed component would throw.
   */
  protected end(): void {
    this.shouldShowModal.set(false);
    this.isUnwrapping = false;
    this.showFrame('block');
    // With the whole app nobody listens any more.
    if (!this.destroyRef.destroyed) this.handleModalClose.emit();
  }

  private startUnwrapping(): void {
    this.isUnwrapping = true;
    this.showFrame('none');
    this.report('referrer_claim_success', 'Claim Success');
  }

  /**
   * The root element outlives this component, so each 'none' needs a 'block' after it.
   */
  private showFrame(display: 'block' | 'none'): void {
    this.rootStyle.setProperty('--vexa-floating-cart-display', display);
    this.rootStyle.setProperty('--vexa-bottom-nav-display', display);
  }

  private report(object_name: string, object_value?: string): void {
    this.rudderService.trackImpression({
      event_name: 'modal_view',
      event_type: 'impression',
      object_name,
      object_value,
    });
  }
}
