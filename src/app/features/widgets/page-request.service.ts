import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { type Observable, catchError, throwError } from 'rxjs';
import { ErrorService } from '../../core/analytics/error.service';
import { createApiErrorRecord } from '../../core/api/api-error';
import { ApiStatusError, type GetOptions } from '../../core/api/api-request';
import { ApiService } from '../../core/api/api.service';

/**
 * Fetches what a page is made of. Only there is the customer told of a failure: whoever has gone
 * on to another page would lose that one to the news.
 */
@Injectable({ providedIn: 'root' })
export class PageRequestService {
  private readonly apiService = inject(ApiService);
  private readonly errorService = inject(ErrorService);
  private readonly router = inject(Router);

  get<T>(options: GetOptions, page = this.pageInFront()): Observable<T> {
    return this.apiService.get<T>({ ...options, useCustomErrorHandler: true }).pipe(
      catchError((failure: unknown) => {
        // A refusal is the page's own to tell; without a token the session has ended.
        if (!failure || failure instanceof ApiStatusError) return throwError(() => failure);
        const { status, url } = failure instanceof HttpErrorResponse ? failure : {};
        const record = createApiErrorRecord(status, url ?? '', options.path);
        if (this.pageInFront() === page) this.errorService.handleGenericError(record);
        return throwError(() => record);
      }),
    );
  }

  /** Its path; what a query chooses is still the same page. */
  pageInFront(): string {
    return this.router.url.split(/[?#]/)[0] ?? '';
  }
}
