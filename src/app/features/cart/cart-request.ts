import type { CartMeta, SlotId } from './cart-meta.records';
import type { CartItem, CartRequestBody, CartState } from './cart.records';

/** The coupon that the server has accepted for this cart. */
export function couponInForce(meta: CartMeta | null | undefined): string | undefined {
  const { coupon_code, is_applied } = meta?.discount_info ?? {};
  return is_applied && coupon_code ? coupon_code : undefined;
}

interface RequestOptions {
  useCredits?: boolean;
  isAccessRemoved?: boolean;
  slotId?: SlotId | null;
}

/** Either a coupon or the customer's credits, never both. */
export function cartRequest(
  items: CartItem[],
  meta: CartMeta | null,
  uuid: string,
  { useCredits, isAccessRemoved, slotId }: RequestOptions = {},
): CartRequestBody {
  const coupon_code = couponInForce(meta);
  return {
    items,
    uuid,
    meta,
    ...(isAccessRemoved !== undefined && { vexa_access_removed_from_cart: isAccessRemoved }),
    ...(coupon_code && { coupon_code }),
    ...(!coupon_code && useCredits !== undefined && { use_vexa_credits: useCredits }),
    ...(slotId && { selected_slot_id: slotId }),
  };
}

/** Changes that are on their way to the server count: the next one builds on them. */
export const linesOf = (state: CartState): CartItem[] =>
  state.requestedItems ?? [...state.cartItems, ...(state.unavailableItems ?? [])];

/** The whole cart as the store holds it; `newId` is for one that has no id yet. */
export function requestFromStore(state: CartState, newId: () => string): CartRequestBody {
  return withWaitingCoupon(
    cartRequest(linesOf(state), state.cartMeta, state.uuid || newId(), {
      useCredits: false,
      isAccessRemoved: false,
      slotId: state.selectedSlotId,
    }),
    state,
  );
}

/** A coupon that came back from storage is applied by the next request, unless another is asked for. */
export function withWaitingCoupon(body: CartRequestBody, state: CartState): CartRequestBody {
  const coupon_code = waitingCoupon(state);
  return coupon_code && !body.coupon_code ? { ...body, coupon_code } : body;
}

export const waitingCoupon = ({ couponApplying, coupon_code }: CartState): string | undefined =>
  couponApplying && coupon_code ? coupon_code : undefined;

/** For orders, which are placed whole: the server refuses one with a line that it can't deliver. */
export function checkoutRequest(state: CartState): CartRequestBody {
  const { cartItems, unavailableItems = [], cartMeta, uuid, selectedSlotId } = state;
  const body = cartRequest([...cartItems, ...unavailableItems], cartMeta, uuid, {
    useCredits: state.useVexaCredits,
    isAccessRemoved: state.isVexaAccessRemovedFromCart,
    slotId: selectedSlotId,
  });
  const coupon_code = waitingCoupon(state);
  return coupon_code ? { ...body, coupon_code, use_vexa_credits: false } : body;
}
