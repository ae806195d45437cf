/*
 * Shows one delivery photo, reports that it was seen and turns a chosen answer into an event for
 * the parent. It keeps no choice of its own: the selected key comes in from outside, so the mark
 * changes when the parent passes a new one.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { AnalyticsService } from '../../core/analytics/analytics.service';
import { SaImpression } from '../../core/analytics/sa-impression';
import { UtilService } from '../../core/text/util.service';
import { VexaIcon } from '../../shared/icon/vexa-icon';
import { VexaImage } from '../../shared/image/vexa-image';
import { VexaText } from '../../shared/text/vexa-text';
import { ORDERS_ANALYTICS } from '../orders/constants/orders';
import type { DeliveryProof, DeliveryProofAnswer } from './delivery-proof.records';

/** A photo of the delivery, and what the customer thinks of it. */
@Component({
  selector: 'delivery-proof-item',
  imports: [SaImpression, VexaIcon, VexaImage, VexaText],
  templateUrl: './delivery-proof-item.html',
  styleUrl: './delivery-proof-item.css',
})
export class DeliveryProofItem {
  private readonly analyticsService = inject(AnalyticsService);
  private readonly utilService = inject(UtilService);

  readonly deliveryProof = input<DeliveryProof | null>();
  readonly selected = input<string>();
  readonly handleAnswerChange = output<DeliveryProofAnswer>();

  protected readonly impression = ORDERS_ANALYTICS.IMPRESSION.DELIVERY_IMAGE;
  /**
   * The empty object stands in for a missing photo, which yields the string {} instead of an
   * error.
   */
  protected readonly saAttributeList = computed(() => {
    const { image_url, image_type } = this.deliveryProof() ?? {};
    return [JSON.stringify({ image_url, image_type })];
  });

  /**
   * Choosing the selected key again does nothing. With 'positive' selected, another 'positive' is
   * neither reported nor emitted, while 'negative' is both.
   */
  protected selectAnswer(key: string, proof: DeliveryProof): void {
    if (key === this.selected()) return;
    // Tracking waits for an idle moment so that the answer itself goes out first; the key and
    // photo are captured here and stay those of this click.
    this.utilService.executeWhenIdle(() => this.report(key, proof));
    this.handleAnswerChange.emit({ key, imageType: proof.image_type, imageUrl: proof.image_url });
  }

  /**
   * The question is sent as the object value and the answer as JSON, for example
   * {"feedback":"negative"}.
   */
  private report(key: string, proof: DeliveryProof): void {
    const { EVENT_NAME, OBJECT_NAME } = ORDERS_ANALYTICS.CLICK.DELIVERY_IMAGE_PRIMARY_FEEDBACK;
    this.analyticsService.trackClick({
      event_name: EVENT_NAME,
      object_name: OBJECT_NAME,
      object_value: proof.primary_question,
      attribute1: JSON.stringify({ feedback: key }),
    });
  }
}
