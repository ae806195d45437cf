import { Injectable, type Signal, computed, inject, linkedSignal } from '@angular/core';
import { Router } from '@angular/router';
import { REFRESH_URL } from './refresh-page';

/** On its way a refresh passes over a blank page that nobody gets to see. */
const withoutRefresh = (url: () => string): Signal<string> =>
  linkedSignal<string, string>({
    source: url,
    computation: (next, before) => (next === REFRESH_URL ? (before?.value ?? '/') : next),
  }).asReadonly();

/** Where the customer is. Pages are told apart by `path`, but where a link may choose by its query. */
@Injectable({ providedIn: 'root' })
export class PageInFront {
  private readonly router = inject(Router);

  /** That of the page on its way, if there is one; it is back at the former one when that fails. */
  readonly url = withoutRefresh(() => {
    const next = this.router.currentNavigation();
    return next ? this.router.serializeUrl(next.finalUrl ?? next.extractedUrl) : this.router.url;
  });
  readonly path = computed(() => pathOf(this.url()));

  /** That of the page that has opened last. */
  readonly openedUrl = withoutRefresh(() => {
    this.router.currentNavigation();
    return this.router.url;
  });
}

export const pathOf = (url: string): string => url.split(/[?#]/)[0] ?? '';

/** What a customer has typed into a search says nothing about the page. */
export const withoutTyped = (url: string): string => url.replace(/([?&]searchTerm=)[^&#]*/, '$1');
