/*
 * Builds the flat attribute records for analytics events, one for a product's variants and a
 * larger one for a single SKU that starts from the first.
 */
import type { AnalyticsRedirectionContext } from './analytics-redirection-context';
import type { ShownSku } from './shown-sku';

interface VariantIds {
  defaultSku?: number;
  variantSkus: readonly number[];
}

/**
 * The context is spread last, so its keys win over the two ids.
 */
export const variantAttributes = (
  { defaultSku, variantSkus }: VariantIds,
  context: AnalyticsRedirectionContext,
) => ({ default_sku_id: defaultSku, variant_sku_ids: variantSkus, ...context });

/**
 * Here the SKU's fields come after the context and win over it. The pre-order flag is false when
 * the button has no text.
 */
export const skuAttributes = (
  ids: VariantIds,
  context: AnalyticsRedirectionContext,
  sku: ShownSku,
) => ({
  ...variantAttributes(ids, context),
  unit_price: sku.pricingInfo?.unitPrice,
  unit_mrp: sku.pricingInfo?.unitMrp,
  next_available_date: sku.oosInfo?.nextAvailableDate,
  product_desc: sku.productProposition,
  atc_text: sku.ctaInfo?.text,
  discount: sku.discountInfo?.value,
  pack_size: sku.variantUnit,
  from_text: sku.source,
  oos_flag: sku.oosInfo?.outOfStock,
  pre_order_flag: sku.ctaInfo?.text?.includes('Pre-order') ?? false,
});
