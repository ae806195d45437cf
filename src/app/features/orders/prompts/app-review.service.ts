/*
 * Requests the platform's in-app review, at most once per cool-off period. The date of the last
 * try lies in DbService; isCooloffTimeOver reads it and openReviewModal writes it once the request
 * has settled. A failed request is tracked as an event of its own and starts the cool-off just
 * like a successful one.
 */
import { Injectable, inject } from '@angular/core';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { APP_RATING_EVENTS } from '../../../core/analytics/app-rating-events';
import { InAppReview } from '../../../core/native/in-app-review';
import { DbService } from '../../../core/storage/db.service';
import { STORAGE_KEYS } from '../../../core/storage/storage-keys';
import { DateService } from '../../../core/text/date.service';

/** 30 days. */
const APP_RATING_COOL_OFF_MINUTES = 43_200;

/** Asks for a review in the store, now and then. */
@Injectable({ providedIn: 'root' })
export class AppReviewService {
  private readonly dbService = inject(DbService);
  private readonly dateService = inject(DateService);
  private readonly analyticsService = inject(AnalyticsService);

  async openReviewModal(): Promise<void> {
    if (!(await this.isCooloffTimeOver())) return;
    const event = await InAppReview.requestReview().then(
      () => APP_RATING_EVENTS.ANDROID_RATING_SUCCESS,
      () => APP_RATING_EVENTS.ANDROID_RATING_FAILURE,
    );
    this.analyticsService.trackCustom(event);
    await this.dbService.setData(STORAGE_KEYS.ANDROID_APP_RATING_DIALOG, String(new Date()));
  }

  async isCooloffTimeOver(): Promise<boolean> {
    const last = await this.dbService.getData<string>(STORAGE_KEYS.ANDROID_APP_RATING_DIALOG);
    if (!last) return true;
    // Strictly more than 43,200 minutes: a try 10 days ago (14,400) still blocks, one 31 days ago
    // (44,640) no longer does.
    return this.dateService.minutesToToday(new Date(last)) > APP_RATING_COOL_OFF_MINUTES;
  }
}
