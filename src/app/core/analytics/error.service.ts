import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';
import type { ApiErrorRecord } from '../api/api-error';
import type { Customer } from '../session/customer.records';
import type { ErrorFilter } from './analytics.records';

export type ShownError = Partial<ApiErrorRecord> & Pick<ApiErrorRecord, 'title' | 'subTitle'>;

/** Hands failures to the error display; crash reporting joins with its device SDK. */
@Injectable({ providedIn: 'root' })
export class ErrorService {
  private readonly errors = new Subject<ShownError>();
  readonly errorState$ = this.errors.asObservable();

  handleGenericError(error: ShownError): void {
    this.errors.next(error);
  }

  initialize(): Promise<void> {
    return Promise.resolve();
  }

  logSentryError(
    _error: unknown,
    _options: { message?: string; context?: Record<string, unknown> } = {},
    _sendAnalyticsEvent = true,
  ): void {}

  setUserInfo(_customer: Customer): void {}

  setSentryFlags(_enabled: boolean): void {}

  setFiltersConfig(_crashFilters?: ErrorFilter[], _analyticsFilters?: ErrorFilter[]): void {}
}
