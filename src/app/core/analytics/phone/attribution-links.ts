import { Injectable, Injector, inject } from '@angular/core';
import { RouterService } from '../../navigation/router.service';
import { DbService } from '../../storage/db.service';
import { STORAGE_KEYS } from '../../storage/storage-keys';
import { AnalyticsService } from '../analytics.service';
import { AnalyticsTrail } from '../analytics-trail';
import {
  type AttributionLinkData,
  linkTarget,
  readLinkData,
  websitePath,
} from './attribution-link';
import type { AttributionAnswer } from './attribution-sdk';

/** The app settles before a link takes the customer elsewhere. */
const NAVIGATION_DELAY_MS = 1000;

/** Takes the customer where a link into the app leads, or keeps it for later. */
@Injectable({ providedIn: 'root' })
export class AttributionLinks {
  private readonly injector = inject(Injector);

  /** Until the app has settled, a link is kept for later. */
  isDelayed = false;
  /** The page that a link is about to open. */
  private url?: string;

  openLink(answer: AttributionAnswer): void {
    const data = readLinkData(answer);
    if (!data) return;
    const path = websitePath(data);
    if (path !== undefined) {
      this.url = path;
      this.injector.get(AnalyticsService).setUtmParamsFromData(data);
      void this.injector.get(RouterService).goToUrl(path);
    }
    this.setPnData(data, this.isDelayed);
  }

  /** The link that led to the install: who has just come signs in first. */
  keepFirstLink(answer: AttributionAnswer): void {
    const data = readLinkData(answer);
    if (data?.is_first_launch) this.setPnData(data, true);
  }

  private setPnData(data: AttributionLinkData, isDelayed: boolean): void {
    const routerService = this.injector.get(RouterService);
    const dbService = this.injector.get(DbService);
    if (data.isRedirectedFromKarvell === true) routerService.setSessionInitiatedFromKarvell();
    const source = 'onelink';
    this.injector.get(AnalyticsService).setUtmParamsFromData({ ...data, source });

    const { referralCode } = data;
    if (referralCode) {
      const invitation = JSON.stringify({ url: this.url, deeplinkingMeta: data, referralCode });
      void dbService.setData(STORAGE_KEYS.DEFERRED_DEEP_LINKING_URL_FOR_REFEREE, invitation);
    }
    const url = linkTarget(data);
    if (!url) return;
    this.injector.get(AnalyticsTrail).sourceLink = { type: source, url };
    if (isDelayed) {
      void dbService.setData(STORAGE_KEYS.DEFERRED_DEEPLINK_URL, url);
      return;
    }
    this.url = url;
    setTimeout(() => {
      if (this.url) void routerService.goToUrl(this.url);
      this.url = undefined;
    }, NAVIGATION_DELAY_MS);
  }
}
