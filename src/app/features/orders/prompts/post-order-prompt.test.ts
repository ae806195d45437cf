/*
 * Checks which prompt, if any, follows a landing on the orders page. The component, the nudge
 * service and the review service are real; storage, routing, settings and platform are stubs. Each
 * row of the table changes one condition of a landing that would otherwise ask for a review, and
 * land() reports what came of it as a word.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { NudgeService } from '../../../core/analytics/nudge.service';
import { SettingsService } from '../../../core/config/settings.service';
import { PlatformService } from '../../../core/native/platform.service';
import { RouterService } from '../../../core/navigation/router.service';
import { DbService } from '../../../core/storage/db.service';
import { OrderClosingService } from '../../checkout/order-closing.service';
import { PostOrderPrompt } from './post-order-prompt';

/** Written after each try, also after one without a store, as here. */
const LAST_REVIEW = 'androidAppRatingDialog';
const stored = new Map<string, unknown>();
/**
 * Same text form as the service stores, so that it can be parsed back in the same way.
 */
const daysAgo = (days: number) => String(new Date(Date.now() - days * 86_400_000));

beforeEach(() => {
  vi.useFakeTimers();
  stored.clear();
});
afterEach(() => vi.useRealTimers());

/**
 * What a row leaves out takes the default in land(), and those defaults together lead to a review.
 */
interface Landing {
  isNewOrder?: boolean;
  query?: Record<string, string>;
  isDevice?: boolean;
  isReviewOn?: boolean;
  nudgeData?: object;
  lastReview?: string;
}

async function land({
  isNewOrder = true,
  query = { fromOrderSuccess: 'true' },
  isDevice = true,
  isReviewOn = true,
  nudgeData,
  lastReview,
}: Landing): Promise<string> {
  if (lastReview) stored.set(LAST_REVIEW, lastReview);
  // Has to come before the first inject, since the testing module can't be configured once it has
  // been instantiated.
  TestBed.configureTestingModule({
    providers: [
      { provide: RouterService, useValue: { getQueryParams: () => query } },
      { provide: OrderClosingService, useValue: { takeNewOrder: () => isNewOrder } },
      { provide: PlatformService, useValue: { isDeviceBuild: () => isDevice } },
      { provide: SettingsService, useValue: { getSettingsValue: () => isReviewOn } },
      {
        provide: DbService,
        useValue: {
          getData: async (key: string) => stored.get(key) ?? null,
          setData: async (key: string, value: unknown) => stored.set(key, value),
          getLocalData: () => undefined,
          setLocalData: () => undefined,
        },
      },
    ],
  });
  if (nudgeData) {
    // Set before the component exists, so that the nudge is there when the prompt looks for it.
    TestBed.inject(NudgeService).setAllNudgeData([{ nudgeType: 'shareReferral', nudgeData }]);
  }
  const fixture = TestBed.createComponent(PostOrderPrompt);
  fixture.detectChanges();
  // Just past the wait of 1000 ms; the async variant also lets the promises behind the timer
  // settle.
  await vi.advanceTimersByTimeAsync(1100);
  fixture.detectChanges();
  // Searched in the whole document, so it doesn't matter where the modal puts its content.
  if (document.querySelector('referrer-bottom-sheet')) return 'referral';
  // A try overwrites the stored date, so an unchanged value means that nobody was asked. With no
  // earlier review both sides are undefined, which counts as unchanged too.
  return stored.get(LAST_REVIEW) === lastReview ? 'nothing' : 'review';
}

test.each<[string, Landing, string]>([
  ['asks for a review', {}, 'review'],
  ['asks for none when it was no order that led here', { query: {} }, 'nothing'],
  [
    'asks for none when the app restarts there, or is opened again',
    { isNewOrder: false },
    'nothing',
  ],
  ['asks for none in a browser', { isDevice: false }, 'nothing'],
  ['asks for none while that is switched off', { isReviewOn: false }, 'nothing'],
  ['asks for none 10 days after the last one', { lastReview: daysAgo(10) }, 'nothing'],
  ['asks again after 31 days', { lastReview: daysAgo(31) }, 'review'],
  ['rather invites friends', { nudgeData: { heading: 'Share' } }, 'referral'],
])('after an order it %s', async (_case, landing, expected) => {
  expect(await land(landing)).toBe(expected);
});
