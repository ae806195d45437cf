import { DOCUMENT, Injectable, type OnDestroy, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Subject, fromEvent, merge } from 'rxjs';
import type { StoredCart } from './cart.records';

/**
 * The customer has one cart, in however many tabs. The tab in front goes on with what another one
 * has left; those behind wait, so that no two of them answer each other.
 */
@Injectable({ providedIn: 'root' })
export class CartTabs implements OnDestroy {
  private readonly document = inject(DOCUMENT);
  private readonly channel =
    'BroadcastChannel' in globalThis ? new BroadcastChannel('cart') : undefined;
  /** Null for an emptied cart. */
  private left?: StoredCart | null;
  private hasTold = false;

  readonly left$ = new Subject<StoredCart | null>();

  constructor() {
    this.channel?.addEventListener('message', ({ data }: MessageEvent<StoredCart | null>) => {
      this.left = data;
      this.takeOver();
    });
    merge(fromEvent(this.document, 'visibilitychange'), fromEvent(globalThis, 'focus'))
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.takeOver());
  }

  ngOnDestroy(): void {
    this.channel?.close();
  }

  /** Who never had a cart has none to empty. */
  tell(cart: StoredCart | null): void {
    if (!cart && !this.hasTold) return;
    this.hasTold = true;
    this.left = undefined;
    this.channel?.postMessage(cart);
  }

  /** The cart that another tab has left, while this one still waits behind it. */
  get waiting(): StoredCart | null | undefined {
    return this.left;
  }

  private takeOver(): void {
    const { left } = this;
    if (left === undefined || !this.document.hasFocus()) return;
    this.left = undefined;
    this.left$.next(left);
  }
}
