/*
 * Plays a shopper whose actions drive the real app in its tabs against the local backend, and
 * records in `Books` what was wanted, shown, sent and told. Requests pass through `Wire`, and the
 * scheduler decides in which order the answers come in. `arrive` comes first, since it creates the
 * server's state and opens the first tab. `takeStock` lets everything come to rest and compares
 * app, server and books. Contradictions are collected in `books.faults` and not thrown.
 */
import type { HttpRequest } from '@angular/common/http';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import type { Scheduler } from 'fast-check';
import { RouterService } from '../../app/core/navigation/router.service';
import { AuthService } from '../../app/core/session/auth.service';
import { DB_CONFIG } from '../../app/core/storage/db.service';
import { STORAGE_KEYS } from '../../app/core/storage/storage-keys';
import { CART_CHECKOUT_STATUS_TEXTS } from '../../app/features/cart/cart-analytics';
import {
  checkoutCartRequestFailureAction,
  checkoutCartRequestSuccessAction,
} from '../../app/features/cart/store/cart.actions';
import { verifyOtpRequest } from '../../app/features/sign-in/store/auth.actions';
import { TRANSACTION_HEADER } from '../../app/features/wallet/constants/payment';
import { WalletPageService } from '../../app/features/checkout/wallet-page.service';
import { Books, type SentOrder } from './books';
import { Browser } from './browser';
import type { Clock } from './clock';
import { Gateway } from './gateway';
import type { KnownCustomer, LocalBackend } from './local-backend';
import { Tab } from './tab';
import { addPiece, closeSheet, findOut, isLooking, isSoldOut, piecesInCart, tapPay } from './taps';
import { trace } from './trace';
import { Wire } from './wire';

const address = { hasAddress: true };
/**
 * `add` does nothing once the cart in front holds this many pieces of a SKU.
 */
const MOST_PIECES = 4;
const SECOND = 1000;
/** No answer is held back for longer, unless it was spoilt. */
const PATIENCE = 10 * SECOND;
const MINUTE = 60 * SECOND;

/** Somebody who shops in one browser, in up to two tabs, and keeps books of it. */
export class Customer {
  /** The one in front. */
  tab: Tab;
  readonly wire: Wire;
  readonly books: Books;
  readonly browser = new Browser();
  private tabs: Tab[] = [];
  /** The answer to an order that was under way then comes to an app that nobody sees any more. */
  private hasSignedOut = false;

  constructor(
    readonly clock: Clock,
    readonly backend: LocalBackend,
    private readonly answers: Scheduler,
    private readonly phone: string,
    openingBalance: number,
  ) {
    this.wire = new Wire(backend, clock, answers);
    this.books = new Books(openingBalance, () => clock.passed);
    this.tab = this.newTab();
  }

  /** In a browser that knows them from earlier. */
  async arrive(): Promise<void> {
    await this.change({ firstName: 'Asha', email: 'asha@example.com', address });
    await this.change({ walletBalance: this.books.openingBalance });
    const path = `customers/${this.phone}/sign-in`;
    const { key } = await this.backend.control<{ key: string }>('POST', path);
    // The key must be in storage before the tab opens, so that the app finds it when it starts.
    localStorage.setItem(`${DB_CONFIG.name}/${STORAGE_KEYS.AUTH_TOKEN}`, JSON.stringify(key));
    await this.turnTo(this.tab);
    await this.wait();
  }

  known(): Promise<KnownCustomer> {
    // Counted by the clock as running work, so `settle` doesn't return before the answer is there.
    return this.clock.work(this.backend.customer(this.phone));
  }

  /** The answers that are under way come in, as many as are asked for. */
  async hear(most = Infinity): Promise<void> {
    await this.clock.settle();
    // Settling after each answer lets the app react, and the count is read anew each time. Without
    // a limit, answers to requests that were only sent in reaction are therefore heard too.
    for (let heard = 0; heard < most && this.answers.count(); heard++) {
      await this.answers.waitNext(1);
      await this.clock.settle();
    }
  }

  async wait(ms = SECOND): Promise<void> {
    await this.hear();
    // Time passes in portions, with all answers heard after each: 25 seconds become 10, 10 and 5.
    for (let left = ms; left > 0; left -= PATIENCE) {
      await this.clock.pass(Math.min(left, PATIENCE));
      await this.hear();
    }
  }

  add(skuId: number): void {
    const inCart = piecesInCart(this.tab).get(skuId) ?? 0;
    // Both checks come before the books are touched: a piece noted but not added would later count
    // as vanished from the cart.
    if (inCart >= MOST_PIECES || !this.isSignedIn()) return;
    this.books.noteGoods(skuId);
    addPiece(this.tab, skuId);
  }

  openCart(): void {
    void this.tab.get(RouterService).goToCartPage();
  }

  openWallet(): void {
    void this.tab.get(RouterService).goToWalletPage();
  }

  async approvePayment(isAnswered = true): Promise<void> {
    const isPaid = await this.clock.work(this.tab.gateway.approve(isAnswered));
    if (!isPaid) this.books.faults.push('A payment was closed while its gateway was open');
  }

  /** On another device, as far as the money goes. */
  async spendElsewhere(most: number): Promise<void> {
    await this.wire.inTurn(async () => {
      const { walletBalance } = (await this.backend.customer(this.phone)).customer;
      // Never takes more than there is: with a balance of 300 and a `most` of 500, 300 is spent
      // and 0 remains. Reading and writing share one turn, because the new balance is calculated
      // from the one just read.
      const spent = Math.min(most, walletBalance);
      await this.change({ walletBalance: walletBalance - spent });
      this.books.spentElsewhere += spent;
    });
  }

  async turnToOtherTab(): Promise<void> {
    await this.turnTo(this.tabs.find((tab) => tab !== this.tab) ?? this.newTab());
  }

  async startAnew(): Promise<void> {
    this.closeTabs();
    await this.turnTo(this.newTab());
  }

  signOut(): void {
    if (!this.isSignedIn()) return;
    this.hasSignedOut = true;
    // The order matters: the other tabs are closed first, and the cart is noted before `logout`,
    // while its pieces can still be counted.
    this.closeTabs(this.tab);
    this.books.noteDropped(piecesInCart(this.tab));
    this.tab.get(AuthService).logout();
  }

  async signIn(): Promise<void> {
    await this.wait();
    if (this.isSignedIn()) return;
    // This request makes the server issue a code, which is then read over the control road in
    // place of a text message.
    await this.clock.work(
      this.backend.send('POST', '/app/accounts/v1/password', { phone_number: this.phone }),
    );
    const { code } = await this.known();
    this.tab
      .get(Store)
      .dispatch(verifyOtpRequest({ mobileNumber: Number(this.phone), otp: Number(code) }));
  }

  /** All answers have come: what does the customer see, and what does the server know? */
  async takeStock(): Promise<void> {
    // Connection and storage must work again before the long wait, or the app couldn't finish what
    // it has begun.
    this.wire.mend();
    this.browser.isStorageFull = false;
    await this.wait(2 * MINUTE);
    await this.startAnew();
    await this.signIn();
    await this.wait();
    // Cart and balance are read only after their page has settled, since news of an earlier order
    // can still change both.
    await this.settleAt(() => this.openCart());
    const inCart = piecesInCart(this.tab);
    await this.settleAt(() => this.openWallet());
    const balance = this.tab.get(WalletPageService).getWalletBalance();
    this.books.check(await this.known(), { balance, inCart });
    // `checkTold` presumes that the app could read the list of orders and that somebody was there
    // to see the outcome, so a spoilt list or a sign-out rules it out.
    if (!this.wire.spoilt.has('order list') && !this.hasSignedOut) this.books.checkTold();
  }

  /** After all that has happened a tap on pay still orders, and so once. */
  async placeLastOrder(skuId: number): Promise<void> {
    // Neither this balance nor the piece added below is entered in the books, so `books.check` has
    // to be done before.
    await this.change({ walletBalance: 10_000 });
    const before = (await this.known()).placedOrders.orders.length;
    addPiece(this.tab, skuId);
    await this.settleAt(() => this.openCart());
    tapPay(this.tab);
    await this.wait();
    const after = (await this.known()).placedOrders.orders.length;
    if (after === before) this.books.faults.push('A last tap on pay orders nothing');
  }

  async leave(): Promise<void> {
    this.closeTabs();
    await this.backend.control('DELETE', `customers/${this.phone}`);
  }

  /** Opens a page, and waits until it has nothing left to say of earlier orders. */
  private async settleAt(open: () => void): Promise<void> {
    // Each visit waits up to two minutes, in steps of 10 seconds, while the app is still looking
    // for an order. If it still looks then, the customer asks by hand; otherwise an open sheet is
    // closed. Either may bring up more news, so the page is opened again. Only a visit with
    // nothing to close ends well, and five without one are a fault.
    for (let visit = 0; visit < 5; visit++) {
      open();
      await this.wait();
      for (let left = 2 * MINUTE; left > 0 && isLooking(this.tab); left -= PATIENCE)
        await this.wait(PATIENCE);
      if (isLooking(this.tab)) findOut(this.tab);
      else if (!closeSheet(this.tab)) return;
      await this.wait();
    }
    this.books.faults.push('The app never finds out what became of an order');
  }

  private async turnTo(tab: Tab): Promise<void> {
    this.tab = tab;
    // Comes before `open`, so that an app just starting already sees itself as visible and
    // focused.
    this.browser.bringToFront(tab);
    if (!tab.isOpen) await tab.open('/account');
  }

  private closeTabs(kept?: Tab): void {
    for (const tab of this.tabs) if (tab !== kept) tab.close();
    this.tabs = this.tabs.filter((tab) => tab === kept);
  }

  private change(customer: object): Promise<unknown> {
    return this.clock.work(this.backend.control('PATCH', `customers/${this.phone}`, { customer }));
  }

  private isSignedIn(): boolean {
    return this.tab.get(AuthService).isAuthenticated();
  }

  private newTab(): Tab {
    const gateway = new Gateway(this.backend);
    // The callbacks refer to `tab` itself, so they may run only after the constructor has
    // returned.
    const tab: Tab = new Tab({
      browser: this.browser,
      gateway,
      connect: (isOpen) => this.wire.endFor(isOpen, (request) => this.watchOrder(tab, request)),
      onStart: () => this.watchOutcome(tab),
      onToast: (message) => this.hearToast(tab, message),
      // A cart in which everything is sold out doesn't outlive its app.
      onEnd: () => isSoldOut(tab) && this.books.noteDropped(piecesInCart(tab)),
      restart: (cleared) => void this.clock.work(this.restart(tab, cleared)),
    });
    this.tabs.push(tab);
    return tab;
  }

  private async restart(tab: Tab, cleared: Promise<unknown>): Promise<void> {
    // The new app must not start before the clearing is over, or it could still read the old data.
    await cleared;
    await tab.restart();
  }

  private watchOutcome(tab: Tab): void {
    tab
      .get(Actions)
      .pipe(ofType(checkoutCartRequestSuccessAction, checkoutCartRequestFailureAction))
      .subscribe(({ type }) =>
        this.noteOutcome(
          tab,
          type === checkoutCartRequestSuccessAction.type ? 'placed' : 'not placed',
        ),
      );
  }

  private hearToast(tab: Tab, message: string): void {
    trace('   says', message);
    if (message === CART_CHECKOUT_STATUS_TEXTS.FAILURE.TITLE) this.noteOutcome(tab, 'not placed');
  }

  private noteOutcome(tab: Tab, told: 'placed' | 'not placed'): void {
    // Each order takes one outcome from its tab. After that `lastSent` is undefined, which makes
    // `Books.noteOutcome` fall back to the last order sent from any tab.
    this.books.noteOutcome(told, tab.lastSent);
    tab.lastSent = undefined;
  }

  private watchOrder(tab: Tab, { headers }: HttpRequest<unknown>) {
    const transaction = headers.get(TRANSACTION_HEADER) ?? '';
    // Checked as the request leaves: some storage key must contain the transaction, so that the
    // app can still ask about the order after a restart.
    if (!Object.keys(localStorage).some((key) => key.includes(transaction)))
      this.books.faults.push('An order went out that the app would forget');
    // `tap` is the tab's own object and not a copy. `notePlaced` marks it as spent, so a second
    // order from the same tap shows up as a fault. `shown` is gathered from all open tabs at this
    // moment.
    const order: SentOrder = {
      transaction,
      tap: tab.tap,
      shown: this.tabs.map(({ shown }) => shown),
      placed: [],
    };
    tab.lastSent = order;
    this.books.sent.push(order);
    return {
      // The two callbacks are separate because an order can reach the server while its answer gets
      // lost: `arrived` looks up what was really placed, `answered` only notes that the app was
      // told.
      arrived: async () => this.books.notePlaced(order, await this.backend.customer(this.phone)),
      answered: () => void (order.isAnswered = true),
    };
  }
}
