import { Injectable, inject } from '@angular/core';
import { Subject } from 'rxjs';
import { PlatformService } from '../../core/native/platform.service';
import { type Update, SECOND_DB } from '../../core/storage/db.service';
import { STORAGE_KEYS } from '../../core/storage/storage-keys';
import { CartTabs } from './cart-tabs';
import type { CartItem, StoredCart } from './cart.records';
import { lineChanges, withChanges } from './line-changes';
import { orderText } from './order-text';
import { EMPTY_CART, linesOfCopy } from './restored-cart';

/**
 * The cart on the device, which outlives the app and is shared by its tabs. A tab puts its cart in
 * the place of the one that it knows; to a newer one it only does what it has changed itself.
 */
@Injectable({ providedIn: 'root' })
export class CartCopy {
  private readonly dbService = inject(SECOND_DB);
  private readonly cartTabs = inject(CartTabs);
  private readonly isDeviceBuild = inject(PlatformService).isDeviceBuild();

  /** This tab's cart. */
  private cart: StoredCart = EMPTY_CART;
  private written = this.cart;
  /** Not yet made to the copy. */
  private changes: CartItem[] = [];
  /** The copies that this tab's cart goes back to; none while it is behind another tab. */
  private known: string[] = [];
  /** The start of the app brings the cart; until then there is nothing to follow. */
  private isRead = false;
  private turn: Promise<unknown> = Promise.resolve();

  /** What another tab has left, for the tab in front to go on with. */
  readonly left$ = new Subject<StoredCart>();

  constructor() {
    this.cartTabs.mayHaveChanged$.subscribe(() => this.isRead && this.share());
  }

  /** The cart of the last run, with what was added since; nothing when this tab has it already. */
  read(): Promise<StoredCart | undefined> {
    this.isRead = true;
    return this.inTurn(() => this.exchange(true));
  }

  /** `changes` are what it means for a newer cart. */
  write(cart: StoredCart, changes = lineChanges(linesOfCopy(this.cart), linesOfCopy(cart))): void {
    this.cart = cart;
    this.changes = [...this.changes, ...changes];
    this.share();
  }

  private share(): void {
    void this.inTurn(async () => {
      const left = await this.exchange(this.cartTabs.isInFront);
      if (left) this.left$.next(left);
    });
  }

  private inTurn<T>(step: () => Promise<T>): Promise<T> {
    const result = this.turn.then(step);
    // Whatever fails in one turn, the next tap is still written.
    this.turn = result.catch(() => undefined);
    return result;
  }

  private async exchange(isFollowing: boolean): Promise<StoredCart | undefined> {
    const { cart, written, changes, known } = this;
    const isKnown = (copy: StoredCart | null) => !copy || known.includes(textOf(copy));
    // A write that ends too late to be heard of has still been made.
    this.known = [...known, textOf(cart)];
    const update = await this.update((copy) => {
      if (isKnown(copy)) return cart === written ? copy : cart;
      return copy && changed(copy, changes);
    }, known.length > 0);
    if (!update) return undefined;

    const { before, after } = update;
    if (after !== before) this.cartTabs.tell();
    this.written = cart;
    this.changes = this.changes.slice(changes.length);
    this.known = isKnown(before) || isFollowing ? [textOf(after)] : [];
    if (!after || isKnown(before) || !isFollowing) return undefined;

    const own = textOf(this.cart);
    this.written = after;
    this.cart = changed(after, this.changes);
    return textOf(this.cart) === own ? undefined : this.cart;
  }

  /** On a phone nobody else writes: once the copy is read, a tap needn't wait for it again. */
  private async update(
    change: (copy: StoredCart | null) => StoredCart | null,
    isRead: boolean,
  ): Promise<Update<StoredCart> | undefined> {
    if (!this.isDeviceBuild || !isRead) return this.dbService.updateData(STORAGE_KEYS.CART, change);
    const after = change(null);
    if (after) await this.dbService.setData(STORAGE_KEYS.CART, after);
    return { before: null, after };
  }
}

const textOf = (cart: StoredCart | null): string =>
  `${cart?.coupon_code ?? ''} ${orderText(linesOfCopy(cart))}`;

const changed = (cart: StoredCart, changes: readonly CartItem[]): StoredCart =>
  changes.length
    ? { ...cart, items: withChanges(linesOfCopy(cart), changes), unavailable_items: [] }
    : cart;
