/*
 * Refreshes a page inside a real Ionic outlet and records which page classes are built, to show
 * that the URL stays while its page is made anew.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { RouteReuseStrategy, Router, provideRouter, withRouterConfig } from '@angular/router';
import { IonRouterOutlet, IonicRouteStrategy, provideIonicAngular } from '@ionic/angular';
import { beforeEach, expect, test } from 'vitest';
import { GlobalEventsService } from './global-events.service';
import { REFRESH_ROUTE } from './refresh-page';
import { RouterService } from './router.service';

let instances: string[] = [];

@Component({ selector: 'home-page', template: 'home' })
class HomePage {
  constructor() {
    instances.push('home');
  }
}

@Component({ selector: 'results-page', template: 'results' })
class ResultsPage {
  constructor() {
    instances.push('results');
  }
}

@Component({ imports: [IonRouterOutlet], template: '<ion-router-outlet [animated]="false" />' })
class Root {}

beforeEach(() => {
  instances = [];
  // REFRESH_ROUTE stands before the catch-all because the router takes the first route that
  // matches; behind it the refresh URL would be redirected to home.
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideRouter(
        [
          { path: 'home', component: HomePage },
          { path: 'search/results', component: ResultsPage },
          REFRESH_ROUTE,
          { path: '**', redirectTo: 'home' },
        ],
        withRouterConfig({ onSameUrlNavigation: 'reload' }),
      ),
      { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
    ],
  });
  TestBed.inject(GlobalEventsService).initializeGlobalEvents();
});

test.each([
  ['/home', 'home'],
  ['/search/results?searchTerm=milk', 'results'],
])('a refresh of %s builds its page anew', async (url, name) => {
  const service = TestBed.inject(RouterService);
  await TestBed.createComponent(Root).whenStable();
  const router = TestBed.inject(Router);
  await router.navigateByUrl('/home');
  if (name !== 'home') await router.navigateByUrl(url);
  // Emptied once the pages have opened, so that only what the refresh itself builds is counted.
  instances = [];

  // The second call comes while the first is still under way: it has to resolve to false without
  // disturbing the first.
  const refresh = service.refreshCurrentRoute();
  expect(await service.refreshCurrentRoute()).toBe(false);
  expect(await refresh).toBe(true);

  expect(router.url).toBe(url);
  expect(instances).toEqual([name]);
  // The refresh passes through its blank page, so that page's URL is the one before the current.
  expect(service.getPreviousUrl()).toBe('/**');
});
