/*
 * Runs GlobalEventsService with Angular's real router on three test routes, and with back presses
 * imitated by DOM events. Navigations are checked by what the streams emit, and presses by which
 * handler ends up being called. The setup starts the service before any navigation, since its
 * streams don't replay.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { beforeEach, expect, test, vi } from 'vitest';
import { StrellService } from '../analytics/strell.service';
import { GlobalEventsService } from './global-events.service';

@Component({ selector: 'any-page', template: '' })
class AnyPage {}

let service: GlobalEventsService;
let router: Router;

beforeEach(() => {
  TestBed.configureTestingModule({
    providers: [
      provideRouter([
        { path: '', pathMatch: 'full', redirectTo: 'home' },
        { path: 'closed', canActivate: [() => false], component: AnyPage },
        { path: '**', component: AnyPage },
      ]),
    ],
  });
  service = TestBed.inject(GlobalEventsService);
  router = TestBed.inject(Router);
  service.initializeGlobalEvents();
});

test('times a navigation and tells where it began and ended', async () => {
  const recordStart = vi.spyOn(TestBed.inject(StrellService), 'recordStart');
  const urls: string[] = [];
  service.routeUrl$.subscribe((url) => urls.push(`start ${url}`));
  service.routeUrlAfterRedirect$.subscribe((url) => urls.push(`end ${url}`));
  await router.navigateByUrl('/');
  await router.navigateByUrl('/closed');
  // The navigation asks for '/', and the timers start before the redirect, so '/home' is already
  // in the name at that point. The slice keeps the two timers of the first navigation.
  expect(recordStart.mock.calls.flat().slice(0, 2)).toEqual([
    'route_transition_time_/home',
    'page_load_time_/home',
  ]);
  // A guard that says no cancels the navigation, so '/closed' has a start and no end.
  expect(urls).toEqual(['start /', 'end /home', 'start /closed']);
});

test.each([
  ['/address/instructions-form', ['isAddressFormPage$']],
  ['/address/map_collect_latlng', ['isMapPageUr$']],
  ['/address/map/edit', ['isMapEditPage$']],
  ['/support?a=1', ['isSupportPage$']],
  ['/support/faq/1', []],
  ['/close-account/form', ['isAddressFormPage$', 'isCloseAccountFormPage$']],
])('%s announces %s', async (url, announced) => {
  const names = [
    'isCloseAccountFormPage$',
    'isSupportPage$',
    'isMapPageUr$',
    'isMapEditPage$',
    'isAddressFormPage$',
  ] as const;
  const heard: string[] = [];
  for (const name of names) service[name].subscribe(() => heard.push(name));
  await router.navigateByUrl(url);
  // The order is that of the service's own list of kinds, not of `names`: '/close-account/form'
  // contains 'form' and is announced as an address form first.
  expect(heard).toEqual(announced);
});

test('a back press reaches the header of the page in front', () => {
  // The pages needn't be in the document: the service only looks upwards from the header for a
  // hidden page.
  const pages = ['below', 'front'].map((name) => {
    const page = document.createElement('div');
    page.append(document.createElement('header'));
    return { name, page, header: page.firstElementChild as Element };
  });
  const presses: string[] = [];
  const headers = pages.map(({ name, header }) =>
    service.addBackButtonEvent('page-header', () => presses.push(name), 2000, header),
  );
  service.addBackButtonEvent('router-service', () => presses.push('router'), 1000);

  // Both headers have priority 2000, so the later one, 'front', wins. Once its page is hidden,
  // 'below' answers, and does so again after the front header is removed. With both gone the
  // router's 1000 is the highest left.
  press();
  pages[1]?.page.classList.add('ion-page-hidden');
  press();
  service.removeBackButtonEvent('page-header', headers[1]);
  press();
  service.removeBackButtonEvent('page-header', headers[0]);
  press();
  // Nothing is left under this key, and removing from it again must do no harm. The last press
  // then finds no handler and adds no entry.
  service.removeBackButtonEvent('page-header');
  service.removeBackButtonEvent('router-service');
  press();
  expect(presses).toEqual(['front', 'below', 'below', 'router']);
});

/** As Ionic does it: the highest priority counts, among equals the latest. */
function press(): void {
  let chosen = { priority: 0, handler: (_next: () => void): unknown => undefined };
  const register = (priority: number, handler: (next: () => void) => unknown) => {
    // With `>=` a later handler of the same priority replaces the earlier one.
    if (priority >= chosen.priority) chosen = { priority, handler };
  };
  // Ionic's Platform passes `detail` on to the subscribers of `backButton`. Dispatching is
  // synchronous, so `chosen` is settled when the next line runs.
  document.dispatchEvent(new CustomEvent('ionBackButton', { detail: { register } }));
  // Ionic's own handler of priority 0 would navigate.
  if (chosen.priority > 0) chosen.handler(() => undefined);
}
