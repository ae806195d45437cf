import { Injectable, computed, inject, signal } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { debounceTime, filter, firstValueFrom } from 'rxjs';
import { AnalyticsService } from '../../core/analytics/analytics.service';
import { RouterService } from '../../core/navigation/router.service';
import { StartUp } from '../../core/session/session-ports';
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
import { WalletPageService } from '../wallet/wallet-page.service';
import { OrderPlacing } from './order-placing';
import { OrderSearch } from './order-search';
import { shownCart } from './shown-cart';

const { PRE_CHECKOUT_VALIDATION, PRE_CHECKOUT_VALIDATION_SUCCESS, VALIDATION_FAILED } =
  CartCurrentState;

/** The tabs of a browser share the cart: one at a time orders it. */
const ORDER_LOCK = 'order';
/** Whoever changes the cart mostly asks for its check himself. */
const OWN_CHECK_MS = 50;

type IsWanted = () => boolean;

/**
 * The one road to an order. Pages only say what happened on them: only a tap on pay orders, once,
 * and only the cart that was on screen then.
 */
@Injectable({ providedIn: 'root' })
export class OrderRoad {
  private readonly cartAdapter = inject(CartAdapter);
  private readonly placing = inject(OrderPlacing);
  private readonly orderSearch = inject(OrderSearch);
  private readonly walletPageService = inject(WalletPageService);
  private readonly tabLocks = inject(TabLocks);
  private readonly dbService = inject(SECOND_DB);
  private readonly startUp = inject(StartUp);
  private readonly userService = inject(UserService);
  private readonly routerService = inject(RouterService);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly toastService = inject(ToastService);
  private readonly cart = inject(Store).selectSignal(selectCartState);

  /** What runs for the page in front; it is no longer wanted once that page is left. */
  private readonly running = signal<symbol | undefined>(undefined);
  private readonly front = signal<{ page: object; isForCart: boolean } | undefined>(undefined);

  readonly isValidating = computed(() => RUNNING_VALIDATIONS.includes(this.cart().currentState));
  readonly isOrdering = computed(
    () => this.running() !== undefined || this.cart().cartCheckoutStatus === 'initiate',
  );
  /** What is on screen may change any moment: no payment starts now. */
  readonly isBusy = computed(() => this.isOrdering() || this.isValidating());
  /** The server doesn't say what became of the last order. */
  readonly mustSeeOrders = this.orderSearch.isHopeless.asReadonly();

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
    if ((await this.hasOpenOrder()) && !this.isOrdering()) {
      await this.run(async () => void (await this.placing.settle()));
    }
  }

  /** The wallet page comes to the front; `isForCart` when it is to bring the cart's money. */
  openWallet(page: object, isForCart: boolean): void {
    this.front.set({ page, isForCart });
    this.running.set(undefined);
    // An outcome of an earlier visit is over; an order that runs goes on.
    if (this.cart().cartCheckoutStatus !== 'initiate') this.cartAdapter.clearCheckoutStatus();
  }

  /** Who leaves doesn't order. What the server has already been sent goes on. */
  leave(page: object): void {
    // The next page has entered by then.
    if (this.front()?.page !== page) return;
    this.front.set(undefined);
    this.running.set(undefined);
  }

  /** An order is under way, or the server never answered it. */
  async hasOpenOrder(): Promise<boolean> {
    await this.whenReady();
    return this.placing.hasOpenOrder();
  }

  /** After a reload the customer and the cart come late. */
  async whenReady(): Promise<void> {
    if (!this.startUp.isPostLoadDone()) await firstValueFrom(this.startUp.postLoadInitializeDone$);
  }

  /** A tap on "Pay from Wallet". */
  async payFromWallet(): Promise<void> {
    if (this.isBusy()) return;
    this.analyticsService.trackExplicitImpression({
      object_name: 'cart_checkout_initiate',
      event_name: 'cart_checkout_initiate_impression',
      object_tag: this.walletPageService.getTransactionId(),
    });
    this.walletPageService.setTransactionId(this.userService.getUser().id ?? '');
    const shown = shownCart(this.cart());
    await this.order(async () => shown, this.walletPageService.getTransactionId());
  }

  /** A tap on "Proceed to Pay": the wallet page brings the money, and then orders this cart. */
  async topUp(amount: number, coupon?: string | null): Promise<void> {
    if (this.isBusy()) return;
    const shown = shownCart(this.cart());
    await this.runTap(async (isWanted) => {
      if (!(await this.placing.settle(shown)) || !isWanted()) return;
      await this.dbService.setData(STORAGE_KEYS.SHOWN_CART, shown);
      const queryParams = { amount, cart: true, coupon: coupon ?? '' };
      if (isWanted()) void this.routerService.goToWalletPage({ queryParams });
    });
  }

  /** Before money is added: false when it isn't needed, or when the last order has to be found first. */
  async mayTopUp(): Promise<boolean> {
    if (!(await this.hasOpenOrder())) return true;
    const shown = await this.dbService.getData<string>(STORAGE_KEYS.SHOWN_CART);
    let isFree = false;
    await this.run(async () => void (isFree = await this.placing.settle(shown ?? undefined)));
    return isFree;
  }

  /**
   * The money of a tap on the wallet page has come. False when nothing was ordered, and the cart
   * page is to say what comes next.
   */
  async orderAfterTopUp(transactionId: string): Promise<boolean> {
    // Two payments can both come through.
    if (this.isOrdering() || this.cart().cartCheckoutStatus) return true;
    return this.order(() => this.takeShownCart(), transactionId);
  }

  /** A tap on "Look again". */
  async lookAgain(): Promise<void> {
    if (this.isOrdering()) return;
    await this.runTap(async () => {
      if (await this.placing.settle()) await this.placing.fail(undefined, {});
    });
  }

  /** The customer looks himself, and may order anew. */
  async goToMyOrders(): Promise<void> {
    await this.placing.forget();
    void this.routerService.goToOrdersPage();
  }

  /** False when the cart page is to show why nothing was ordered. */
  private async order(
    getShown: () => Promise<string | null>,
    transactionId: string,
  ): Promise<boolean> {
    let isShown = false;
    await this.runTap(async (isWanted) => {
      const shown = await getShown();
      if (shown === null) return;
      isShown = !(await this.placing.settle(shown));
      if (isShown || !isWanted()) return;
      const knownOrderIds = await this.orderSearch.knownOrderIds();
      // Last: nothing may come between this and the order.
      await this.check();
      if (!isWanted()) return;
      const cart = this.cart();
      const isAsShown =
        cart.currentState === PRE_CHECKOUT_VALIDATION_SUCCESS &&
        !cart.error &&
        !cart.unavailableItems?.length &&
        shownCart(cart) === shown;
      if (isAsShown && cart.cartMeta?.wallet_info?.is_sufficient) {
        isShown = true;
        const body = checkoutRequest(cart);
        await this.placing.place({ transactionId, shown, body, knownOrderIds });
        return;
      }
      // The check for a payment replaces the lines, but doesn't group them.
      this.cartAdapter.updateItemsDateWiseGroupAction(groupByDate(cart.cartItems));
      // What the customer does to the cart meanwhile, and the money it lacks, stand there anyway.
      if (!isAsShown && !this.isValidating()) this.tellNotOrdered();
    });
    return isShown;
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

  private async runTap(step: (isWanted: IsWanted) => Promise<void>): Promise<void> {
    if (!(await this.run(step))) this.tellNotOrdered();
  }

  /** False when another tab is ordering. */
  private async run(step: (isWanted: IsWanted) => Promise<void>): Promise<boolean> {
    const own = Symbol();
    const isWanted = () => this.running() === own;
    this.running.set(own);
    try {
      const hasRun = await this.tabLocks.ifFree(ORDER_LOCK, async () => {
        await step(isWanted);
        return true;
      });
      return hasRun ?? false;
    } finally {
      if (isWanted()) this.running.set(undefined);
    }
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
