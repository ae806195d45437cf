import { Injectable } from '@angular/core';
import { recordStart, takeDuration } from './performance-marks';

/** Performance telemetry. Timings are kept; the sender joins with the collector. */
@Injectable({ providedIn: 'root' })
export class StrellService {
  initialize(): void {}

  recordStart(name: string): void {
    recordStart(name);
  }

  recordEnd(name: string, _fields?: Record<string, unknown>, _queue = true): void {
    takeDuration(name);
  }

  recordCustomEvent(_eventType: string, _fields: Record<string, unknown>, _queue = true): void {}

  setSessionId(_id: string): void {}

  setActiveExperiments(_text: string): void {}
}
