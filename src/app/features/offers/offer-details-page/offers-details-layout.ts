import { TitleCasePipe } from '@angular/common';
import { Component, computed, inject, input, signal } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { copyText } from '../../../core/native/clipboard';
import { RouterService } from '../../../core/navigation/router.service';
import { ToastService } from '../../../core/ui/toast.service';
import { VexaButton } from '../../../shared/button/vexa-button';
import { CategoryHeader } from '../../../shared/category-header/category-header';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaPageFooter } from '../../../shared/page-footer/vexa-page-footer';
import { Shimmer } from '../../../shared/shimmer/shimmer';
import { VexaText } from '../../../shared/text/vexa-text';
import { CartService } from '../../cart/cart.service';
import { OFFERS_ANALYTICS } from '../offers-analytics';
import type { OfferDetails } from '../offers.records';
import { getTerm } from './get-term';

@Component({
  selector: 'offers-details-layout',
  imports: [
    CategoryHeader,
    SaClick,
    Shimmer,
    TitleCasePipe,
    VexaButton,
    VexaIcon,
    VexaPageFooter,
    VexaText,
  ],
  templateUrl: './offers-details-layout.html',
  styleUrl: './offers-details-layout.css',
})
export class OffersDetailsLayout {
  protected readonly routerService = inject(RouterService);
  private readonly toastService = inject(ToastService);
  private readonly cartService = inject(CartService);

  readonly offerDetails = input<OfferDetails>();
  readonly isLoading = input(false);
  /** Why there is no offer to show. */
  readonly errorText = input<string>();

  protected readonly collapsed = signal(true);
  protected readonly clicks = OFFERS_ANALYTICS.CLICK;
  protected readonly terms = computed(() => (this.offerDetails()?.tnc ?? []).map(getTerm));
  protected readonly attributes = computed(() => this.attributesWith('', ''));
  protected readonly attributesWithTerms = computed(() =>
    this.attributesWith(String(this.offerDetails()?.tnc ?? ''), 'Terms and Conditions'),
  );

  protected async handleCopyClick(offerName: string): Promise<void> {
    const text = await copyText(offerName).then(
      () => `Coupon code ‘${offerName}’ has been copied`,
      () => 'Error copying code',
    );
    void this.toastService.present(text, { cssClass: 'vexaToastUpperBottom' });
  }

  private attributesWith(body_text: string, title_text: string): string[] {
    const { displayInfo, apply_details } = this.offerDetails() ?? {};
    return [
      JSON.stringify({
        offer_body: displayInfo?.description,
        offer_footer: displayInfo?.title,
        discount_amount: apply_details?.amount,
        cart_id: this.cartService.getCartId(),
        body_text,
        title_text,
      }),
    ];
  }
}
