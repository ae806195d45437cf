/*
 * Lays out the product page from its inputs and sends every tap up through outputs; cart, choice
 * of variant and navigation are left to the parent. Its computed signals prepare what the template
 * needs, such as the first image, the strike price and the attributes for tracking. The one piece
 * of state it holds itself is whether the header is transparent, which follows the scroll
 * position.
 */
import {
  Component,
  booleanAttribute,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { bannerUrl } from '../../../core/media/banner-url';
import { Column } from '../../../core/ui/column';
import { VexaNavigationLoader } from '../../../shared/navigation-loader/vexa-navigation-loader';
import type { ProductSection } from '../product-details.records';
import type { ProductSku } from '../../goods/goods.records';
import { SkuService } from '../sku.service';
import { VexaProductDetailsFooter } from './footer/vexa-product-details-footer';
import { ProductDetailsHeader } from './header/product-details-header';
import { ProductDetailsProductInfo } from './info/product-details-product-info';
import { ProductDetailsCarousel } from './media/product-details-carousel';
import { PRODUCTS_DETAILS_ANALYTICS_CONSTANTS } from './product-details-analytics';
import { ProductDetailsDescriptionSkeleton } from './sections/product-details-description-skeleton';
import { ProductDetailsWidgetRenderer } from './sections/product-details-widget-renderer';
import type { ShownSku, VariantInfo } from './shown-sku';

@Component({
  selector: 'product-details',
  imports: [
    ProductDetailsCarousel,
    ProductDetailsDescriptionSkeleton,
    ProductDetailsHeader,
    ProductDetailsProductInfo,
    ProductDetailsWidgetRenderer,
    SaImpression,
    VexaNavigationLoader,
    VexaProductDetailsFooter,
  ],
  templateUrl: './product-details.html',
  styleUrl: './product-details.css',
})
export class ProductDetails {
  private readonly skuService = inject(SkuService);
  private readonly column = inject(Column);

  readonly sku = input<ShownSku>();
  /** The same SKU as the catalogue knows it. */
  readonly record = input<ProductSku>();
  readonly variants = input<readonly VariantInfo[]>([]);
  readonly widgets = input<readonly ProductSection[]>([]);
  readonly quantity = input(0);
  readonly plusDisabled = input(false, { transform: booleanAttribute });
  /**
   * The two flags are separate because the item can be known before the page data arrives.
   */
  readonly itemDataAvailable = input(false, { transform: booleanAttribute });
  readonly entireDataAvailable = input(false, { transform: booleanAttribute });
  readonly analyticsContext = input<Record<string, unknown>>({});
  readonly variantsSaAttributeList = input<readonly string[]>([]);

  readonly handleVariantClick = output<number>();
  readonly handleButtonClick = output<void>();
  readonly handleContinueClick = output<void>();
  /**
   * Carries the step, such as 1 or -1, and not the new quantity; the page works that out against
   * the minimum.
   */
  readonly handleCounterClick = output<number>();
  readonly handleDisabledPlusClick = output<void>();

  protected readonly impression = PRODUCTS_DETAILS_ANALYTICS_CONSTANTS.IMPRESSION.WIDGET;
  /**
   * Starts as true because the page opens at the top, before any scroll event has come.
   */
  protected readonly isHeaderTransparent = signal(true);
  protected readonly shouldShowStrikePrice = computed(() =>
    this.skuService.shouldShowStrikePrice(this.record()),
  );
  protected readonly firstProductImage = computed(() => {
    const path = this.skuService.getPrimaryImage(this.record());
    // Without an image path the missing value is passed on as it is, and no banner address is
    // built around it.
    return path && bannerUrl(path, this.column.width(), 2);
  });
  /**
   * A missing part stays in the list as undefined, so each of the six keeps its position whatever
   * the SKU lacks.
   */
  protected readonly skuDescription = computed(() => {
    const sku = this.sku();
    return [
      sku?.skuName,
      sku?.dietary,
      sku?.brand?.brandName,
      sku?.productProposition,
      sku?.source,
      sku?.urgencyInfo,
    ];
  });
  /**
   * The tracking attributes are a list holding one JSON string, built again when the context
   * changes, for instance with another SKU.
   */
  protected readonly widgetAttributes = computed(() => [JSON.stringify(this.analyticsContext())]);

  protected onScroll(event: Event): void {
    // Elastic scrolling can report a position below 0, which still counts as the top. Setting the
    // same value again notifies nobody, so a long scroll does not redraw the header at each event.
    this.isHeaderTransparent.set((event.target as HTMLElement).scrollTop <= 0);
  }
}
