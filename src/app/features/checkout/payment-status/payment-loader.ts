/*
 * Covers the screen with a waiting message while show is true. It has no output and listens to no
 * close event of the modal, so the host has no request to answer: it takes the loader away by
 * setting show to false. Tapping beside the content is switched off as well, through
 * backdropDismiss, and the status role lets screen readers announce the texts.
 */
import { Component, booleanAttribute, input } from '@angular/core';
import { VexaLoader } from '../../../shared/loader/vexa-loader';
import { VexaModal } from '../../../shared/modal/vexa-modal';
import { VexaText } from '../../../shared/text/vexa-text';

/** Holds the customer while money is under way. Only its host ends it. */
@Component({
  selector: 'payment-loader',
  imports: [VexaLoader, VexaModal, VexaText],
  template: `
    @if (show()) {
      <vexa-modal
        modalType="no-wrapper"
        fullScreen
        [backdropDismiss]="false"
        modalName="hold_on"
        saEventName="screenview"
        saObjectName="hold_on"
      >
        <div class="status" role="status">
          <vexa-loader />
          <div class="texts">
            <vexa-text type="h3Black">{{ title() }}</vexa-text>
            <vexa-text class="subtitle" type="b2Regular">{{ subtitle() }}</vexa-text>
          </div>
        </div>
      </vexa-modal>
    }
  `,
  styleUrl: './payment-status.css',
})
export class PaymentLoader {
  readonly show = input(false, { transform: booleanAttribute });
  readonly title = input<string | null>();
  readonly subtitle = input<string | null>();
}
