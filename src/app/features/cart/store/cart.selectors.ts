/*
 * Derives what the cart's views read from the stored state, as memoised selectors. `pick` makes
 * the plain ones, one for each field, and the others build on those, so a change in one field
 * recomputes only what depends on it. Quantities come from `selectCartItemsDict`, which lays the
 * lines just sent to the server over the held ones; totals and the empty check come from the lists
 * `cartItems` and `unavailableItems`. The coupon and discount selectors share
 * `selectHeldDiscountInfo`.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import { round } from '../../../core/text/rounding';
import { selectItemDict } from '../../goods/store/product.selectors';
import type { DiscountInfo } from '../cart-meta.records';
import {
  RUNNING_VALIDATIONS,
  type CartCouponStatus,
  type CartItem,
  type CartState,
  type FloatingCartSummary,
} from '../cart.records';
import { linesByKey } from './lines-by-key';

/**
 * The name must match the key under which the reducer is registered. Otherwise this yields
 * undefined, and the selectors built on it throw when they read a field.
 */
export const selectCartState = createFeatureSelector<CartState>('cart');

/**
 * The type parameter ties the result to the chosen field, so `pick('error')` has the type of
 * `error` without a cast.
 */
const pick = <K extends keyof CartState>(key: K) =>
  createSelector(selectCartState, (state) => state[key]);

export const selectCartItems = pick('cartItems');
export const selectCartMeta = pick('cartMeta');
export const selectCartError = pick('error');
export const selectCartCurrentState = pick('currentState');
export const selectCouponAnswer = pick('couponAnswer');
export const selectItemsDateWiseGroupList = pick('itemGroup');
export const selectCartCheckout = pick('cartCheckout');
export const selectCartCheckoutStatus = pick('cartCheckoutStatus');
export const selectShouldRedirectToOrderPage = pick('shouldRedirectToOrderPage');
export const selectIsCouponAppliedViaMiniCart = pick('isCouponAppliedViaMiniCart');
export const selectIsAddressSetup = pick('hasAddress');
export const selectMiniCartMeta = pick('miniCartMeta');
export const selectCartModified = pick('cartModified');
export const selectSelectedDeliverySlotId = pick('selectedSlotId');
export const selectIsBillingDetailsSetup = pick('isBillingDetailsSetup');
/** A changed quantity shows at once; a line that is taken out stays until the server has answered. */
export const selectCartItemsDict = createSelector(
  pick('cartItemsDict'),
  pick('requestedItems'),
  (lines, requested) => (requested ? { ...lines, ...linesByKey(requested) } : lines),
);

/** The server is being asked about the cart, before an order included. */
export const selectIsCartValidating = createSelector(selectCartCurrentState, (state) =>
  RUNNING_VALIDATIONS.includes(state),
);

/**
 * `updateItemsInCartAction` may store undefined here, so the fallback keeps the count and the
 * spread in `selectAllCartItems` working.
 */
export const selectCartUnavailableItems = createSelector(
  selectCartState,
  ({ unavailableItems }) => unavailableItems ?? [],
);
export const selectUnavailableItemsCount = createSelector(
  selectCartUnavailableItems,
  (items) => items.length,
);
/**
 * A cart with nothing but unavailable lines isn't empty, which matches the test in `applyCart`.
 */
export const selectIsCartEmpty = createSelector(
  selectCartItems,
  selectUnavailableItemsCount,
  (items, unavailableCount) => !items.length && !unavailableCount,
);

export const selectCartWalletInfo = createSelector(
  selectCartMeta,
  (meta) => meta?.wallet_info ?? null,
);
export const selectWalletSummary = createSelector(
  selectCartMeta,
  (meta) => meta?.wallet_summary ?? null,
);
export const selectCartFooter = createSelector(selectCartMeta, (meta) => meta?.cart_footer ?? null);
export const selectOfferBenefitInfo = createSelector(
  selectCartMeta,
  (meta) => meta?.offer_benefits_info ?? null,
);
export const selectUnavailableItemsHeader = createSelector(
  selectCartMeta,
  (meta) => meta?.unavailable_items_header_info ?? null,
);
export const selectCartItemDateChangeHeader = createSelector(
  selectCartMeta,
  (meta) => meta?.delivery_date_changed_header_info,
);

const selectHeldDiscountInfo = createSelector(selectCartMeta, (meta) => meta?.discount_info);
/**
 * Without discount info the result is an empty object, so `is_applied` is undefined there, but a
 * definite boolean fallback of false applies once there is info.
 */
export const selectDiscountInfo = createSelector(selectHeldDiscountInfo, (info): DiscountInfo =>
  info ? { ...info, is_applied: info.is_applied ?? false } : {},
);
export const selectCartCoupon = createSelector(selectHeldDiscountInfo, (info) => info?.coupon_code);
/**
 * Null unless there is a coupon code, even if other discount info is held.
 */
export const selectCartCouponCode = createSelector(
  selectHeldDiscountInfo,
  pick('couponApplying'),
  (info, couponApplying): CartCouponStatus | null =>
    info?.coupon_code
      ? {
          couponCode: info.coupon_code,
          isApplied: info.is_applied,
          message: info.message,
          couponApplying,
        }
      : null,
);
export const selectDiscountPaymentInstruments = createSelector(
  selectHeldDiscountInfo,
  (info) => info?.paymentDetails?.instruments ?? null,
);
/**
 * `paymentDetails` is read from the discount info itself, so it is passed on even when there is no
 * coupon code and the other two fields are null.
 */
export const selectCouponCodeInfoForWalletPayment = createSelector(
  selectCartCouponCode,
  selectHeldDiscountInfo,
  (coupon, info) => ({
    isApplied: coupon?.isApplied ?? null,
    couponCode: coupon?.couponCode ?? null,
    paymentDetails: info?.paymentDetails,
  }),
);

export const selectAllCartItems = createSelector(
  selectCartItems,
  selectCartUnavailableItems,
  (items, unavailable) => [...items, ...unavailable],
);
/**
 * `summarise` stands at the end of the file; as a function declaration it is hoisted and can be
 * used here already.
 */
export const selectFloatingCart = createSelector(selectAllCartItems, summarise);

/**
 * Each call builds a selector with a memory of its own, so keep the result instead of calling this
 * again for every read. A plain SKU id such as 12 finds the key "12" and not the reward line under
 * "12_RW".
 */
export const selectItemQuantity = (skuId: number | string) =>
  createSelector(selectCartItemsDict, (dict) => dict?.[skuId]?.quantity ?? 0);

/** Summed over all variants; a single SKU is its own variant. */
export function variantsQuantity(
  lines: Record<string, CartItem> | null,
  variantSkuIds: readonly (number | string)[],
): { qty: number; multipleVariants: boolean } {
  // Quantities 2, 0 and 1 give `qty` 3 and `multipleVariants` true, as two of them are above zero.
  // A single variant with quantity 2 gives false.
  const quantities = variantSkuIds.map((skuId) => lines?.[skuId]?.quantity ?? 0);
  return {
    qty: quantities.reduce((sum, quantity) => sum + quantity, 0),
    multipleVariants: quantities.filter(Boolean).length > 1,
  };
}

export const selectAllVariantsQuantity = (variantSkuIds: readonly (number | string)[]) =>
  createSelector(selectCartItemsDict, (dict) => variantsQuantity(dict, variantSkuIds));

/**
 * Tests for a line and not for its quantity, so a line with quantity 0 is included. The ids keep
 * their order and their type.
 */
export const selectAllVariantsInCart = <Id extends number | string>(
  variantSkuIds?: readonly Id[] | null,
) =>
  createSelector(selectCartItemsDict, (dict): Id[] =>
    dict ? (variantSkuIds ?? []).filter((skuId) => dict[String(skuId)]) : [],
  );

/**
 * An item that `selectItemDict` doesn't know has no variants here and gives 0.
 */
export const selectItemLevelCartValue = (itemId: number | string) =>
  createSelector(selectCartItemsDict, selectItemDict, (dict, itemDict) =>
    (itemDict[itemId]?.variantSkus ?? []).reduce((sum, skuId) => {
      const line = dict?.[skuId];
      // A missing line or price adds nothing. Two at 30 and one at 50 make 110.
      return sum + (line?.quantity ?? 0) * (line?.pricing_info?.unit_price ?? 0);
    }, 0),
  );

function summarise(lines: readonly CartItem[]): FloatingCartSummary {
  let cartTotal = 0;
  let totalSaving = 0;
  let itemCount = 0;
  for (const { quantity, pricing_info } of lines) {
    // NaN marks a missing price, so that it can be told from a price of 0. It carries over into
    // `saving`, and both sums skip the line, while its quantity still counts.
    const price = (pricing_info?.unit_price ?? NaN) * quantity;
    // Two pieces at 40 with a `unit_mrp` of 50 add 80 to the total and 20 to the saving. If only
    // `unit_mrp` is missing, the 80 still counts.
    const saving = (pricing_info?.unit_mrp ?? NaN) * quantity - price;
    if (Number.isFinite(price)) cartTotal += price;
    if (Number.isFinite(saving)) totalSaving += saving;
    itemCount += quantity;
  }
  // Rounded before the comparison, so the limit is tested on the very figure that is shown.
  const saved = round(totalSaving, 2);
  // A saving of a rupee or less isn't worth telling.
  return { cartTotal: round(cartTotal, 2), itemCount, totalSaving: saved > 1 ? saved : 0 };
}
