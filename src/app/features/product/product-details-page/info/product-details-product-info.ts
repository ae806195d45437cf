import { Component, booleanAttribute, input, output } from '@angular/core';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { RupeePipe } from '../../../../shared/rupee/rupee.pipe';
import { Shimmer } from '../../../../shared/shimmer/shimmer';
import { VexaText } from '../../../../shared/text/vexa-text';
import type { ProductSku } from '../../../goods/goods.records';
import type { VariantInfo } from '../shown-sku';
import { ProductDetailsProductInfoSkeleton } from './product-details-product-info-skeleton';
import { Variants } from './variants';

/** What the product is, what it costs, and in which sizes it comes. */
@Component({
  selector: 'product-details-product-info',
  imports: [ProductDetailsProductInfoSkeleton, RupeePipe, Shimmer, Variants, VexaIcon, VexaText],
  templateUrl: './product-details-product-info.html',
  styleUrl: './product-details-product-info.css',
})
export class ProductDetailsProductInfo {
  /** The name and the price are still to come. */
  readonly showProductInfoLoader = input(false, { transform: booleanAttribute });
  /** The sizes and the note are still to come. */
  readonly showLoader = input(false, { transform: booleanAttribute });
  readonly showProductInfo = input(false, { transform: booleanAttribute });
  readonly brandName = input<string>();
  readonly skuName = input<string>();
  readonly productProposition = input<string>();
  readonly source = input<string>();
  readonly urgencyInfo = input<string>();
  readonly vegNonVegIconName = input<string>();
  readonly pricingInfo = input<ProductSku['pricingInfo']>();
  readonly shouldShowStrikePrice = input(false, { transform: booleanAttribute });
  readonly variants = input<readonly VariantInfo[]>([]);
  readonly variantsSaAttributeList = input<readonly string[]>([]);

  readonly handleVariantClick = output<number>();
}
