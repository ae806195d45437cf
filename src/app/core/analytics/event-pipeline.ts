import { DOCUMENT, InjectionToken, inject } from '@angular/core';

type Traits = Record<string, unknown>;

/** The pipeline's SDK or, until it has arrived, the queue that keeps its calls. */
export interface EventPipeline {
  loadJS?(): void;
  track(name: string, traits: Traits, options: Traits): unknown;
  identify(userId: string, traits: Traits, options: Traits): unknown;
  reset(): unknown;
}

export const EVENT_PIPELINE = new InjectionToken<() => EventPipeline | undefined>(
  'event pipeline',
  {
    providedIn: 'root',
    factory: () => {
      const page = inject(DOCUMENT).defaultView as { rudderanalytics?: EventPipeline } | null;
      return () => page?.rudderanalytics;
    },
  },
);
