/*
 * Turns router events, the app's resume and pause, and hardware back presses into streams and
 * handlers for the rest of the app. Navigation, resume and pause are silent until
 * initializeGlobalEvents has run, and a second call would double each emission; back button
 * handlers don't depend on it. The start of a navigation begins its timings and emits the
 * requested url. Its end emits the deepest route, the final url and then a signal for each page
 * kind that fits. The streams are plain Subjects, so a late subscriber misses what went before.
 */
import { DOCUMENT, DestroyRef, Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, NavigationStart, Router } from '@angular/router';
import type { ActivatedRouteSnapshot } from '@angular/router';
import { Platform } from '@ionic/angular';
import { Subject, fromEvent } from 'rxjs';
import type { Subscription } from 'rxjs';
import { PERF_EVENT_NAMES } from '../analytics/perf-event-names';
import { StrellService } from '../analytics/strell.service';
import { BACK_BUTTON_PRIORITY } from '../constants/back-button';
import { PageKind } from '../constants/navigation-kinds';
import { timedUrl } from './page-url';
import { REFRESH_URL } from './refresh-page';

export { PageKind };

/** Navigation, resume, pause and the hardware back button as streams and handlers. */
@Injectable({ providedIn: 'root' })
export class GlobalEventsService {
  private readonly document = inject(DOCUMENT);
  private readonly destroyRef = inject(DestroyRef);
  private readonly router = inject(Router);
  private readonly platform = inject(Platform);
  private readonly strellService = inject(StrellService);

  readonly routeUrl$ = new Subject<string>();
  readonly snapshotOnNavigationEnd$ = new Subject<ActivatedRouteSnapshot>();
  readonly routeUrlAfterRedirect$ = new Subject<string>();

  readonly isAddressFormPage$ = new Subject<void>();
  readonly isChooseAddressFormPage$ = new Subject<void>();
  readonly isSearchPage$ = new Subject<void>();
  readonly isMapEditPage$ = new Subject<void>();
  readonly isMapPageUr$ = new Subject<void>();
  readonly isSocietySearchPage$ = new Subject<void>();
  readonly isSupportPage$ = new Subject<void>();
  readonly isCloseAccountFormPage$ = new Subject<void>();

  readonly resumeEventData$ = new Subject<Event>();
  readonly pauseEventData$ = new Subject<void>();
  /** Fed by the navigation loader. */
  readonly isNavigationLoaderActive$ = new Subject<boolean>();

  /**
   * Signals go out in this order. The list must stay below the subjects, since fields are
   * initialised from top to bottom and it would otherwise hold undefined.
   */
  private readonly pageKinds: readonly (readonly [PageKind, Subject<void>])[] = [
    [PageKind.ADDRESS_FORM, this.isAddressFormPage$],
    [PageKind.CHOOSE_ADDRESS_FORM, this.isChooseAddressFormPage$],
    [PageKind.SEARCH, this.isSearchPage$],
    [PageKind.EDIT_MAP, this.isMapEditPage$],
    [PageKind.MAP, this.isMapPageUr$],
    [PageKind.SOCIETY_SEARCH, this.isSocietySearchPage$],
    [PageKind.SUPPORT, this.isSupportPage$],
    [PageKind.CLOSE_ACCOUNT, this.isCloseAccountFormPage$],
  ];

  /**
   * Several registrations can share a key, the oldest first, as when stacked pages each have a
   * header.
   */
  private readonly backButtonEvents = new Map<string, Subscription[]>();

  initializeGlobalEvents(): void {
    // The DestroyRef is passed in because takeUntilDestroyed can only find it by itself in an
    // injection context.
    const ended = takeUntilDestroyed<unknown>(this.destroyRef);
    this.router.events.pipe(ended).subscribe((event) => {
      if (event instanceof NavigationStart) this.reportStart(event.url);
      if (event instanceof NavigationEnd) this.reportEnd(event.url, event.urlAfterRedirects);
    });
    fromEvent(this.document, 'resume')
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((event) => this.resumeEventData$.next(event));
    this.platform.pause.pipe(ended).subscribe(() => this.pauseEventData$.next());
  }

  /**
   * Of all handlers the dispatcher calls the one with the highest priority, the latest first.
   * With a host, the handler stands back while the host's page is behind another one.
   */
  addBackButtonEvent(
    key: string,
    handler: () => void,
    priority: number = BACK_BUTTON_PRIORITY.PRIORITY_2000,
    host?: Element,
  ): Subscription {
    const registration = this.platform.backButton
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((press) => {
        // Asked anew at each press, so a handler takes part again as soon as its page is back in
        // front. Without a host it takes part in each press.
        if (!host?.closest('.ion-page-hidden')) press.register(priority, () => handler());
      });
    // With an empty key nothing is stored, and only the returned subscription can end the handler.
    if (key) {
      this.backButtonEvents.set(key, [...(this.backButtonEvents.get(key) ?? []), registration]);
    }
    // Better ended through removeBackButtonEvent: a bare unsubscribe leaves it in the map, where a
    // later removal by key alone could pick it instead of a live one.
    return registration;
  }

  /** Ends the given registration, or the latest one under the key. */
  removeBackButtonEvent(key: string, registration?: Subscription): void {
    const registrations = this.backButtonEvents.get(key) ?? [];
    // With two registrations under a key and none given, the second is ended and the first stays.
    // A given one is ended even if the key doesn't hold it.
    const ended = registration ?? registrations.at(-1);
    ended?.unsubscribe();
    const open = registrations.filter((one) => one !== ended);
    if (open.length) this.backButtonEvents.set(key, open);
    else this.backButtonEvents.delete(key);
  }

  /**
   * Kinds may overlap, as most tests look for a part of the url, query included.
   */
  checkPageUrl(url: string, kind: PageKind): boolean {
    if (!url) return false;
    switch (kind) {
      case PageKind.ADDRESS_FORM:
        // Also true for '/close-account/form', which therefore fits two kinds.
        return url.includes('form');
      case PageKind.CHOOSE_ADDRESS_FORM:
        return url.includes('address-type');
      case PageKind.SEARCH:
        return url.includes('search/address');
      case PageKind.EDIT_MAP:
        return url.includes('map/edit');
      case PageKind.MAP:
        // Leaves out the edit page, so that a url is never both MAP and EDIT_MAP.
        return url.includes('map') && !url.includes('map/edit');
      case PageKind.SOCIETY_SEARCH:
        return url.includes('search/society');
      case PageKind.SUPPORT:
        // Compares the whole path: '/support?a=1' fits, '/support/faq/1' doesn't.
        return url.split('?')[0] === '/support';
      case PageKind.CLOSE_ACCOUNT:
        return url.includes('/close-account/form');
    }
  }

  private reportStart(url: string): void {
    // The blank page of a refresh isn't timed, but its url is still emitted below.
    if (url !== REFRESH_URL) {
      const name = timedUrl(url);
      this.strellService.recordStart(`${PERF_EVENT_NAMES.ROUTE_TRANSITION_TIME}_${name}`);
      this.strellService.recordStart(`${PERF_EVENT_NAMES.PAGE_LOAD_TIME}_${name}`);
    }
    this.routeUrl$.next(url);
  }

  private reportEnd(url: string, urlAfterRedirects: string): void {
    // On its way a refresh passes over a blank page that nobody gets to see.
    if (urlAfterRedirects === REFRESH_URL) return;
    // At NavigationEnd the router's state already describes the new page.
    this.snapshotOnNavigationEnd$.next(deepestRoute(this.router.routerState.snapshot.root));
    this.routeUrlAfterRedirect$.next(urlAfterRedirects);
    for (const [kind, page$] of this.pageKinds) {
      // Checks the url as requested, before redirects, unlike the stream above. More than one kind
      // can fire.
      if (this.checkPageUrl(url, kind)) page$.next();
    }
  }
}

/**
 * Follows the first child at each level down to the last, and gives the root itself when it has no
 * child.
 */
function deepestRoute(route: ActivatedRouteSnapshot): ActivatedRouteSnapshot {
  return route.firstChild ? deepestRoute(route.firstChild) : route;
}
