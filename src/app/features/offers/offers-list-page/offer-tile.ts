import { TitleCasePipe } from '@angular/common';
import { Component, computed, inject, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaText } from '../../../shared/text/vexa-text';
import { OFFERS_ANALYTICS } from '../offers-analytics';
import type { DiscoveryOffer } from '../offers.records';

/** One coupon: what it gives, and what is missing for it. */
@Component({
  selector: 'offer-tile',
  imports: [SaClick, SaImpression, TitleCasePipe, VexaIcon, VexaImage, VexaText],
  templateUrl: './offer-tile.html',
  styleUrl: './offer-tile.css',
})
export class OfferTile {
  protected readonly routerService = inject(RouterService);

  readonly offer = input.required<DiscoveryOffer>();
  readonly position = input(0);
  readonly handleApply = output<void>();

  protected readonly impression = OFFERS_ANALYTICS.IMPRESSION.COUPON_TILE_IMPRESSION;
  protected readonly click = OFFERS_ANALYTICS.CLICK.COUPON_TILE_CLICK;
  protected readonly attributes = computed(() => {
    const { description, failure_reason, is_success, offer_details } = this.offer();
    return [
      JSON.stringify({
        offer_body: description,
        offer_footer: failure_reason,
        offer_state: is_success,
        preDiscount: offer_details?.payment_data?.pre_discount,
        postDiscount: offer_details?.payment_data?.post_discount,
        tnc_text: failure_reason,
      }),
    ];
  });

  protected apply(): void {
    if (this.offer().is_success) this.handleApply.emit();
  }
}
