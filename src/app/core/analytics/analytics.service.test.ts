/*
 * Checks which clicks `AnalyticsService` passes on under different remote switches, and which UTM
 * values it hands over, by spying on `RudderService`.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { environment } from '../../../environments/environment';
import { AnalyticsService } from './analytics.service';
import { RudderService } from './rudder.service';

let analytics: AnalyticsService;
let rudder: RudderService;
beforeEach(() => {
  analytics = TestBed.inject(AnalyticsService);
  // The same root instance that `AnalyticsService` holds, so a spy on it sees the calls made
  // there.
  rudder = TestBed.inject(RudderService);
});

const { version } = environment;

// A range that encloses the running version blocks the click, so `max_version: version - 1` lets
// it through. One row gives a bound as text, since both forms count.
test.each([
  [{}, true],
  [{ min_version: version, max_version: `${version}` }, false],
  [{ max_version: version }, false],
  [{ max_version: version - 1 }, true],
  [{ min_version: version }, false],
  [{ min_version: version + 1 }, true],
  [{ event_type: { click: false } }, false],
  [{ event_type: { impression: false } }, true],
])('with the switches %j a click is sent: %s', (rudderstack, isSent) => {
  const trackClick = vi.spyOn(rudder, 'trackClick');
  analytics.setAnalyticsConf({ rudderstack });
  analytics.trackClick({});
  expect(trackClick).toHaveBeenCalledTimes(isSent ? 1 : 0);
});

test('a link replaces the campaign of the one before', () => {
  const setUtmParams = vi.spyOn(rudder, 'setUtmParams');
  const link = { utm_source: 'mail', url: 'home', campaign: 'x' };
  analytics.setUtmParamsFromData(link);
  expect(setUtmParams).toHaveBeenLastCalledWith({ utm_source: 'mail' });
  expect(analytics.getPNInfo()).toBe(link);

  analytics.setUtmParamsFromData({});
  // An empty record says nothing about a campaign, so the count stays at 1.
  expect(setUtmParams).toHaveBeenCalledTimes(1);

  // Not empty, but without UTM values: this one does clear them.
  analytics.setUtmParamsFromData({ id: 4 });
  expect(setUtmParams).toHaveBeenLastCalledWith({});

  analytics.setUtmParamsFromQueryString('utm_term=fresh%20milk&page=2');
  expect(setUtmParams).toHaveBeenLastCalledWith({ utm_term: 'fresh milk' });
});
