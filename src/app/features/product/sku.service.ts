/*
 * Answers questions about a product and its variants: which one to show, its stock, its discount
 * and its analytics traits. The methods take null or undefined and fall back to a plain value, so
 * callers need no checks while data is still loading. The choice of a variant builds on the lookup
 * by id and the stock test. The service keeps no state of its own; page filters and grid layout
 * are plain functions handed on as fields.
 */
import { Injectable } from '@angular/core';
import { isEmpty } from '../../core/text/records';
import {
  addLayoutPropsToProductGrid,
  getProductPropositionForEntity,
  getPropositionForGridRow,
  updateLayoutPropsOfProductGrid,
} from './grid-propositions';
import { filterMissingProducts, filterMissingProductsFromWidget } from './missing-products';
import type { ProductItem, ProductSku } from '../goods/goods.records';

type Maybe<T> = T | null | undefined;

/** The product rules that every screen applies alike. */
@Injectable({ providedIn: 'root' })
export class SkuService {
  readonly filterMissingProductsFromWidget = filterMissingProductsFromWidget;
  /**
   * The four page kinds share one function, so a change to it reaches them all.
   */
  readonly filterMissingProductsFromHome = filterMissingProducts;
  readonly filterMissingProductsFromCategory = filterMissingProducts;
  readonly filterMissingProductsFromCollection = filterMissingProducts;
  readonly filterMissingProductsFromSearch = filterMissingProducts;

  readonly addLayoutPropsToProductGrid = addLayoutPropsToProductGrid;
  readonly updateLayoutPropsOfProductGrid = updateLayoutPropsOfProductGrid;
  readonly getPropositionForGridRow = getPropositionForGridRow;
  readonly getProductPropositionForEntity = getProductPropositionForEntity;

  getSkuId(sku: Maybe<ProductSku>): number | undefined {
    return sku?.skuId;
  }

  getItemIdFromSku(sku: Maybe<ProductSku>): number | undefined {
    return sku?.itemId;
  }

  getPrimaryImage(sku: Maybe<ProductSku>): string {
    return sku?.media?.[0]?.path ?? '';
  }

  /**
   * A product without stock info counts as in stock.
   */
  isProductOutOfStock(sku: Maybe<ProductSku>): boolean {
    return sku?.oosInfo?.outOfStock ?? false;
  }

  isProductInSoldOutState(sku: Maybe<ProductSku>): boolean {
    return this.isProductOutOfStock(sku);
  }

  /** Null for a product that can be had at once. */
  getNextAvailableDate(sku: Maybe<ProductSku>): string | null {
    // Only a missing date becomes an empty string. `??` would swallow null as well, which has a
    // meaning of its own here.
    const date = sku?.oosInfo?.nextAvailableDate;
    return date === undefined ? '' : date;
  }

  isProductDiscounted(sku: Maybe<ProductSku>): boolean {
    return !!sku?.discountInfo;
  }

  /**
   * Stricter than `isProductDiscounted`: an empty discount object counts there but not here.
   */
  shouldShowStrikePrice(sku: Maybe<ProductSku>): boolean {
    return !isEmpty(sku?.discountInfo);
  }

  getVariantSkus(item: Maybe<ProductItem>): number[] {
    return item?.variantSkus ?? [];
  }

  getVariantSkusCount(item: Maybe<ProductItem>): number {
    return this.getVariantSkus(item).length;
  }

  /**
   * An item without data, or an id that it lacks, gives undefined.
   */
  getSkuDataFromItem(item: Maybe<ProductItem>, skuId: Maybe<number>): ProductSku | undefined {
    return item?.skuData?.[skuId ?? ''];
  }

  /** The variant to show while the cart holds none of them. */
  getDefaultSkuDataFromItem(
    item: Maybe<ProductItem>,
    preferredSkuId?: Maybe<number>,
  ): ProductSku | undefined {
    const preferred = this.getSkuDataFromItem(item, preferredSkuId);
    // A preferred variant must belong to the item and be in stock. The usual one is returned
    // whatever its stock: with 11 usual and 13 preferred but sold out, the answer is 11.
    return preferred && !this.isProductOutOfStock(preferred)
      ? preferred
      : this.getSkuDataFromItem(item, item?.defaultSku);
  }

  getSelectedSkuWhenItemInCart(
    item: Maybe<ProductItem>,
    skuIdsInCart: readonly number[],
  ): ProductSku | undefined {
    // One variant in the cart is the one to show, even when sold out. With several, the usual one
    // stands for the item, and no preference is passed on.
    return skuIdsInCart.length === 1
      ? this.getSkuDataFromItem(item, skuIdsInCart[0])
      : this.getDefaultSkuDataFromItem(item);
  }

  getSkuImpressionAttributeMap(
    item: Maybe<ProductItem>,
    sku: Maybe<ProductSku>,
    extra: Record<string, unknown> = {},
  ): Record<string, unknown> {
    // `extra` comes first so that the product's own values win over a caller's under the same
    // name. Flags are sent as 0 or 1. The variant flag only says that the item lists variants, not
    // that one is in stock.
    return {
      ...extra,
      item_id: item?.itemId?.toString(),
      veg_non_veg: sku?.dietary,
      next_available_date: this.getNextAvailableDate(sku),
      sku_variant_available_flag: Number(this.getVariantSkusCount(item) > 0),
      offer_tag: sku?.tag,
      sold_out_flag: Number(this.isProductInSoldOutState(sku)),
      pack_size: sku?.variantUnit,
      brand_id: sku?.brand?.brandId,
      default_sku_id: item?.defaultSku,
      unit_mrp: sku?.pricingInfo?.unitMrp,
      discount: sku?.discountInfo?.value,
      variant_sku_ids: item?.variantSkus,
      product_desc: sku?.productProposition,
      unit_price: sku?.pricingInfo?.unitPrice,
      oos_flag: Number(this.isProductOutOfStock(sku)),
    };
  }
}
