import { inject } from '@angular/core';
import { Router } from '@angular/router';

/** What came along with the navigation that opens a page; to be read while the page is built. */
export function openingState<T extends object>(): Partial<T> {
  return (inject(Router).currentNavigation()?.extras.state ?? {}) as Partial<T>;
}
