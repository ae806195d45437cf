/*
 * Gives features one place to report clicks, impressions and custom events, and hands each to
 * `RudderService` unchanged. It keeps no state of its own.
 */
import { Injectable, inject } from '@angular/core';
import type { AnalyticsTraits } from './analytics.records';
import { RudderService } from './rudder.service';

@Injectable({ providedIn: 'root' })
export class AnalyticsService {
  private readonly rudderService = inject(RudderService);

  trackClick(traits: AnalyticsTraits): void {
    this.rudderService.trackClick(traits);
  }

  trackImpression(traits: AnalyticsTraits): void {
    this.rudderService.trackImpression(traits);
  }

  /**
   * Ends in the same call as `trackImpression`, so using both for one view reports it twice.
   */
  trackRudderstackImpression(traits: AnalyticsTraits): void {
    this.rudderService.trackImpression(traits);
  }

  trackCustom(name: string, traits: AnalyticsTraits = {}): void {
    this.rudderService.trackCustom(name, traits);
  }

  /** The first five entries become `attribute1` to `attribute5`. */
  getAttributeMap(attributes?: readonly string[] | null): AnalyticsTraits {
    // `['a', 'b']` gives `attribute1: 'a'` and `attribute2: 'b'`; null or undefined gives an empty
    // object.
    const first = (attributes ?? []).slice(0, 5);
    return Object.fromEntries(first.map((text, index) => [`attribute${index + 1}`, text]));
  }

  setModalName(name?: string | null): void {
    this.rudderService.setModalName(name);
  }
}
