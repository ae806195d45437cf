import { DOCUMENT, DestroyRef, Injectable, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';
import { TabLocks } from '../../core/storage/tab-locks';
import { type KeptOrder, KeptOrders, ORDER_LOCK } from './kept-orders';
import { OrderPlacing } from './order-placing';
import { OrderSearch } from './order-search';

/** By then the server has taken up an order, or never will. */
const TAKEN_UP_AFTER_MS = 60_000;
/** Between two looks, by how many have failed in a row. */
const PAUSES_MS = [5000, 10_000, 20_000, 30_000];

/** Finds out by itself what became of an order that was never answered, whatever page is open. */
@Injectable({ providedIn: 'root' })
export class OrderWatch {
  private readonly document = inject(DOCUMENT);
  private readonly tabLocks = inject(TabLocks);
  private readonly keptOrders = inject(KeptOrders);
  private readonly orderSearch = inject(OrderSearch);
  private readonly placing = inject(OrderPlacing);

  private failures = 0;
  private timer?: ReturnType<typeof setTimeout>;

  readonly isLooking = signal(false);
  /** The list doesn't help, now and again: the customer has to look at the orders himself. */
  readonly isHopeless = signal(false);

  constructor() {
    fromEvent(this.document, 'visibilitychange')
      .pipe(takeUntilDestroyed())
      .subscribe(() => void this.look());
    inject(DestroyRef).onDestroy(() => clearTimeout(this.timer));
  }

  /** Whether the last look told nothing. */
  get hasFailed(): boolean {
    return this.failures > 0;
  }

  /** Looks at once, and goes on until the order's fate is known. */
  async look(): Promise<void> {
    clearTimeout(this.timer);
    if (this.document.visibilityState === 'hidden' || this.placing.isOver) return;
    if (!(await this.keptOrders.read())) return this.placing.closeUnknown();
    this.isLooking.set(true);
    try {
      // Another tab may be at it.
      await this.tabLocks.ifFree(ORDER_LOCK, () => this.settle());
    } finally {
      this.isLooking.set(false);
      this.lookLater();
    }
  }

  lookLater(): void {
    clearTimeout(this.timer);
    const pause = PAUSES_MS[Math.min(this.failures, PAUSES_MS.length - 1)];
    this.timer = setTimeout(() => void this.look(), pause);
  }

  /** One look, for who holds the lock. True once the order's fate is known, and told. */
  async settle(): Promise<boolean> {
    const order = await this.keptOrders.read();
    if (!order) return true;
    const lookedAt = Date.now();
    const sighting = await this.orderSearch.look(order);
    if (this.placing.isOver) return true;
    const isClear = sighting !== 'unclear';
    this.failures = isClear ? 0 : this.failures + 1;
    const isTakenUp = await this.isTakenUp(order, lookedAt, isClear);
    this.isHopeless.set(isTakenUp && this.failures > 1);
    if (sighting === 'placed') await this.placing.succeed(order);
    else if (sighting === 'cancelled') await this.placing.forget(order);
    else if (sighting === 'missing' && isTakenUp) await this.placing.fail(order);
    else return false;
    return true;
  }

  private async isTakenUp(order: KeptOrder, lookedAt: number, isClear: boolean): Promise<boolean> {
    const wasOffline = order.isListReached === false || this.orderSearch.failedAt >= lookedAt;
    // What the phone held back meanwhile leaves now. Later failures don't count: with one now and
    // again the wait would never end.
    const isSentNow = isClear && !order.isListReached && wasOffline;
    const isListReached = order.isListReached || isClear;
    // The clock was put back: who would wait for it could wait for years.
    const sentAt = isSentNow ? lookedAt : Math.min(order.sentAt, lookedAt);
    if (sentAt !== order.sentAt || isListReached !== order.isListReached)
      await this.keptOrders.keep({ ...order, sentAt, isListReached });
    return lookedAt - sentAt >= TAKEN_UP_AFTER_MS;
  }
}
