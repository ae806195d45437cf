/*
 * Lays out the delivery photo page below its header in one of several states: a shimmer while
 * loading, the photos with a footer button, or a line saying there are none. It fetches and stores
 * nothing; answers from the items pass through to the parent unchanged. The button leads back and
 * submits nothing, since each answer is emitted as soon as it is chosen.
 */
import { Component, inject, input, output } from '@angular/core';
import { RouterService } from '../../core/navigation/router.service';
import { VexaButton } from '../../shared/button/vexa-button';
import { VexaPageFooter } from '../../shared/page-footer/vexa-page-footer';
import { PageHeader } from '../../shared/page-header/page-header';
import { Shimmer } from '../../shared/shimmer/shimmer';
import { ORDERS_ANALYTICS } from '../orders/constants/orders';
import { DeliveryProofItem } from './delivery-proof-item';
import type {
  DeliveryProof,
  DeliveryProofAnswer,
  DeliveryProofAnswers,
} from './delivery-proof.records';

@Component({
  selector: 'delivery-proof-layout',
  imports: [DeliveryProofItem, PageHeader, Shimmer, VexaButton, VexaPageFooter],
  template: `
    <main class="screen">
      <page-header showHeader title="Delivery Photo" />
      @if (loading()) {
        <section class="screenSection">
          <div class="card"><shimmer /></div>
        </section>
      } @else if (deliveryProof()?.length) {
        <section class="screenSection">
          @for (proof of deliveryProof(); track proof.image_url) {
            <delivery-proof-item
              class="card"
              [deliveryProof]="proof"
              [selected]="answers()[proof.image_url]"
              (handleAnswerChange)="handleAnswerChange.emit($event)"
            />
          }
        </section>
        <vexa-page-footer>
          <vexa-button
            class="mainButton"
            textType="bt2"
            text="Got it"
            [saObjectName]="submit.OBJECT_NAME"
            [saEventName]="submit.EVENT_NAME"
            [saObjectValue]="submit.OBJECT_VALUE"
            (handleClick)="routerService.handleBackButtonClick()"
          />
        </vexa-page-footer>
      } @else if (deliveryProof()) {
        <p class="b2Regular">There is no photo of this delivery.</p>
      }
    </main>
  `,
  styles: `
    shimmer {
      --shimmer-width: 100%;
      --shimmer-height: 320px;
      --shimmer-border-radius: var(--vexa-border-radius-medium);
    }
    p {
      margin: var(--vexa-space-extra-large) var(--vexa-space-medium);
      color: var(--vexa-color-text-secondary);
      text-align: center;
    }
  `,
})
export class DeliveryProofLayout {
  /**
   * Protected rather than private, because the template calls it.
   */
  protected readonly routerService = inject(RouterService);
  protected readonly submit = ORDERS_ANALYTICS.CLICK.DELIVERY_IMAGE_FEEDBACK_SUBMIT;

  /**
   * Checked before the photos, so the shimmer wins even when photos are present.
   */
  readonly loading = input<boolean | null>();
  /**
   * Null or undefined leaves the page empty below the header, as before the first fetch or after a
   * failed one. An empty array means the answer came without photos and shows the message. The
   * photos are tracked by image_url, which therefore has to be unique within the list.
   */
  readonly deliveryProof = input<DeliveryProof[] | null>();
  /**
   * Looked up by image_url; a photo without an answer yields undefined and shows none selected.
   */
  readonly answers = input<DeliveryProofAnswers>({});
  readonly handleAnswerChange = output<DeliveryProofAnswer>();
}
