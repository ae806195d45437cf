/*
 * Records timings and custom events and passes them to an event queue that is loaded late.
 * `initialize` waits for the first screen, imports the telemetry code and starts it; the promise
 * of the queue is kept, and `add` chains on it. Events recorded while the queue is still loading
 * are therefore delivered afterwards, whereas those recorded before `initialize` are dropped.
 */
import { Injectable, inject } from '@angular/core';
import { PlatformService } from '../native/platform.service';
import { DeviceService } from '../session/device.service';
import { UserService } from '../session/user.service';
import { roundNumber } from '../text/rounding';
import { AnalyticsTrail } from './analytics-trail';
import { recordStart, takeDuration } from './performance-marks';
import type { EventQueue, StrellEvent } from './telemetry/event-queue';

/** Performance telemetry: how long things take the customer, and what fails meanwhile. */
@Injectable({ providedIn: 'root' })
export class StrellService {
  private readonly platformService = inject(PlatformService);
  private readonly deviceService = inject(DeviceService);
  private readonly userService = inject(UserService);
  private readonly trail = inject(AnalyticsTrail);

  private sessionId = '';
  /** Until the telemetry is asked for, nobody waits for what is recorded. */
  private queue?: Promise<EventQueue | undefined>;

  /** The first call counts. Nothing is loaded before `firstScreen`. */
  initialize(firstScreen: Promise<unknown> = Promise.resolve()): void {
    // The visit is described after the import, so a session id set in the meantime is still
    // included. If a step fails, the promise yields undefined: later events vanish quietly, and a
    // further call doesn't try again.
    this.queue ??= firstScreen
      .then(() => import('./telemetry/start-telemetry'))
      .then(({ startTelemetry }) => startTelemetry(this.describeVisit()))
      .catch(() => undefined);
  }

  recordStart(name: string): void {
    recordStart(name);
  }

  recordEnd(name: string, fields?: Record<string, unknown>, _queue = true): void {
    const duration = takeDuration(name);
    // A duration that is missing or 0 makes no event.
    if (!duration) return;
    this.add({
      eventType: 'strell_custom_timing',
      metric_name: name,
      value: roundNumber(duration, 4),
      ...fields,
    });
  }

  recordCustomEvent(eventType: string, fields?: Record<string, unknown>, _queue = true): void {
    this.add({ eventType, ...fields });
  }

  setSessionId(id: string): void {
    this.sessionId = id;
  }

  setActiveExperiments(text: string): void {
    this.trail.activeExperiments = text;
  }

  private add(event: StrellEvent): void {
    // The inner `?.` covers a telemetry that failed to start.
    void this.queue?.then((queue) => queue?.add(event));
  }

  private describeVisit(): Record<string, unknown> {
    return {
      appName: 'Quellfair',
      platform: this.platformService.getPlatform(),
      version: this.platformService.getAppVersion(),
      deviceId: this.deviceService.getDeviceUuid(),
      userId: this.userService.getUser().id ?? null,
      activeExperimentNames: this.trail.activeExperiments,
      sessionId: this.sessionId,
    };
  }
}
