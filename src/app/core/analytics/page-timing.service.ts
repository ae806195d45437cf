/*
 * Closes a page's timings by rebuilding the name that they were started under, from the kind of
 * timing and the current URL, and sends the previous URL along.
 */
import { Injectable, inject } from '@angular/core';
import { timedUrl } from '../navigation/page-url';
import { RouterService } from '../navigation/router.service';
import { PERF_EVENT_NAMES } from './perf-event-names';
import { StrellService } from './strell.service';

/** Ends the timings that every navigation starts. */
@Injectable({ providedIn: 'root' })
export class PageTimingService {
  private readonly strellService = inject(StrellService);
  private readonly routerService = inject(RouterService);

  /** For `ionViewWillEnter`. */
  recordEntered(): void {
    this.recordEnd(PERF_EVENT_NAMES.ROUTE_TRANSITION_TIME);
  }

  recordLoaded(): void {
    this.recordEnd(PERF_EVENT_NAMES.PAGE_LOAD_TIME);
  }

  /**
   * For a timed URL of 'orders', a load ends as 'page_load_time_orders'; a start under another
   * spelling would not be matched.
   */
  private recordEnd(timing: string): void {
    const url = timedUrl(this.routerService.getCurrentUrl());
    const referrerUrl = this.routerService.getPreviousUrl();
    this.strellService.recordEnd(`${timing}_${url}`, { referrerUrl });
  }
}
