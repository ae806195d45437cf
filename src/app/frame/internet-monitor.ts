/*
 * Watches the browser's online and offline events and covers the app while there is no connection.
 * Every event leads, after a delay, to checkInternet, which goes by the state at that moment and
 * not by the event's name. While offline, an interval repeats the check, so the page also goes
 * when no event comes. The interval and the hiding timer belong to this component and are cleared
 * with it.
 */
import { Component, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { delay, fromEvent, merge } from 'rxjs';
import { SaImpression } from '../core/analytics/sa-impression';
import { ERROR_ANALYTICS, ERROR_TEXTS } from '../core/api/api-error';
import { UtilService } from '../core/text/util.service';
import { VexaButton } from '../shared/button/vexa-button';
import { VexaText } from '../shared/text/vexa-text';

const SETTLE_MS = 2000;
const RECHECK_MS = 4000;
const PRELOAD_WITHIN_MS = 10_000;

/** Covers the app while the device is offline. */
@Component({
  selector: 'internet-monitor',
  imports: [SaImpression, VexaButton, VexaText],
  templateUrl: './internet-monitor.html',
  styleUrl: './internet-monitor.css',
})
export class InternetMonitor {
  private recheck?: ReturnType<typeof setInterval>;
  private hiding?: ReturnType<typeof setTimeout>;

  /** The pictures of this page and of the error page. */
  private readonly kept = [new Image(), new Image()] as const;

  protected readonly picture = '/assets/buildings.svg';
  protected readonly showBanner = signal(false);
  protected readonly texts = ERROR_TEXTS.NO_INTERNET;
  protected readonly impression = ERROR_ANALYTICS.IMPRESSION.INTERNET_ERROR_MODAL;
  protected readonly retryClick = ERROR_ANALYTICS.CLICK.INTERNET_ERROR_MODAL_RETRY;

  constructor() {
    // Each event is delayed, not dropped: a break of 1 second leads to two checks, both finding
    // the device online.
    merge(fromEvent(window, 'online'), fromEvent(window, 'offline'))
      .pipe(delay(SETTLE_MS), takeUntilDestroyed())
      .subscribe(() => this.checkInternet());
    // Offline it's too late to ask for them.
    inject(UtilService).executeWhenIdle(() => {
      this.kept[0].src = this.picture;
      this.kept[1].src = 'assets/empty-page.svg';
    }, PRELOAD_WITHIN_MS);
    inject(DestroyRef).onDestroy(() => {
      clearInterval(this.recheck);
      clearTimeout(this.hiding);
      // The class sits on the body, outside this component, and would outlive it.
      this.show(false);
    });
  }

  checkInternet(): void {
    if (navigator.onLine) this.handleOnline();
    else this.handleOffline();
  }

  handleOnline(): void {
    clearInterval(this.recheck);
    clearTimeout(this.hiding);
    // The page stays a little longer, so that a connection lost again can cancel the hiding.
    this.hiding = setTimeout(() => this.show(false), SETTLE_MS);
  }

  handleOffline(): void {
    clearTimeout(this.hiding);
    this.show(true);
    // The interval itself leads back here while the device stays offline; without this, every
    // check would leave one more interval running.
    clearInterval(this.recheck);
    this.recheck = setInterval(() => this.checkInternet(), RECHECK_MS);
  }

  private show(offline: boolean): void {
    document.body.classList.toggle('offline', offline);
    this.showBanner.set(offline);
  }
}
