/*
 * Holds the message on a referral claim and passes its button and link targets up to the parent. A
 * successful claim starts a timer that acts like a tap on the button, while a refusal waits for
 * the customer. The timer belongs to the message: a new message or the component's end stops it.
 */
import { Component, computed, effect, input, output } from '@angular/core';
import { SaImpression } from '../../../core/analytics/sa-impression';
import type { NavigationTarget } from '../../../core/navigation/navigation-target';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaTextHighlight } from '../../../shared/highlight/vexa-text-highlight';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaText } from '../../../shared/text/vexa-text';
import type { ReferModalMessage } from '../refer.records';

const READING_TIME_MS = 5000;

/** What became of a claim. Good news need no answer: they lead on by themselves. */
@Component({
  selector: 'refer-claim-modal-content',
  imports: [SaImpression, VexaButton, VexaIcon, VexaImage, VexaText, VexaTextHighlight],
  templateUrl: './refer-claim-modal-content.html',
  styleUrl: './refer-claim-modal-content.css',
})
export class ReferClaimModalContent {
  readonly claimModalData = input<ReferModalMessage | null>();
  readonly closeModal = output<void>();
  readonly handleCtaClick = output<NavigationTarget | undefined>();
  readonly handleLinkClick = output<NavigationTarget | undefined>();

  protected readonly attributes = computed(() => {
    // The empty object lets a missing message be taken apart; its undefined fields then drop out
    // of the JSON.
    const { heading, subHeading, ctaInfo, linkInfo, isClaimSuccess } = this.claimModalData() ?? {};
    return [
      JSON.stringify({
        title: heading,
        subHeading: subHeading?.text,
        cta_info: ctaInfo?.target?.label,
        link_info: linkInfo?.target?.label,
        is_success_modal: isClaimSuccess,
      }),
    ];
  });

  constructor() {
    // The cleanup runs before the effect runs again and when the component goes. Without it, a
    // result closed after 3.5 seconds would still lead away at 5.
    effect((onCleanup) => {
      const message = this.claimModalData();
      if (!message?.isClaimSuccess) return;
      // The target may be undefined; the event is sent even then.
      const lead = () => this.handleCtaClick.emit(message.ctaInfo?.target);
      const wait = setTimeout(lead, READING_TIME_MS);
      onCleanup(() => clearTimeout(wait));
    });
  }
}
