import { Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { SaImpression } from '../../../../core/analytics/sa-impression';
import { UserService } from '../../../../core/session/user.service';
import { VexaButton } from '../../../../shared/button/vexa-button';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaPageFooter } from '../../../../shared/page-footer/vexa-page-footer';
import { RupeePipe } from '../../../../shared/rupee/rupee.pipe';
import { Shimmer } from '../../../../shared/shimmer/shimmer';
import type { TextType } from '../../../../shared/text/text-type';
import { VexaText } from '../../../../shared/text/vexa-text';
import type { MarqueeText } from '../../product-details.records';
import { PRODUCTS_DETAILS_ANALYTICS_CONSTANTS } from '../product-details-analytics';
import type { ShownSku } from '../shown-sku';
import { Counter } from './counter';

export interface FooterButtonInfo {
  label?: string;
  disabled?: boolean;
}

/** What the shown variant costs and the way into the cart; then its quantity and the way on. */
@Component({
  selector: 'vexa-product-details-footer',
  imports: [
    Counter,
    RupeePipe,
    SaImpression,
    Shimmer,
    VexaButton,
    VexaIcon,
    VexaPageFooter,
    VexaText,
  ],
  templateUrl: './vexa-product-details-footer.html',
  styleUrl: './vexa-product-details-footer.css',
})
export class VexaProductDetailsFooter {
  readonly showLoader = input(false, { transform: booleanAttribute });
  readonly showFooter = input(false, { transform: booleanAttribute });
  readonly marqueeTexts = input<readonly MarqueeText[] | null>();
  readonly buttonInfo = input<FooterButtonInfo>({});
  readonly quantity = input<number>();
  readonly plusDisabled = input(false, { transform: booleanAttribute });
  readonly minusDisabled = input(false, { transform: booleanAttribute });
  readonly quantityTextType = input<TextType>();
  readonly skuId = input<number>();
  readonly selectedVariantInfo = input<ShownSku>();

  readonly handleButtonClick = output<void>();
  readonly handleContinueClick = output<void>();
  readonly handleCounterClick = output<number>();
  readonly handleDisabledPlusClick = output<void>();

  protected readonly CONTINUE_TO_SHOP = 'Continue to shop';
  protected readonly impression = PRODUCTS_DETAILS_ANALYTICS_CONSTANTS.IMPRESSION.MARQUEE;
  /** Who only looks around has no cart yet. */
  protected readonly isAnonymousUser = inject(UserService).getIsAnonymousUser();

  protected readonly marqueeAttributeList = computed(() => [
    JSON.stringify({ sku_id: this.skuId() }),
  ]);
  protected readonly marqueeObjectValue = computed(() => {
    const labels = this.marqueeTexts() ?? [];
    return JSON.stringify(labels.map(({ texts }) => texts.map(({ text }) => text).join(' ')));
  });
}
