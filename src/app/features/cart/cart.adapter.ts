/*
 * Puts the cart's part of the store behind one injectable class, so that screens need neither its
 * actions nor its selectors. Reads come out as streams, or as signals where many components ask at
 * once; each writing method dispatches a single action and returns nothing. What follows from an
 * action, such as a server's answer, therefore shows up only in the streams and signals, never as
 * a result of the call.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import type { Observable } from 'rxjs';
import { selectIsOutsideServedArea } from '../../core/config/store/miscellaneous.selectors';
import type { CartItem, CartItemGroups, CartRequestBody, StoredCart } from './cart.records';
import * as actions from './store/cart.actions';
import * as selectors from './store/cart.selectors';

/**
 * The lines are looked up in a dictionary with string keys, so a number and its text find the same
 * one.
 */
type SkuId = number | string;

/** What every screen may know of the cart and do to it. */
@Injectable({ providedIn: 'root' })
export class CartAdapter {
  /**
   * Has to stay the first field: initializers run in order, and those below already use the store.
   */
  private readonly store = inject(Store);
  // Signals for what is drawn by the hundred: nobody needs a subscription of his own.
  private readonly lines = this.store.selectSignal(selectors.selectCartItemsDict);
  /**
   * The same state as `cartCurrentState$`, for code that needs it at once and without subscribing.
   */
  readonly cartCurrentState = this.store.selectSignal(selectors.selectCartCurrentState);
  /** Those that can't be delivered included. */
  readonly allItems = this.store.selectSignal(selectors.selectAllCartItems);

  /**
   * Like the other streams here, it emits the present value on subscribing and after that only
   * when the selected value changes.
   */
  readonly cartItems$ = this.store.select(selectors.selectCartItems);
  readonly cartMeta$ = this.store.select(selectors.selectCartMeta);
  readonly cartError$ = this.store.select(selectors.selectCartError);
  readonly isUserNSA$ = this.store.select(selectIsOutsideServedArea);
  readonly cartCurrentState$ = this.store.select(selectors.selectCartCurrentState);
  readonly cartWalletInfo$ = this.store.select(selectors.selectCartWalletInfo);
  readonly discountInfo$ = this.store.select(selectors.selectDiscountInfo);
  readonly offerBenefitInfo$ = this.store.select(selectors.selectOfferBenefitInfo);
  readonly itemsDateWiseGroupList$ = this.store.select(selectors.selectItemsDateWiseGroupList);
  readonly cartUnavailableItems$ = this.store.select(selectors.selectCartUnavailableItems);
  readonly cartCheckout$ = this.store.select(selectors.selectCartCheckout);
  readonly isCartEmpty$ = this.store.select(selectors.selectIsCartEmpty);
  readonly unavailableItemsCount$ = this.store.select(selectors.selectUnavailableItemsCount);
  readonly unavailableItemsHeader$ = this.store.select(selectors.selectUnavailableItemsHeader);
  readonly cartFooter$ = this.store.select(selectors.selectCartFooter);
  readonly walletSummary$ = this.store.select(selectors.selectWalletSummary);
  readonly cartItemDateChangeHeader$ = this.store.select(selectors.selectCartItemDateChangeHeader);
  readonly selectCartCheckoutStatus$ = this.store.select(selectors.selectCartCheckoutStatus);
  readonly shouldRedirectToOrderPage$ = this.store.select(
    selectors.selectShouldRedirectToOrderPage,
  );
  readonly isCouponAppliedViaMiniCart$ = this.store.select(
    selectors.selectIsCouponAppliedViaMiniCart,
  );
  readonly isAddressSetup$ = this.store.select(selectors.selectIsAddressSetup);
  readonly floatingCart$ = this.store.select(selectors.selectFloatingCart);
  readonly miniCartMeta$ = this.store.select(selectors.selectMiniCartMeta);
  readonly cartCouponCode$ = this.store.select(selectors.selectCartCouponCode);
  readonly cartCoupon$ = this.store.select(selectors.selectCartCoupon);
  readonly cartModified$ = this.store.select(selectors.selectCartModified);
  readonly selectedDeliverySlotId$ = this.store.select(selectors.selectSelectedDeliverySlotId);
  readonly isBillingDetailsSetup$ = this.store.select(selectors.selectIsBillingDetailsSetup);

  /**
   * Every call makes a new selector and a new stream. Keep the result in a field: a call bound
   * straight to the async pipe would subscribe anew at each change detection.
   */
  getItemQuantity(skuId: SkuId): Observable<number> {
    return this.store.select(selectors.selectItemQuantity(skuId));
  }

  /**
   * `qty` is the sum over the given SKUs. With 2 of SKU 1 and 1 of SKU 2 it is 3 and
   * `multipleVariants` is true; with SKU 1 alone in the cart it is 2 and false.
   */
  getAllVariantsQuantity(
    variantSkuIds: readonly SkuId[],
  ): Observable<{ qty: number; multipleVariants: boolean }> {
    return this.store.select(selectors.selectAllVariantsQuantity(variantSkuIds));
  }

  /** Follows the cart where it is read in a template. */
  variantsQuantity(variantSkuIds: readonly SkuId[]): { qty: number; multipleVariants: boolean } {
    // Reading the signal here is what ties the calling template or computed to the lines; a value
    // kept outside of one would go stale.
    return selectors.variantsQuantity(this.lines(), variantSkuIds);
  }

  /**
   * The ids that are in the cart, in the order given and in the caller's own type, number or
   * string.
   */
  getAllVariantsInCart<Id extends SkuId>(variantSkuIds?: readonly Id[] | null): Observable<Id[]> {
    return this.store.select(selectors.selectAllVariantsInCart(variantSkuIds));
  }

  /**
   * Takes the id of an item, not of a SKU: its variants are found through the product slice, and
   * an item unknown there gives 0.
   */
  getItemLevelCartValue(itemId: number | string): Observable<number> {
    return this.store.select(selectors.selectItemLevelCartValue(itemId));
  }

  removeAllUnavailableItems(): void {
    this.store.dispatch(actions.removeAllUnavailableItems());
  }

  /**
   * All three may be left out, as CartService does; they are then handed on as undefined.
   */
  validateCart(cartBody?: CartRequestBody, couponApplying?: boolean, addRewardSku?: boolean): void {
    this.store.dispatch(
      actions.validateCartRequestAction({ cartBody, couponApplying, addRewardSku }),
    );
  }

  /**
   * The same action as `validateCart` with a body alone, so it starts a validation rather than
   * just storing the lines.
   */
  updateCartInStore(cartBody: CartRequestBody): void {
    this.store.dispatch(actions.validateCartRequestAction({ cartBody }));
  }

  updateItemInCart(item: CartItem, validateCart?: boolean, addRewardSku?: boolean): void {
    this.store.dispatch(actions.updateItemInCartAction({ item, validateCart, addRewardSku }));
  }

  /**
   * For a cart from the device, whose members are all optional. It marks the cart as modified, and
   * a coupon given with `couponApplying` keeps waiting until the server has answered.
   */
  updateItemsInCart(cartBody: StoredCart): void {
    this.store.dispatch(actions.updateItemsInCartAction({ cartBody }));
  }

  updateItemsDateWiseGroupAction(data: CartItemGroups | null): void {
    this.store.dispatch(actions.itemsDateWiseGroupAction({ data }));
  }

  clearCheckoutStatus(): void {
    this.store.dispatch(actions.clearCheckoutStatus());
  }

  /** An empty code removes the coupon. */
  updateCouponInCart(couponCode: string): void {
    this.store.dispatch(actions.updateCouponInCartAction({ couponCode }));
  }

  /**
   * Needed even when the server reports an empty cart, since such an answer leaves the held lines
   * in place.
   */
  clearCart(): void {
    this.store.dispatch(actions.clearItemsInCartAction());
  }

  /**
   * This action wraps its arguments in `payload`, while the plain validation takes them directly.
   */
  preCheckoutValidate(cartBody?: CartRequestBody, couponApplying?: boolean): void {
    this.store.dispatch(
      actions.preCheckoutValidateCartRequestAction({ payload: { cartBody, couponApplying } }),
    );
  }

  setAppliedFlag(miniCartApplyClicked: boolean): void {
    this.store.dispatch(actions.setMiniCartApplyClickFlagAction({ miniCartApplyClicked }));
  }

  fetchMiniCart(cartBody?: CartRequestBody): void {
    this.store.dispatch(actions.fetchMiniCartOffersRequestAction({ cartBody }));
  }

  /**
   * Null stands for no slot; `cartRequest` then leaves `selected_slot_id` out of the body.
   */
  setSelectedDeliverySlotId(id: number | string | null): void {
    this.store.dispatch(actions.setSelectedDeliverySlotId({ id }));
  }

  setCartModied(value: boolean): void {
    this.store.dispatch(actions.setCartModied({ value }));
  }
}
