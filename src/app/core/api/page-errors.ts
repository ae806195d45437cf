import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { filter, switchMap, timer } from 'rxjs';
import { PageInFront } from '../navigation/page-in-front';
import { ErrorService } from '../analytics/error.service';
import { isRecord } from '../text/records';
import { type ApiErrorRecord, createApiErrorRecord } from './api-error';
import type { ApiPathKey } from './api-paths';

/** A page that comes to the front may ask anew before that. */
const RETURN_MS = 500;

/**
 * What a page couldn't read concerns only that page: it would cover the one that the customer has
 * gone on to. Told on return, unless the page asks again.
 */
@Injectable({ providedIn: 'root' })
export class PageErrors {
  private readonly errorService = inject(ErrorService);
  private readonly router = inject(Router);
  private readonly page = inject(PageInFront);

  /** Of the pages that have been left, by page and endpoint. */
  private readonly held = new Map<string, ApiErrorRecord>();
  /** The page for which an endpoint has answered last. */
  private readonly answered = new Map<string, string>();

  constructor() {
    this.router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd),
        switchMap(() => timer(RETURN_MS)),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.tellHeld(this.pageInFront()));
  }

  /** The page that asks, whose earlier failure is over with it; empty before the first one. */
  ask(endpoint: string): string {
    const page = this.pageInFront();
    this.held.delete(`${page} ${endpoint}`);
    return page;
  }

  /** Whoever refuses the answer does so right after it. */
  answer(endpoint: string, page: string): void {
    this.answered.set(endpoint, page);
  }

  tell(error: ApiErrorRecord, page: string): void {
    if (!page || page === this.pageInFront()) this.errorService.handleGenericError(error);
    else this.held.set(`${page} ${error.path}`, error);
  }

  /**
   * For a page that waits for its first answer: the server said no, or what it said can't be used.
   * Failed requests were reported on their way.
   */
  tellRefusal(endpoint: ApiPathKey, error: unknown): void {
    if (!(error instanceof Error) || error instanceof HttpErrorResponse) return;
    const statusCode = isRecord(error) ? error['statusCode'] : undefined;
    const status = typeof statusCode === 'number' ? statusCode : undefined;
    this.tell(createApiErrorRecord(status, '', endpoint), this.answered.get(endpoint) ?? '');
  }

  /** One of them speaks for all: the page is asked for as a whole. */
  private tellHeld(page: string): void {
    const errors = [...this.held].filter(([key]) => key.startsWith(`${page} `));
    for (const [key] of errors) this.held.delete(key);
    const [first] = errors;
    if (first) this.errorService.handleGenericError(first[1]);
  }

  /** Its path, or that of the one on its way: what a query chooses is still the same page. */
  private pageInFront(): string {
    // Whoever sends a request in an effect doesn't ask again at each change of page.
    return this.router.navigated ? untracked(this.page.path) : '';
  }
}
