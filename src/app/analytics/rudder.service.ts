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

  trackCustom(_name: string, _traits: AnalyticsTraits): void {}

  addToFiredImpressionSet(_key: string): void {}

  setModalName(_name?: string | null): void {}
}
