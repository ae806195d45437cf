/*
 * Stands between the code that reports events and `RudderService`, and drops what the remote
 * configuration has switched off. The gated methods ask `isSent` first, which looks at the blocked
 * version range and then at the switch for the event's type; custom and MoEngage events go through
 * without that question. The configuration starts empty, so until `setAnalyticsConf` is called
 * everything is sent. The service also picks the UTM values out of links and keeps the last data
 * that carried a `url`.
 */
import { Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { environment } from '../../../environments/environment';
import { isEmpty } from '../text/records';
import { AnalyticsTrail } from './analytics-trail';
import type { AnalyticsConfig, AnalyticsTraits } from './analytics.records';
import { EVENT_TYPES } from './event-types';
import { RudderService } from './rudder.service';
import { UTM_PARAM_KEYS } from './utm-param-keys';

/**
 * The names must be keys of `EVENT_TYPES`, which translates them into the keys used by the remote
 * switches.
 */
type GatedEvent =
  | 'CLICK_EVENT'
  | 'IMPRESSION_EVENT'
  | 'SCREEN_VIEW_EVENT'
  | 'MODAL_VIEW_EVENT'
  | 'MODAL_CLOSE_EVENT'
  | 'API_EVENT'
  | 'ERROR_EVENT';

/**
 * Used for MoEngage events as long as the configuration names no integrations of its own.
 */
const ENGAGEMENT_ONLY = { All: false, MoEngage: true };

/** Take this to report an event, not `RudderService`: here the remote configuration decides what is sent. */
@Injectable({ providedIn: 'root' })
export class AnalyticsService {
  private readonly rudderService = inject(RudderService);

  private analyticsConfig: AnalyticsConfig = {};
  private pnData?: Record<string, unknown>;

  constructor() {
    // Errors arrive over the trail, so their sender needn't inject this service.
    // `takeUntilDestroyed` without an argument needs an injection context, which the constructor
    // provides.
    inject(AnalyticsTrail)
      .errorTraits$.pipe(takeUntilDestroyed())
      .subscribe((traits) => this.trackError(traits));
  }

  trackClick(traits: AnalyticsTraits): void {
    if (this.isSent('CLICK_EVENT')) this.rudderService.trackClick(traits);
  }

  trackImpression(traits: AnalyticsTraits): void {
    if (this.isSent('IMPRESSION_EVENT')) this.rudderService.trackImpression(traits);
  }

  trackRudderstackImpression(traits: AnalyticsTraits): void {
    this.trackImpression(traits);
  }

  trackExplicitImpression(traits: AnalyticsTraits): void {
    // Shares its switch with the ordinary impressions; only the method called differs.
    if (this.isSent('IMPRESSION_EVENT')) this.rudderService.trackExplicitImpression(traits);
  }

  trackModalView(traits: AnalyticsTraits): void {
    if (this.isSent('MODAL_VIEW_EVENT')) this.rudderService.trackModalView(traits);
  }

  trackModalClose(traits: AnalyticsTraits): void {
    if (this.isSent('MODAL_CLOSE_EVENT')) this.rudderService.trackModalClose(traits);
  }

  trackApiEvent(traits: AnalyticsTraits): void {
    if (this.isSent('API_EVENT')) this.rudderService.trackApiEvent(traits);
  }

  trackRudderstackApiEvent(traits: AnalyticsTraits): void {
    this.trackApiEvent(traits);
  }

  trackError(traits: AnalyticsTraits): void {
    if (this.isSent('ERROR_EVENT')) this.rudderService.trackError(traits);
  }

  trackRudderstackScreenView(traits: AnalyticsTraits): void {
    if (this.isSent('SCREEN_VIEW_EVENT')) this.rudderService.trackScreenView(traits);
  }

  trackCustom(name: string, traits: AnalyticsTraits = {}): void {
    this.rudderService.trackCustom(name, traits);
  }

  trackMoEngageEvent(name: string, attributes: AnalyticsTraits = {}): void {
    // A configured `integration_conf` replaces the fallback as a whole; the two aren't merged.
    const integrations = this.analyticsConfig.rudderstack?.integration_conf ?? ENGAGEMENT_ONLY;
    this.rudderService.trackMoEngageEvent(name, attributes, integrations);
  }

  setModalName(name?: string | null): void {
    this.rudderService.setModalName(name);
  }

  clearUser(): void {
    this.rudderService.clearUser();
  }

  /** The first five entries become `attribute1` to `attribute5`. */
  getAttributeMap(attributes?: readonly string[] | null): AnalyticsTraits {
    // Null or undefined gives an empty map. `['a', 'b']` gives `attribute1: 'a'` and `attribute2:
    // 'b'`, and a sixth entry is dropped.
    const first = (attributes ?? []).slice(0, 5);
    return Object.fromEntries(first.map((text, index) => [`attribute${index + 1}`, text]));
  }

  /** Each link or push starts a new attribution, so one without UTM values clears the last. */
  setUtmParamsFromData(data?: Record<string, unknown> | null): void {
    if (!data || isEmpty(data)) return;
    // Only data with a `url` is kept, so a later record without one leaves the earlier `pnData` in
    // place.
    if (data['url']) this.setPNInfo(data);
    this.setUtmParams((key) => data[key]);
  }

  setUtmParamsFromQueryString(query?: string | null): void {
    if (!query) return;
    // Decodes the values as well: `utm_term=fresh%20milk` is read as `fresh milk`.
    const params = new URLSearchParams(query);
    this.setUtmParams((key) => params.get(key));
  }

  setPNInfo(data?: Record<string, unknown>): void {
    this.pnData = data;
  }

  getPNInfo(): Record<string, unknown> | undefined {
    return this.pnData;
  }

  setAnalyticsConf(config: AnalyticsConfig = {}): void {
    // Replaces the whole configuration. A call without an argument therefore lifts all switches
    // that were set before.
    this.analyticsConfig = config;
  }

  private setUtmParams(read: (key: string) => unknown): void {
    // Only the known keys are read, so other fields of a link, such as `campaign`, never reach
    // `RudderService`. Missing and empty values are filtered out, and the result may be an empty
    // record, which is still passed on.
    const found = UTM_PARAM_KEYS.map((key) => [key, read(key)] as const);
    this.rudderService.setUtmParams(Object.fromEntries(found.filter(([, value]) => !!value)));
  }

  private isSent(event: GatedEvent): boolean {
    // The bounds may come as numbers or texts, hence `Number`. A missing one becomes 0, which
    // stands for an open end.
    const { event_type: types, min_version, max_version } = this.analyticsConfig.rudderstack ?? {};
    return (
      !isBuildBlocked(Number(min_version ?? 0), Number(max_version ?? 0)) &&
      (types?.[EVENT_TYPES[event]] ?? true)
    );
  }
}

/** The two versions enclose the builds that send nothing; either end may be open. */
function isBuildBlocked(min: number, max: number): boolean {
  const { version } = environment;
  // With version 7, a minimum of 5 alone blocks (7 >= 5, no upper end), and a maximum of 6 alone
  // doesn't (7 > 6). Both at 0 means that no range is set; without the first test that case would
  // block every build.
  return (min !== 0 || max !== 0) && version >= min && (max === 0 || version <= max);
}
