/*
 * Dispatches the two product refresh actions at a fixed interval, and skips a tick while the app
 * is paused or offline. The timer keeps running during a pause; on resume, the time of the last
 * real refresh decides whether to catch up immediately. initializeCrons starts it all and may be
 * called again.
 */
import { DestroyRef, Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import {
  updateItemsInItemDictRequest,
  updateSkusInSkuDictRequest,
} from '../features/goods/store/product.actions';
import { SKU_REFRESH_INTERVAL_MS } from '../core/constants/catalogue-refresh';
import { GlobalEventsService } from '../core/navigation/global-events.service';

/** Keeps prices and stock on screen true while the app stays open. */
@Injectable({ providedIn: 'root' })
export class CronService {
  private readonly store = inject(Store);
  private readonly globalEventsService = inject(GlobalEventsService);
  private readonly destroyRef = inject(DestroyRef);

  private skuRefreshTimer?: ReturnType<typeof setInterval>;
  /**
   * Set only when a refresh really goes out, so skipped ticks leave it old and resume can see the
   * gap.
   */
  private skuRefreshTime?: number;
  private cronsPaused = false;
  /**
   * Keeps a second initializeCrons from subscribing to the events twice.
   */
  private watching = false;

  constructor() {
    this.destroyRef.onDestroy(() => this.clearTimers());
  }

  initializeCrons(): void {
    if (!this.watching) {
      this.watching = true;
      // The DestroyRef is passed in because this runs outside an injection context.
      const ended = takeUntilDestroyed<unknown>(this.destroyRef);
      this.globalEventsService.pauseEventData$.pipe(ended).subscribe(() => {
        this.cronsPaused = true;
      });
      this.globalEventsService.resumeEventData$.pipe(ended).subscribe(() => this.resume());
    }
    this.startTimer();
  }

  clearTimers(): void {
    clearInterval(this.skuRefreshTimer);
    this.skuRefreshTimer = undefined;
  }

  private startTimer(): void {
    // Without this, starting again would leave the earlier interval running beside the new one.
    this.clearTimers();
    this.skuRefreshTimer = setInterval(() => this.refresh(), SKU_REFRESH_INTERVAL_MS);
  }

  private resume(): void {
    this.cronsPaused = false;
    // Before the first refresh there is no gap to measure, so the running timer is left to do it.
    if (!this.skuRefreshTime) return;
    if (Date.now() - this.skuRefreshTime <= SKU_REFRESH_INTERVAL_MS) return;
    this.refresh();
    // Counts a full interval from the catch-up, or the old timer could refresh again moments
    // later.
    this.startTimer();
  }

  private refresh(): void {
    if (!navigator.onLine || this.cronsPaused) return;
    this.skuRefreshTime = Date.now();
    this.store.dispatch(updateSkusInSkuDictRequest());
    this.store.dispatch(updateItemsInItemDictRequest());
  }
}
