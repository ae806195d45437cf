/*
 * Turns cart lines into the value records that purchase, checkout and cart events carry. The
 * builders read the same line shape but differ in form: a purchase gets its lists as text, a
 * checkout keeps them as arrays, and a single line stays flat. `asPluginTraits` then takes such a
 * record and renames and flattens it for a second receiver. No state is held and the lines are not
 * changed.
 */
import { CURRENCY } from '../attribution-events';

/** What the attribution reads of a line of the cart. */
export interface SoldLine {
  type?: string;
  sku_id?: number | string;
  quantity?: number;
  coupon_code?: string;
  payment_data?: { pre_discount?: number; post_discount?: number };
  pricing_info?: { unit_mrp?: number | string; unit_price?: number | string };
}

export interface FirstPurchaseData {
  isFirstPurchase?: boolean;
  isFirstGroceryPurchase?: boolean;
  isFirstMilkPurchase?: boolean;
  isFirstNondicountedPurchase?: boolean;
  isFirstBigPurchase?: boolean;
  firstRevenueOfGrocery?: number;
}

type Values = Record<string, unknown>;

export function getPurchaseTraits(lines: readonly SoldLine[]): Values {
  // A line without a discounted amount adds 0, so an empty cart gives the text "0". Amounts of 40
  // and 60 give "100"; `quantity` is not multiplied in.
  const revenue = lines.reduce((sum, line) => sum + (line.payment_data?.post_discount ?? 0), 0);
  // Position ties the lists together: a missing value becomes `null` in the JSON text and an empty
  // piece between the commas of `af_coupon_code`, so the third entry still belongs to the third
  // line.
  return {
    af_content_id: JSON.stringify(lines.map((line) => line.sku_id)),
    af_content_type: JSON.stringify(lines.map((line) => line.type)),
    af_quantity: JSON.stringify(lines.map((line) => line.quantity)),
    af_coupon_code: lines.map((line) => line.coupon_code).join(','),
    af_price: JSON.stringify(lines.map((line) => line.payment_data?.pre_discount)),
    af_revenue: JSON.stringify(revenue),
    af_currency: CURRENCY.INR,
  };
}

export function getInitiatedCheckoutTraits(lines: readonly SoldLine[]): Values {
  return {
    af_content_id: lines.map((line) => line.sku_id),
    af_content_type: lines.map((line) => line.type),
    af_quantity: lines.map((line) => line.quantity),
    af_price: lines.map((line) => line.pricing_info?.unit_price),
    af_currency: CURRENCY.INR,
  };
}

export function getCartTraits({ sku_id, pricing_info }: SoldLine): Values {
  return {
    af_price: pricing_info?.unit_mrp,
    af_content_id: sku_id,
    af_currency: CURRENCY.INR,
  };
}

/** The phone's own analytics take the same values under names of their own, and no lists. */
export function asPluginTraits(values: Values): Values {
  // `af_price` becomes `f_price`, and a list `[1, 2]` becomes the text "[1,2]". Lists that are
  // text already pass unchanged, so a purchase is not encoded twice.
  return Object.fromEntries(
    Object.entries(values).map(([name, value]) => [
      name.replace(/^af_/, 'f_'),
      Array.isArray(value) ? JSON.stringify(value) : value,
    ]),
  );
}
