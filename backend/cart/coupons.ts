/*
 * Holds the coupons and judges a code against the worth of the goods. The list is plain data with
 * one formula for each coupon; applyCoupon looks the code up, checks the threshold and only then
 * asks the formula. A refusal is an ordinary result with a message, not an exception.
 */
import { rupees } from '../text.ts';

export interface Coupon {
  /**
   * Kept in capitals, because applyCoupon capitalises what was typed before it compares.
   */
  code: string;
  title: string;
  description: string;
  /** Worth of goods from which it applies, in rupees. */
  from: number;
  worth: (goods: number) => number;
  terms: string[];
}

/** By what they ask for, the easiest first. */
export const coupons: Coupon[] = [
  {
    code: 'FRESH50',
    title: '₹50 off',
    description: '₹50 off on groceries from ₹299',
    from: 299,
    worth: () => 50,
    terms: ['Valid on carts from ₹299.', 'One coupon per order.'],
  },
  {
    code: 'HARVEST10',
    title: '10% off',
    description: '10% off, up to ₹120, on groceries from ₹699',
    from: 699,
    // Goods of 755 give 75, and from 1,200 on the cap of 120 holds.
    worth: (goods) => Math.min(120, Math.floor(goods / 10)),
    terms: ['Valid on carts from ₹699.', 'The most that you can save is ₹120.'],
  },
  {
    code: 'PANTRY200',
    title: '₹200 off',
    description: '₹200 off on groceries from ₹1,499',
    from: 1499,
    worth: () => 200,
    terms: ['Valid on carts from ₹1,499.', 'One coupon per order.'],
  },
];

export interface AppliedCoupon {
  code: string;
  isApplied: boolean;
  worth: number;
  /** What it gives, or why it gives nothing. */
  message: string;
}

/**
 * Undefined means that no code was given; a code that fails comes back with isApplied false.
 */
export function applyCoupon(code: string | undefined, goods: number): AppliedCoupon | undefined {
  if (!code) return undefined;
  const coupon = coupons.find((one) => one.code === code.trim().toUpperCase());
  const refused = (message: string) => ({ code, isApplied: false, worth: 0, message });
  if (!coupon) return refused(`There is no coupon ${code}.`);
  // Goods of 250 lack 49 for FRESH50; exactly 299 lacks nothing and passes.
  const missing = coupon.from - goods;
  if (missing > 0)
    return refused(`Add items worth ${rupees(Math.ceil(missing))} to use ${coupon.code}.`);
  const worth = coupon.worth(goods);
  return { code: coupon.code, isApplied: true, worth, message: `You save ₹${worth}.` };
}
