import { Injectable, computed, inject, signal } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { debounceTime, filter, firstValueFrom } from 'rxjs';
import { AnalyticsService } from '../../core/analytics/analytics.service';
import { RouterService } from '../../core/navigation/router.service';
import { StartUp } from '../../core/session/session-ports';
import { TOAST_TEXTS } from '../../core/constants/toast-texts';
import { UserService } from '../../core/session/user.service';
import { SECOND_DB } from '../../core/storage/db.service';
import { STORAGE_KEYS } from '../../core/storage/storage-keys';
import { TabLocks } from '../../core/storage/tab-locks';
import { ToastService } from '../../core/ui/toast.service';
import { CART_CHECKOUT_STATUS_TEXTS } from '../cart/cart-analytics';
import { CartAdapter } from '../cart/cart.adapter';
import { CartCurrentState, RUNNING_VALIDATIONS } from '../cart/cart.records';
import { checkoutRequest } from '../cart/cart-request';
import { groupByDate } from '../cart/group-by-date';
import { selectCartState } from '../cart/store/cart.selectors';
import { setRefreshRequiredFlag } from '../orders/store/orders.actions';
import { selectIsHomePageNew } from '../orders/store/orders.selectors';
import { WalletPageService } from './wallet-page.service';
import { KeptOrders, ORDER_LOCK } from './kept-orders';
import { OrderPlacing } from './order-placing';
import { OrderSearch } from './order-search';
import { OrderWatch } from './order-watch';
import { shownCart } from './shown-cart';

const { PRE_CHECKOUT_VALIDATION, PRE_CHECKOUT_VALIDATION_SUCCESS, VALIDATION_FAILED } =
  CartCurrentState;

/** Whoever changes the cart mostly asks for its check himself. */
const OWN_CHECK_MS = 50;

/**
 * The one road to an order. Pages only say what happened on them: only a tap on pay orders, once,
 * and only the cart that was on screen then.
 */
@Injectable({ providedIn: 'root' })
export class OrderRoad {
  private readonly cartAdapter = inject(CartAdapter);
  private readonly placing = inject(OrderPlacing);
  private readonly orderSearch = inject(OrderSearch);
  private readonly orderWatch = inject(OrderWatch);
  private readonly keptOrders = inject(KeptOrders);
  private readonly walletPageService = inject(WalletPageService);
  private readonly tabLocks = inject(TabLocks);
  private readonly dbService = inject(SECOND_DB);
  private readonly startUp = inject(StartUp);
  private readonly userService = inject(UserService);
  private readonly routerService = inject(RouterService);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly toastService = inject(ToastService);
  private readonly store = inject(Store);
  private readonly cart = this.store.selectSignal(selectCartState);
  private readonly isOrderListNew = this.store.selectSignal(selectIsHomePageNew);

  /** What runs for the page in front; it is no longer wanted once that page is left. */
  private readonly running = signal<AbortController | undefined>(undefined);
  private readonly front = signal<{ page: object; isForCart: boolean } | undefined>(undefined);

  readonly isValidating = computed(() => RUNNING_VALIDATIONS.includes(this.cart().currentState));
  readonly isOrdering = computed(
    () => this.running() !== undefined || this.cart().cartCheckoutStatus === 'initiate',
  );
  /** What is on screen may change any moment: no payment starts now. */
  readonly isBusy = computed(() => this.isOrdering() || this.isValidating());
  /** The server doesn't say what became of the last order. */
  readonly mustSeeOrders = this.orderWatch.isHopeless.asReadonly();
  readonly isLooking = this.orderWatch.isLooking.asReadonly();
  /** The customer was sent to look at the orders himself. */
  private isSentToOrders = false;

  /** Lines can change on other pages, money can come, and a stored cart has no prices yet. */
  private readonly isOutdated = computed(
    () =>
      this.front()?.isForCart === true &&
      this.startUp.isPostLoadDone() &&
      this.cart().cartModified &&
      !this.isBusy(),
  );

  constructor() {
    toObservable(this.isOutdated)
      .pipe(debounceTime(OWN_CHECK_MS))
      // What has just failed isn't tried again until somebody comes back for it.
      .subscribe(() => this.cart().currentState !== VALIDATION_FAILED && this.validate());
  }

  /** The cart page comes to the front. */
  async openCart(page: object): Promise<void> {
    this.openWallet(page, true);
    this.validate();
    if (!(await this.hasOpenOrder())) return;
    const hasSeenOrders = this.isSentToOrders && this.isOrderListNew();
    this.isSentToOrders = false;
    await this.orderWatch.look();
    const order = await this.keptOrders.read();
    if (!order || this.front()?.page !== page || this.isOrdering()) return;
    // The server can be reached, and its list never tells: nobody is locked out for that.
    if (hasSeenOrders && this.orderWatch.hasFailed && (await this.isCartChecked()))
      await this.placing.forget(order);
    else this.placing.tellUnknown();
  }

  /** The wallet page comes to the front; `isForCart` when it is to bring the cart's money. */
  openWallet(page: object, isForCart: boolean): void {
    this.front.set({ page, isForCart });
    this.giveUp();
    // An outcome of an earlier visit is over; an order that runs goes on.
    if (this.cart().cartCheckoutStatus !== 'initiate') this.cartAdapter.clearCheckoutStatus();
  }

  /** Who leaves doesn't order. What the server has already been sent goes on. */
  leave(page: object): void {
    // The next page has entered by then.
    if (this.front()?.page !== page) return;
    this.front.set(undefined);
    this.giveUp();
  }

  private giveUp(): void {
    this.running()?.abort();
    this.running.set(undefined);
  }

  /** The fate of the last order isn't known: until then no cart is paid for. */
  private async hasOpenOrder(): Promise<boolean> {
    await this.whenReady();
    return (await this.keptOrders.read()) !== undefined;
  }

  /** After a reload the customer and the cart come late. */
  async whenReady(): Promise<void> {
    if (!this.startUp.isPostLoadDone()) await firstValueFrom(this.startUp.postLoadInitializeDone$);
  }

  /** A tap on "Pay from Wallet". */
  async payFromWallet(): Promise<void> {
    if (this.isBusy()) return;
    const shown = shownCart(this.cart());
    await this.order(
      async () => shown,
      () => {
        this.analyticsService.trackExplicitImpression({
          object_name: 'cart_checkout_initiate',
          event_name: 'cart_checkout_initiate_impression',
          object_tag: this.walletPageService.getTransactionId(),
        });
        this.walletPageService.setTransactionId(this.userService.getUser().id ?? '');
        return this.walletPageService.getTransactionId();
      },
    );
  }

  /** A tap on "Proceed to Pay": the wallet page brings the money, and then orders this cart. */
  async topUp(amount: number, coupon?: string | null): Promise<void> {
    if (this.isBusy()) return;
    const shown = shownCart(this.cart());
    await this.runTap(async (signal) => {
      if (!(await this.dbService.setData(STORAGE_KEYS.SHOWN_CART, shown))) {
        void this.toastService.present(TOAST_TEXTS.STORAGE_IS_FULL);
        return;
      }
      const queryParams = { amount, cart: true, coupon: coupon ?? '' };
      if (!signal.aborted) void this.routerService.goToWalletPage({ queryParams });
    });
  }

  /** Before money is added for a cart: false, and said, when that can't be paid for now. */
  async mayTopUp(): Promise<boolean> {
    const hasOpenOrder = await this.tabLocks.ifFree(ORDER_LOCK, () => this.hasOpenOrder());
    const isFree = hasOpenOrder === false;
    if (!isFree) this.tellOpenOrder();
    return isFree;
  }

  /**
   * The money of a tap on the wallet page has come. False when nothing was ordered, and the cart
   * page is to say what comes next.
   */
  async orderAfterTopUp(transactionId: string): Promise<boolean> {
    // Two payments can both come through.
    if (this.isOrdering() || this.cart().cartCheckoutStatus) return true;
    return this.order(
      () => this.takeShownCart(),
      () => transactionId,
    );
  }

  /** A tap on "Look again". */
  lookAgain(): Promise<void> {
    return this.orderWatch.look();
  }

  /** The customer looks himself; the next visit of the cart may then give the order up. */
  goToMyOrders(): void {
    this.isSentToOrders = true;
    // What was loaded earlier can't tell.
    this.store.dispatch(setRefreshRequiredFlag({ flag: true }));
    this.placing.closeUnknown();
    void this.routerService.goToOrdersPage();
  }

  /** False when the cart page is to show why nothing was ordered. */
  private async order(
    getShown: () => Promise<string | null>,
    beginTransaction: () => string,
  ): Promise<boolean> {
    let isShown = false;
    const isFree = await this.runTap(async (signal) => {
      const shown = await getShown();
      if (shown === null) return;
      const knownOrderIds = await this.orderSearch.knownOrderIds();
      // Last: nothing may come between this and the order.
      await this.check();
      if (signal.aborted) return;
      const cart = this.cart();
      const isAsShown =
        cart.currentState === PRE_CHECKOUT_VALIDATION_SUCCESS &&
        !cart.error &&
        !cart.unavailableItems?.length &&
        shownCart(cart) === shown;
      if (isAsShown && cart.cartMeta?.wallet_info?.is_sufficient) {
        isShown = true;
        const order = {
          transactionId: beginTransaction(),
          body: checkoutRequest(cart),
          knownOrderIds,
        };
        this.isSentToOrders = false;
        if ((await this.placing.place(order)) || (await this.orderWatch.settle())) return;
        this.tellOpenOrder();
        return;
      }
      // The check for a payment replaces the lines, but doesn't group them.
      this.cartAdapter.updateItemsDateWiseGroupAction(groupByDate(cart.cartItems));
      // What the customer does to the cart meanwhile, and the money it lacks, stand there anyway.
      if (isAsShown || this.isValidating()) return;
      // What it lacks for an offer has changed too.
      this.cartAdapter.fetchMiniCart();
      this.tellNotOrdered();
    });
    return isShown || !isFree;
  }

  private async takeShownCart(): Promise<string | null> {
    await this.whenReady();
    const shown = await this.dbService.getData<string>(STORAGE_KEYS.SHOWN_CART);
    // Another payment, or this page after a reload, must not order it again.
    await this.dbService.removeData(STORAGE_KEYS.SHOWN_CART);
    return shown;
  }

  /** The server's word on the cart right before it is ordered. */
  private async check(): Promise<void> {
    this.cartAdapter.preCheckoutValidate();
    const ended$ = this.cartAdapter.cartCurrentState$.pipe(
      filter((state) => state !== PRE_CHECKOUT_VALIDATION),
    );
    await firstValueFrom(ended$);
  }

  /** The server answers, and the cart is as it says. */
  private async isCartChecked(): Promise<boolean> {
    this.cartAdapter.validateCart();
    const state = await firstValueFrom(
      this.cartAdapter.cartCurrentState$.pipe(filter((one) => !RUNNING_VALIDATIONS.includes(one))),
    );
    return state === CartCurrentState.NO_ACTION && !this.cart().cartModified;
  }

  /**
   * What a tap on a pay button is for. False, and said, while another tab orders, or the fate of
   * the last order isn't known.
   */
  private async runTap(step: (signal: AbortSignal) => Promise<void>): Promise<boolean> {
    this.giveUp();
    const own = new AbortController();
    this.running.set(own);
    try {
      const hasRun = await this.tabLocks.ifFree(ORDER_LOCK, async () => {
        if (await this.hasOpenOrder()) return false;
        await step(own.signal);
        return true;
      });
      if (hasRun) return true;
    } finally {
      if (!own.signal.aborted) this.running.set(undefined);
    }
    this.tellOpenOrder();
    return false;
  }

  private tellOpenOrder(): void {
    this.placing.tellUnknown();
    this.orderWatch.lookLater();
  }

  private tellNotOrdered(): void {
    const { TITLE } = CART_CHECKOUT_STATUS_TEXTS.FAILURE;
    void this.toastService.present(TITLE, { cssClass: 'vexaToastUpperBottom' });
  }

  private validate(): void {
    if (this.isOutdated() && !this.userService.getIsAnonymousUser())
      this.cartAdapter.validateCart();
  }
}
