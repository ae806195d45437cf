import { Injectable, inject, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { filter, switchMap, timer } from 'rxjs';
import { PageInFront } from '../navigation/page-in-front';
import { ErrorService } from '../analytics/error.service';
import type { ApiErrorRecord } from './api-error';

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

  constructor() {
    this.router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd),
        switchMap(() => timer(RETURN_MS)),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.tellHeld(this.pageInFront()));
  }

  /** The page that asks; empty before the first one. */
  ask(endpoint: string): string {
    const page = this.pageInFront();
    this.held.delete(`${page} ${endpoint}`);
    return page;
  }

  tell(error: ApiErrorRecord, page: string): void {
    if (!page || page === this.pageInFront()) this.errorService.handleGenericError(error);
    else this.held.set(`${page} ${error.path}`, error);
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
