/*
 * Describes what a crash reporter must do and provides a loader for it by injection, so that tests
 * can put in their own.
 */
import { InjectionToken } from '@angular/core';

export interface CrashReport {
  user?: Record<string, unknown>;
  extras: Record<string, unknown>;
  tags: Record<string, string>;
}

export interface CrashReporter {
  init(options: { dsn: string; release: string; dist: string; ignoreErrors: string[] }): void;
  capture(error: unknown, report: CrashReport): void;
  addTrailEntry(data: Record<string, unknown>): void;
}

export const CRASH_REPORTER = new InjectionToken<() => Promise<CrashReporter>>('crash reporter', {
  providedIn: 'root',
  // The import runs when the loader is called, not when the token is injected.
  factory: () => async () => (await import('./sentry-reporter')).sentryReporter,
});
