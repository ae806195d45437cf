/*
 * Holds the cart's state and turns each cart action into a new state object, without side effects.
 * A check begins with a request action that lowers `changedSinceRequest` and marks the running
 * state; its successful answer goes through `applyCart`, which replaces the lines and settles
 * whether the cart still counts as modified. A local edit through `updateItemsInCartAction` goes
 * through `withoutRequest` instead, which gives up the pending check. The lines are held twice, as
 * lists and as `cartItemsDict` keyed by `linesByKey`, so a handler that replaces `cartItems`
 * rebuilds the dictionary too. Order status and mini cart loading run beside this in fields of
 * their own.
 */
import { createReducer, on } from '@ngrx/store';
import {
  CartCollectionState,
  CartCurrentState,
  RUNNING_VALIDATIONS,
  type Cart,
  type CartItem,
  type CartState,
} from '../cart.records';
import {
  checkoutCartRequestAction,
  checkoutCartRequestFailureAction,
  checkoutCartRequestSuccessAction,
  checkoutCartUnknownAction,
  clearCheckoutStatus,
  clearItemsInCartAction,
  couponAnsweredAction,
  fetchMiniCartOffersRequestAction,
  fetchMiniCartOffersRequestFailureAction,
  fetchMiniCartOffersRequestSuccessAction,
  itemsDateWiseGroupAction,
  preCheckoutValidateCartRequestAction,
  preCheckoutValidateCartRequestFailureAction,
  preCheckoutValidateCartRequestSuccessAction,
  removeAllUnavailableItems,
  setCartCheckoutFlag,
  setCartModied,
  setIsBillingDetailsSetup,
  setMiniCartApplyClickFlagAction,
  setSelectedDeliverySlotId,
  updateCartAction,
  updateCouponInCartAction,
  updateItemsInCartAction,
  validateCartRequestAction,
  validateCartRequestCompleteAction,
  validateCartRequestErrorAction,
} from './cart.actions';
import { linesByKey } from './lines-by-key';

/**
 * Null and empty differ here. `requestedItems: null` means that no sent lines are laid over the
 * held ones, and `cartItemsDict: null` that no lines have been indexed yet, which the selectors
 * read as quantity 0. `cartItems` starts as an empty list because selectors take its length and
 * spread it without a null check.
 */
export const initialCartState: CartState = {
  currentState: CartCurrentState.NO_ACTION,
  miniCartState: CartCurrentState.NO_ACTION,
  cartCollectionState: CartCollectionState.NO_ACTION,
  cartItems: [],
  unavailableItems: [],
  requestedItems: null,
  cartItemsDict: null,
  cartMeta: null,
  cartModified: false,
  changedSinceRequest: false,
  couponApplying: false,
  error: null,
  uuid: '',
  coupon_code: '',
  triedCoupon: '',
  couponAnswer: null,
  useVexaCredits: true,
  miniCartMeta: null,
  isCouponAppliedViaMiniCart: false,
  isVexaAccessRemovedFromCart: false,
  cartCheckout: false,
  itemGroup: null,
  cartCheckoutStatus: null,
  hasAddress: false,
  selectedSlotId: null,
  isBillingDetailsSetup: true,
  shouldRedirectToOrderPage: false,
};

/** A stored cart may hold gaps. */
const withoutGaps = (items: readonly CartItem[] | undefined): CartItem[] =>
  (items ?? []).filter(Boolean);

/** The server's cart replaces the lines; an empty one is cleared by its own action. */
function applyCart(state: CartState, cart: Cart): CartState {
  // These fields change with any answer, an empty cart included: the sent lines stop covering the
  // held ones, and the coupon is no longer being applied or tried. Credits count as used only if
  // the answer says so; missing payment data turns `useVexaCredits` to false, although it starts
  // as true.
  const answered: CartState = {
    ...state,
    requestedItems: null,
    useVexaCredits: Boolean(cart.meta?.payment_data?.vexa_credits_used),
    couponApplying: false,
    triedCoupon: '',
  };
  // Both lists must be empty to stop here, so a cart with no items but one unavailable line still
  // replaces the state below. On this early return the old lines, `cartMeta`, `uuid` and
  // `cartModified` stay until another action changes them.
  if (!cart.items?.length && !cart.unavailable_items?.length) return answered;
  // Gaps go before the lines are indexed, since `linesByKey` reads fields of each line and would
  // throw on null.
  const cartItems = withoutGaps(cart.items);
  const unavailableItems = withoutGaps(cart.unavailable_items);
  // If a key occurs twice in the dictionary, the later line wins, so an unavailable line hides an
  // available one with the same key. `cartModified` takes over `changedSinceRequest`: the request
  // sets that to false, and if `setCartModied` raises it while the server is working, the cart
  // stays modified after the answer and the newer change isn't taken for checked.
  return {
    ...answered,
    cartItems,
    unavailableItems,
    cartItemsDict: linesByKey([...cartItems, ...unavailableItems]),
    cartMeta: cart.meta,
    sections: cart.sections,
    cartModified: state.changedSinceRequest,
    uuid: cart.uuid,
  };
}

/** Nobody waits any longer for the answer to a cart that has changed. */
const withoutRequest = (state: CartState): CartState => ({
  ...state,
  requestedItems: null,
  currentState: RUNNING_VALIDATIONS.includes(state.currentState)
    ? CartCurrentState.NO_ACTION
    : state.currentState,
});

/**
 * Where a handler spreads `applyCart` or `withoutRequest`, the fields written after the spread
 * win. The spread must therefore come first, or the old `currentState` and `error` would overwrite
 * the new ones.
 */
export const cartReducer = createReducer(
  initialCartState,
  on(itemsDateWiseGroupAction, (state, { data }) => ({ ...state, itemGroup: data })),
  on(updateItemsInCartAction, (state, { cartBody }) => {
    const cartItems = withoutGaps(cartBody.items);
    // With `requestedItems` dropped, `selectCartItemsDict` shows these new lines and not the
    // quantities sent earlier. A running validation falls back to NO_ACTION, while a finished or
    // failed state is kept until another action replaces it. A missing coupon code becomes an
    // empty one, but a missing `couponApplying` keeps the held value; an explicit false is taken
    // over, because `??` passes only on null and undefined.
    return {
      ...withoutRequest(state),
      cartItems,
      cartItemsDict: linesByKey([...cartItems, ...(cartBody.unavailable_items ?? [])]),
      unavailableItems: cartBody.unavailable_items,
      cartMeta: cartBody.meta ?? null,
      cartModified: true,
      uuid: cartBody.uuid ?? '',
      coupon_code: cartBody.coupon_code ?? '',
      couponApplying: cartBody.couponApplying ?? state.couponApplying,
      error: null,
    };
  }),
  on(updateCartAction, (state, { cartBody }) => {
    const cartItems = withoutGaps(cartBody.items);
    // Unlike `updateItemsInCartAction`, this leaves `currentState`, `requestedItems`, `cartMeta`
    // and `error` alone, so a running check goes on. An empty coupon code doesn't clear the held
    // one, because `||` falls back on an empty string as well; clearing it takes
    // `updateCouponInCartAction` with no code.
    return {
      ...state,
      cartItems,
      cartItemsDict: linesByKey(cartItems),
      cartModified: true,
      uuid: cartBody.uuid ?? '',
      coupon_code: cartBody.coupon_code || state.coupon_code,
    };
  }),
  on(clearItemsInCartAction, (state) => ({
    ...state,
    cartItems: [],
    requestedItems: null,
    triedCoupon: '',
    cartItemsDict: null,
    unavailableItems: [],
    itemGroup: null,
    cartMeta: null,
    currentState: CartCurrentState.NO_ACTION,
  })),
  on(removeAllUnavailableItems, (state) => ({ ...state, unavailableItems: [] })),

  on(validateCartRequestAction, (state, { cartBody }) => ({
    ...state,
    changedSinceRequest: false,
    requestedItems: cartBody?.items ?? state.requestedItems,
    currentState: CartCurrentState.UPDATING_CART,
  })),
  on(validateCartRequestCompleteAction, (state, { data }) => ({
    ...applyCart(state, data.cart),
    currentState: CartCurrentState.NO_ACTION,
    hasAddress: data.hasAddress,
  })),
  // One that still waits to be applied would come back with the next check.
  on(updateCouponInCartAction, (state, { couponCode }) => ({
    ...state,
    triedCoupon: couponCode,
    ...(!couponCode && { coupon_code: '', couponApplying: false }),
  })),
  on(couponAnsweredAction, (state, { answer }) => ({
    ...state,
    triedCoupon: '',
    couponAnswer: answer,
  })),
  on(validateCartRequestErrorAction, (state) => ({
    ...state,
    triedCoupon: '',
    requestedItems: null,
    currentState: CartCurrentState.VALIDATION_FAILED,
  })),

  on(preCheckoutValidateCartRequestAction, (state, { payload }) => ({
    ...state,
    changedSinceRequest: false,
    error: null,
    couponApplying: Boolean(payload.couponApplying),
    currentState: CartCurrentState.PRE_CHECKOUT_VALIDATION,
  })),
  on(preCheckoutValidateCartRequestSuccessAction, (state, { payload }) => ({
    ...applyCart(state, payload.cart),
    // An order follows only while there is no error.
    error: payload.isValid ? null : { isValid: false },
    currentState: CartCurrentState.PRE_CHECKOUT_VALIDATION_SUCCESS,
  })),
  on(preCheckoutValidateCartRequestFailureAction, (state) => ({
    ...state,
    requestedItems: null,
    currentState: CartCurrentState.PRE_CHECKOUT_VALIDATION_FAILURE,
  })),

  on(checkoutCartRequestAction, (state) => ({
    ...state,
    cartCheckoutStatus: 'initiate' as const,
  })),
  on(checkoutCartUnknownAction, (state) => ({ ...state, cartCheckoutStatus: 'unknown' as const })),
  on(checkoutCartRequestSuccessAction, (state, { payload }) => ({
    ...state,
    shouldRedirectToOrderPage: payload.meta?.collectDoorImage,
    cartCheckoutStatus: 'success' as const,
  })),
  on(checkoutCartRequestFailureAction, (state) => ({
    ...state,
    cartCheckoutStatus: 'failure' as const,
  })),
  on(clearCheckoutStatus, (state) => ({ ...state, cartCheckoutStatus: null })),
  on(setCartCheckoutFlag, (state, { payload }) => ({ ...state, cartCheckout: payload })),

  on(fetchMiniCartOffersRequestAction, (state) => ({
    ...state,
    miniCartState: CartCurrentState.FETCHING_MINI_CART_META,
  })),
  on(fetchMiniCartOffersRequestSuccessAction, (state, { data }) => ({
    ...state,
    miniCartState: CartCurrentState.NO_ACTION,
    miniCartMeta: data,
  })),
  on(fetchMiniCartOffersRequestFailureAction, (state) => ({
    ...state,
    miniCartState: CartCurrentState.FETCHING_MINI_CART_META_FAILED,
  })),
  on(setMiniCartApplyClickFlagAction, (state, { miniCartApplyClicked }) => ({
    ...state,
    isCouponAppliedViaMiniCart: miniCartApplyClicked,
  })),

  on(setSelectedDeliverySlotId, (state, { id }) => ({ ...state, selectedSlotId: id })),
  on(setCartModied, (state, { value }) => ({
    ...state,
    cartModified: value,
    changedSinceRequest: value,
  })),
  on(setIsBillingDetailsSetup, (state, { value }) => ({ ...state, isBillingDetailsSetup: value })),
);
