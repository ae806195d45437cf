import { Injectable } from '@angular/core';
import type { AnalyticsTraits } from './analytics.records';

/** The event pipeline's client. Events end here until the pipeline is connected. */
@Injectable({ providedIn: 'root' })
export class RudderService {
  init(): void {}

  initRudderData(): void {}

  getSessionId(): string {
    return '';
  }

  trackClick(_traits: AnalyticsTraits): void {}

  trackImpression(_traits: AnalyticsTraits): void {}

  trackExplicitImpression(_traits: AnalyticsTraits): void {}

  trackModalView(_traits: AnalyticsTraits): void {}

  trackModalClose(_traits: AnalyticsTraits): void {}

  trackApiEvent(_traits: AnalyticsTraits): void {}

  trackError(_traits: AnalyticsTraits): void {}

  trackScreenView(_traits: AnalyticsTraits): void {}

  trackMoEngageEvent(
    _name: string,
    _attributes: AnalyticsTraits,
    _integrations: Record<string, unknown>,
  ): void {}

  trackCustom(_name: string, _traits: AnalyticsTraits): void {}

  addToFiredImpressionSet(_key: string): void {}

  setModalName(_name?: string | null): void {}

  setUtmParams(_params: Record<string, unknown>): void {}

  clearUser(): void {}
}
