import { DOCUMENT, Injectable, type OnDestroy, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Subject, filter, fromEvent, merge } from 'rxjs';

/**
 * The customer has one cart, in however many tabs. The tab in front goes on with what another one
 * has left; those behind wait, so that no two of them answer each other.
 */
@Injectable({ providedIn: 'root' })
export class CartTabs implements OnDestroy {
  private readonly document = inject(DOCUMENT);
  private readonly channel =
    'BroadcastChannel' in globalThis ? new BroadcastChannel('cart') : undefined;
  private readonly told$ = new Subject<void>();

  /** This tab is in front, and the cart may have changed in another one. */
  readonly mayHaveChanged$ = merge(
    this.told$,
    fromEvent(this.document, 'visibilitychange'),
    fromEvent(globalThis, 'focus'),
  ).pipe(
    filter(() => this.isInFront),
    takeUntilDestroyed(),
  );

  constructor() {
    this.channel?.addEventListener('message', () => this.told$.next());
  }

  get isInFront(): boolean {
    return this.document.hasFocus();
  }

  ngOnDestroy(): void {
    this.channel?.close();
  }

  tell(): void {
    this.channel?.postMessage(undefined);
  }
}
