/*
 * Declares the NgRx actions of the cart, the messages that pass between its callers, effects and
 * reducer. The cart check, checkout, pre-checkout check and mini cart offers have a request action
 * with separate actions for the good and the bad outcome. Changes of lines, coupon and slot are
 * commands instead, which the cart effects turn into a check or into new lines at once. The
 * bracketed text is the type an action is matched by, so two creators must not share one.
 */
import { createAction, props } from '@ngrx/store';
import type { ApiErrorRecord } from '../../../core/api/api-error';
import type {
  Cart,
  CartCheckoutResult,
  CartItem,
  CartItemGroups,
  CartRequestBody,
  CartResponse,
  CouponAnswer,
  MiniCartMeta,
  StoredCart,
} from '../cart.records';

/** Without a body the cart is validated as the store holds it. */
export const validateCartRequestAction = createAction(
  '[CART PAGE VALIDATE] Validate cart page data',
  props<{ cartBody?: CartRequestBody; couponApplying?: boolean; addRewardSku?: boolean }>(),
);
export const validateCartRequestCompleteAction = createAction(
  '[CART PAGE VALIDATE] Validate cart page data completed',
  props<{ data: CartResponse }>(),
);
export const validateCartRequestErrorAction = createAction(
  '[CART PAGE VALIDATE] Validate cart page data error',
);

/**
 * An item with quantity 0 takes its line out. With validateCart set the server is asked first;
 * without it the new lines go into the store at once, and a check follows only on a cart page that
 * is already waiting for one.
 */
export const updateItemInCartAction = createAction(
  '[CART PAGE] Update item in cart',
  props<{ item: CartItem; validateCart?: boolean; addRewardSku?: boolean }>(),
);
export const updateCartAction = createAction(
  '[CART PAGE] Update cart',
  props<{ cartBody: StoredCart }>(),
);
export const updateItemsInCartAction = createAction(
  '[CART PAGE] Update items in cart',
  props<{ cartBody: StoredCart }>(),
);
/** An empty code removes the coupon. */
export const updateCouponInCartAction = createAction(
  '[CART PAGE] Update coupon in cart',
  props<{ couponCode: string }>(),
);
/**
 * The answer stays in the state through the follow-up check that puts the earlier coupon back, so
 * its message is not lost when that check ends.
 */
export const couponAnsweredAction = createAction(
  '[CART PAGE] Coupon answered',
  props<{ answer: CouponAnswer }>(),
);
export const clearItemsInCartAction = createAction('[CART PAGE] Clear items in cart');
export const itemsDateWiseGroupAction = createAction(
  '[CART PAGE] Items date wise group',
  props<{ data: CartItemGroups | null }>(),
);
export const removeAllUnavailableItems = createAction('[CART PAGE] Remove all unavailable items');

export const checkoutCartRequestAction = createAction(
  '[CART PAGE] Checkout cart request',
  props<{ data: { transactionId: string } }>(),
);
export const checkoutCartRequestSuccessAction = createAction(
  '[CART PAGE] Checkout cart request success',
  props<{ payload: CartCheckoutResult }>(),
);
export const checkoutCartRequestFailureAction = createAction(
  '[CART PAGE] Checkout cart request failure',
  props<{ payload: unknown }>(),
);
export const checkoutCartUnknownAction = createAction(
  '[CART PAGE] Checkout cart without an answer',
);
export const clearCheckoutStatus = createAction('[CART PAGE] Clear Checkout status');
export const setCartCheckoutFlag = createAction(
  '[CART PAGE] set cart checkout flag',
  props<{ payload: boolean }>(),
);

/**
 * Its fields sit under payload, unlike those of the plain cart check.
 */
export const preCheckoutValidateCartRequestAction = createAction(
  '[CART PAGE] Pre-Checkout Validate cart request',
  props<{ payload: { cartBody?: CartRequestBody; couponApplying?: boolean } }>(),
);
export const preCheckoutValidateCartRequestSuccessAction = createAction(
  '[CART PAGE] Pre-Checkout Validate cart request success',
  props<{ payload: { cart: Cart; isValid: boolean } }>(),
);
export const preCheckoutValidateCartRequestFailureAction = createAction(
  '[CART PAGE] Pre-Checkout Validate cart request failure',
  props<{ data: unknown }>(),
);

/**
 * Without a body the effect builds one from the store, so an emptied cart passes an explicit empty
 * body.
 */
export const fetchMiniCartOffersRequestAction = createAction(
  '[Mini Cart] Fetch mini cart offers request',
  props<{ cartBody?: CartRequestBody }>(),
);
export const fetchMiniCartOffersRequestSuccessAction = createAction(
  '[Mini Cart] Fetch mini cart offers request success',
  props<{ data: MiniCartMeta }>(),
);
/** Carries the members of the request's error. */
export const fetchMiniCartOffersRequestFailureAction = createAction(
  '[Mini Cart] Fetch mini cart offers request failure',
  props<Partial<ApiErrorRecord>>(),
);
export const setMiniCartApplyClickFlagAction = createAction(
  '[Mini Cart] Set Mini cart Apply Click Flag',
  props<{ miniCartApplyClicked: boolean }>(),
);

/**
 * Leads to a new check of the cart, and the id is sent along with later changes of lines and
 * coupon.
 */
export const setSelectedDeliverySlotId = createAction(
  '[CART PAGE] Set selected delivery slot id',
  props<{ id: number | string | null }>(),
);
export const setCartModied = createAction(
  '[CART PAGE] cart page modified',
  props<{ value: boolean }>(),
);
export const setIsBillingDetailsSetup = createAction(
  '[CART PAGE] set isBillingDetailsSetup',
  props<{ value: boolean }>(),
);
/**
 * Carries no value: the effect works it out from the user and the settings and hands it on in the
 * set action above.
 */
export const changeIsBillingDetailsSetup = createAction('[CART PAGE] change isBillingDetailsSetup');
