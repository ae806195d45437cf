/*
 * Takes in failures and passes them on along two ways. `handleGenericError` feeds the stream
 * `errorState$` for display, while `logSentryError` sends to the crash reporter and, through
 * `AnalyticsTrail`, to analytics, each behind its own filters. Reports hang on the promise
 * `reporter`, which `initialize` has to settle; until it is called they wait, and nothing is
 * captured.
 */
import { Injectable, inject } from '@angular/core';
import { Subject } from 'rxjs';
import { environment } from '../../../environments/environment';
import type { ApiErrorRecord } from '../api/api-error';
import { PlatformService } from '../native/platform.service';
import type { Customer } from '../session/customer.records';
import { DeviceService } from '../session/device.service';
import { isEmpty } from '../text/records';
import { AnalyticsTrail } from './analytics-trail';
import { type ErrorFilter, ErrorType } from './analytics.records';
import { CRASH_REPORTER, type CrashReport, type CrashReporter } from './crash-reporter';
import { isErrorAllowed } from './error-filter';
import { IS_LIVE_PHONE } from './live-phone';

/**
 * A title and subtitle are required; the other fields of an API error may be missing.
 */
export type ShownError = Partial<ApiErrorRecord> & Pick<ApiErrorRecord, 'title' | 'subTitle'>;

/** Hands failures to the error display, and those of customers' phones to the crash reports. */
@Injectable({ providedIn: 'root' })
export class ErrorService {
  private readonly platformService = inject(PlatformService);
  private readonly deviceService = inject(DeviceService);
  private readonly trail = inject(AnalyticsTrail);
  private readonly isLivePhone = inject(IS_LIVE_PHONE);
  private readonly loadReporter = inject(CRASH_REPORTER);

  /**
   * A plain Subject keeps no past values: an error sent before anyone subscribes to `errorState$`
   * isn't shown later.
   */
  private readonly errors = new Subject<ShownError>();
  readonly errorState$ = this.errors.asObservable();

  private userData?: Customer;
  private sentryFilters?: ErrorFilter[];
  private segmentFilters?: ErrorFilter[];
  /**
   * The promise below hands out its `resolve` function here. Its executor runs at once during
   * construction, so the field is set before any method can use it, which the `!` tells the
   * compiler.
   */
  private setReporter!: (reporter?: CrashReporter) => void;
  /** What fails before the reporter has been loaded waits for it. */
  private readonly reporter = new Promise<CrashReporter | undefined>(
    (resolve) => (this.setReporter = resolve),
  );

  handleGenericError(error: ShownError): void {
    this.errors.next(error);
  }

  async initialize(): Promise<void> {
    const { dsn } = environment.sentry;
    // Settling with undefined releases the waiting callbacks, whose `reporter?.` then does
    // nothing.
    if (!this.isLivePhone || !dsn) return this.setReporter();
    try {
      const reporter = await this.loadReporter();
      const platform = this.platformService.isAndroid() ? 'android' : 'ios';
      const dist = environment.production ? 'production' : 'staging';
      const release = `quellfair-${dist}-${environment.version}-${platform}`;
      reporter.init({ dsn, release, dist, ignoreErrors: ignoredErrors() });
      // Only after `init`, since the waiting reports are captured as soon as the promise settles.
      this.setReporter(reporter);
    } catch (error) {
      console.error(error);
      // A reporter that fails to load or start counts as none, so `initialize` doesn't reject.
      this.setReporter();
    }
  }

  logSentryError(
    error: unknown,
    options: { message?: string; context?: Record<string, unknown> } = {},
    alsoToAnalytics = true,
  ): void {
    if (!error || !this.isLivePhone) return;
    // Anything can be thrown. A text, for example, has neither field, so both become empty, and an
    // empty message matches no filter.
    const { name = '', message = '' } = error as { name?: string; message?: string };
    if (isErrorAllowed(message, this.sentryFilters)) {
      // Built now and not in the callback: by the time the reporter is loaded, the screen and the
      // recent events may have changed.
      const report = this.describe(options);
      void this.reporter.then((reporter) => reporter?.capture(error, report));
    }
    // A second, independent draw with its own list, so an error may reach analytics but not the
    // crash reports, or the other way round.
    if (alsoToAnalytics && isErrorAllowed(message, this.segmentFilters)) {
      this.trail.errorTraits$.next({
        type: ErrorType.CLIENT,
        name,
        description: message,
        message: options.message,
      });
    }
  }

  /** Later reports tell which screens were visited. */
  addTrailEntry(data: Record<string, unknown>): void {
    // Callbacks of one promise run in the order they were added, so entries and reports keep their
    // sequence even while waiting.
    void this.reporter.then((reporter) => reporter?.addTrailEntry(data));
  }

  setUserInfo(customer: Customer): void {
    this.userData = customer;
  }

  /** Kept as the server sends it; nothing depends on it yet. */
  setSentryFlags(_enabled: boolean): void {}

  /**
   * Replaces both lists; one left undefined lets every error through on its way.
   */
  setFiltersConfig(crashFilters?: ErrorFilter[], analyticsFilters?: ErrorFilter[]): void {
    this.sentryFilters = crashFilters;
    this.segmentFilters = analyticsFilters;
  }

  private describe({ message, context }: Parameters<ErrorService['logSentryError']>[1] = {}) {
    const { currentScreen, previousScreen, sessionId, recentEvents, activeExperiments } =
      this.trail;
    const id = this.userData?.id;
    // Without a customer id the device data is left out too, as it is part of `user`. In `extras`
    // the context is spread first, so the fixed keys win over equal names in it, and the events
    // are copied because the trail's array goes on changing.
    return {
      user: id ? { id: String(id), ...this.deviceService.getDeviceData() } : undefined,
      extras: {
        ...(!isEmpty(context) && context),
        ...(message && { vexa_err_msg: message }),
        vexa_events: [...recentEvents],
        active_experiments_name: activeExperiments,
      },
      // The reports are searched by this spelling.
      tags: {
        currentScreen: currentScreen ?? '',
        referralSreen: previousScreen ?? '',
        sessionId,
      },
    } satisfies CrashReport;
  }
}

/** Noise: what the customer never notices and nobody can mend. */
function ignoredErrors(): string[] {
  // The two network messages contain the host, so they can be listed only when one is configured.
  const { eventsHost } = environment.appsFlyer;
  return [
    'Non-Error promise rejection captured',
    'AbortError: The play() request was interrupted by a call to pause().',
    ...(eventsHost
      ? [
          `Unable to resolve host "${eventsHost}": No address associated with hostname`,
          `Failed to connect to ${eventsHost}/0.0.0.0:443`,
        ]
      : []),
  ];
}
