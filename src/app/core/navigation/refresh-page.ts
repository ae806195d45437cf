import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import type { Route } from '@angular/router';

export const REFRESH_URL = '/**';

/**
 * Stands in for a page between its end and its new beginning. The outlet would otherwise keep
 * the old instance of a page that is opened again.
 */
@Component({ selector: 'refresh-page', template: '' })
export class RefreshPage {}

/** Typed by hand the URL is as unknown as any other. */
export const REFRESH_ROUTE: Route = {
  matcher: (segments) =>
    segments.length === 1 && `/${segments[0]?.path}` === REFRESH_URL
      ? { consumed: segments }
      : null,
  canMatch: [() => inject(Router).currentNavigation()?.extras.skipLocationChange === true],
  component: RefreshPage,
};
