/*
 * Turns the priced lines of a cart into a bill in rupees, rounding sums and products to whole
 * paise so that fractions do not pile up. Coupon, delivery and tax all start from the worth of the
 * goods.
 */
import { applyCoupon, type AppliedCoupon } from './coupons.ts';
import type { Line } from './lines.ts';

/** Carts from this worth on are delivered for free. */
export const FREE_DELIVERY_FROM = 199;
export const DELIVERY_FEE = 20;
const TAX_ON_DELIVERY = 0.05;

/** Rupees. */
export interface Bill {
  goods: number;
  coupon?: AppliedCoupon;
  discount: number;
  deliveryFee: number;
  tax: number;
  toPay: number;
}

export const inPaise = (rupees: number): number => Math.round(rupees * 100) / 100;

export const worthOf = ({ sku, quantity }: Line): number =>
  inPaise(sku.pricingInfo.unitPrice * quantity);

/**
 * One item at 100 pays 100 + 20 + 1 = 121. Free delivery looks at the goods before the discount,
 * so a coupon cannot bring the fee back; an empty cart has no fee either.
 */
export function billFor(lines: Line[], couponCode?: string): Bill {
  const goods = inPaise(lines.reduce((sum, line) => sum + worthOf(line), 0));
  const coupon = applyCoupon(couponCode, goods);
  const discount = coupon?.worth ?? 0;
  const deliveryFee = goods === 0 || goods >= FREE_DELIVERY_FROM ? 0 : DELIVERY_FEE;
  const tax = inPaise(deliveryFee * TAX_ON_DELIVERY);
  return {
    goods,
    coupon,
    discount,
    deliveryFee,
    tax,
    toPay: inPaise(goods - discount + deliveryFee + tax),
  };
}

/** What is paid for one line: the coupon takes the same part off each. */
export const paidFor = (line: Line, { goods, discount }: Bill): number =>
  inPaise(worthOf(line) * (goods ? 1 - discount / goods : 1));
