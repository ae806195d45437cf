import { DOCUMENT, Injectable, inject, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Subject } from 'rxjs';
import { GlobalEventsService } from '../../core/navigation/global-events.service';
import { PageInFront } from '../../core/navigation/page-in-front';
import { UserService } from '../../core/session/user.service';
import { DateService } from '../../core/text/date.service';
import { ModalService } from '../../core/ui/modal.service';
import { CartAdapter } from './cart.adapter';
import { CartCopy } from './cart-copy';
import { skuInstrumentation } from './cart-instrumentation';
import { type SkuPrices, cartLine, removalLine } from './cart-line';
import { couponInForce } from './cart-request';
import type { CartMeta } from './cart-meta.records';
import type { CartItem, CartRequestBody, SkuInstrumentation, StoredCart } from './cart.records';
import { groupByDate } from './group-by-date';
import { tellsOfOrder } from './shows-cart';
import { EMPTY_CART, type RestoredCart, restoredCart } from './restored-cart';

/** What the cart remembers beside its slice, and its door for other features. */
@Injectable({ providedIn: 'root' })
export class CartService {
  private readonly rootStyle = inject(DOCUMENT).documentElement.style;
  private readonly cartAdapter = inject(CartAdapter);
  private readonly cartCopy = inject(CartCopy);
  private readonly dateService = inject(DateService);
  private readonly modalService = inject(ModalService);
  private readonly pageInFront = inject(PageInFront);
  private readonly userService = inject(UserService);

  private cartId = '';
  private skuInstrumentation = skuInstrumentation({});
  private paymentInstrumentation: Record<string, unknown> = {};

  /** True covers the cart page while a change made there is on its way. */
  readonly loadingViaCartATC$ = new Subject<boolean>();
  readonly isCartFirstLoad$ = new Subject<boolean>();
  /** True asks a customer who isn't signed in to do so before adding to the cart. */
  readonly showAnonymousAtcModal$ = new Subject<boolean>();

  readonly getCartCouponCode = couponInForce;
  readonly splitCartItemsIntoGroupsByModesAndDates = groupByDate;

  /** The cart page is in front or on its way, or the wallet that brings its money. */
  get isCartPageInView(): boolean {
    return tellsOfOrder(untracked(this.pageInFront.url));
  }

  constructor() {
    inject(GlobalEventsService)
      .routeUrl$.pipe(takeUntilDestroyed())
      .subscribe(() => {
        if (!this.isCartPageInView) this.showFloatingCart();
      });
    this.cartCopy.left$.pipe(takeUntilDestroyed()).subscribe((cart) => this.followOtherTab(cart));
  }

  // Lines and requests

  getCartItemFromSku(
    skuId: number,
    quantity = 1,
    prices?: SkuPrices | null,
    deliveryDate?: string | null,
  ): CartItem {
    return cartLine(skuId, quantity, deliveryDate || this.tomorrow(), prices);
  }

  getItemToRemoveFromCart(line: CartItem): CartItem {
    return removalLine(line, this.tomorrow());
  }

  getValidateCartBody(
    items: CartItem[],
    meta?: CartMeta | null,
    uuid?: string,
  ): Partial<CartRequestBody> {
    const coupon_code = couponInForce(meta);
    return { items, ...(coupon_code && { coupon_code }), ...(uuid && { uuid }) };
  }

  validateCart(): void {
    this.cartAdapter.validateCart();
  }

  refreshMiniCart(): void {
    this.cartAdapter.fetchMiniCart();
  }

  // The cart's id

  getCartId(): string {
    return this.cartId;
  }

  setCartId(id?: string | null): void {
    if (id) this.cartId = id;
  }

  // The copy on the device

  /**
   * `changes` are what else is done to the cart of a tab that has gone on meanwhile: nothing after an
   * answer of the server, since that tab gets its own.
   */
  setCartInDB(cart: StoredCart, changes?: CartItem[]): void {
    this.cartCopy.write(cart, changes);
  }

  clearCartFromDB(): void {
    this.cartCopy.write(EMPTY_CART);
  }

  /** Brings back the cart of the last run, with what was added since this one began. */
  async updateStoreWithCart(): Promise<void> {
    const left = await this.cartCopy.read();
    const cart = left && restoredCart(left);
    if (cart) {
      this.restore(cart);
      this.showFloatingCart();
    } else if (!this.cartAdapter.allItems().length && !this.userService.getIsAnonymousUser()) {
      this.cartAdapter.fetchMiniCart(EMPTY_CART);
    }
  }

  // What the cart page follows

  handleEmptyCartEvent(): void {
    this.cartCopy.write(EMPTY_CART, []);
    this.setCartFirstLoadStatus(true);
    this.setSkuInstrumentationData({});
    this.showFloatingCart();
  }

  setCartFirstLoadStatus(isFirstLoad: boolean): void {
    this.isCartFirstLoad$.next(isFirstLoad);
  }

  enableLoadingViaCartATC(): void {
    this.loadingViaCartATC$.next(true);
  }

  disableLoadingViaCartATC(): void {
    this.loadingViaCartATC$.next(false);
  }

  openAnonymousAtcModal(): void {
    this.showAnonymousAtcModal$.next(true);
  }

  closeAnonymousAtcModal(): void {
    this.showAnonymousAtcModal$.next(false);
  }

  /** Not over an open sheet, which brings it back itself. */
  showFloatingCart(): void {
    if (this.modalService.isModalOpened()) return;
    this.rootStyle.setProperty('--vexa-floating-cart-z-index', '2');
  }

  hideFloatingCart(): void {
    this.rootStyle.setProperty('--vexa-floating-cart-z-index', '1');
  }

  // What events tell of the cart

  setSkuInstrumentationData(cart: Pick<StoredCart, 'items' | 'unavailable_items'>): void {
    this.skuInstrumentation = skuInstrumentation(cart);
  }

  getSkuInstrumentation(): SkuInstrumentation {
    return this.skuInstrumentation;
  }

  setCartPaymentInfo(amounts?: readonly Record<string, unknown>[]): void {
    if (amounts?.length) this.paymentInstrumentation = Object.assign({}, ...amounts);
  }

  getPaymentInstrumentation(): Record<string, unknown> {
    return this.paymentInstrumentation;
  }

  private restore(cart: RestoredCart): void {
    if (!cart.couponApplying) this.cartAdapter.fetchMiniCart(cart);
    this.cartAdapter.updateItemsInCart(cart);
    this.cartAdapter.updateItemsDateWiseGroupAction(groupByDate(cart.items));
    this.cartId = cart.uuid;
    this.setSkuInstrumentationData(cart);
  }

  /** Else what was ordered there could be ordered here again. */
  private followOtherTab(left: StoredCart): void {
    const cart = restoredCart(left);
    if (!cart) {
      this.cartAdapter.clearCart();
      this.cartAdapter.fetchMiniCart(EMPTY_CART);
      return;
    }
    this.restore(cart);
    if (!this.isCartPageInView) return;
    this.setCartFirstLoadStatus(true);
    this.validateCart();
  }

  private tomorrow(): string {
    return this.dateService.textFromDate(this.dateService.getTomorrowDate());
  }
}
