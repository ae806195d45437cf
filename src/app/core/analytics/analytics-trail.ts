import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';
import type { AnalyticsTraits } from './analytics.records';

/**
 * What the services of this room tell each other. It needs none of them, so that an error can be
 * reported from anywhere.
 */
@Injectable({ providedIn: 'root' })
export class AnalyticsTrail {
  sessionId = '';
  currentScreen: string | null = '-';
  previousScreen: string | null = '-';
  activeExperiments = '';
  /** The link that led into the app. */
  sourceLink?: { type: string; url: string };
  /** JSON texts of the last events, oldest first. */
  readonly recentEvents: string[] = [];
  readonly errorTraits$ = new Subject<AnalyticsTraits>();
}
