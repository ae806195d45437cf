/*
 * Checks on which pages the closed-shop strip appears and whose words it carries. The real
 * settings and navigation services are used, and just the end of the late start-up is replaced by
 * a subject that the test fires itself. Settings take effect here with the next opened URL, so
 * each change is followed by a call of open.
 */
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { expect, test } from 'vitest';
import { InitializeService } from '../boot/initialize.service';
import { SettingsService } from '../core/config/settings.service';
import { GlobalEventsService } from '../core/navigation/global-events.service';
import { FloatingToast } from './floating-toast';

function start() {
  const postLoadInitializeDone$ = new Subject<void>();
  TestBed.configureTestingModule({
    providers: [{ provide: InitializeService, useValue: { postLoadInitializeDone$ } }],
  });
  const fixture = TestBed.createComponent(FloatingToast);
  // Gives the strip's text with runs of white space made one, or undefined while no strip is
  // drawn.
  const strip = () => {
    fixture.detectChanges();
    const element = (fixture.nativeElement as HTMLElement).querySelector('aside');
    return element?.textContent.replace(/\s+/g, ' ').trim();
  };
  return {
    strip,
    postLoadInitializeDone$,
    set: (settings: Record<string, string>) =>
      TestBed.inject(SettingsService).setAppFeatureConfig(settings),
    open: (url: string) => TestBed.inject(GlobalEventsService).routeUrl$.next(url),
  };
}

test('a closed shop is told from the next shopping page on', () => {
  const { strip, set, open, postLoadInitializeDone$ } = start();
  set({ isStorefrontClosed: 'true' });
  // The end of the start-up reads the settings but leaves the strip hidden; it takes a URL to show
  // it.
  postLoadInitializeDone$.next();
  expect(strip()).toBeUndefined();

  const shown = ['/', '/orders?view=past_orders', '/category-details/7', '/search/results?q=a'];
  const hidden = ['/cart', '/account', '/search/explore'];
  for (const url of [...shown, ...hidden]) {
    open(url);
    // The URL is passed as the message, so a failure in the loop names the page.
    expect(!!strip(), url).toBe(shown.includes(url));
  }
  set({ isStorefrontClosed: 'false' });
  open('/home');
  expect(strip()).toBeUndefined();
});

test('the server words the strip, wholly or in part', () => {
  const { strip, set, open } = start();
  set({ isStorefrontClosed: 'true' });
  open('/home');
  expect(strip()).toMatch(/high demand .* Know more/);
  set({ capacityBreachToastConfig: '{"text":"Closed for today"}' });
  open('/orders');
  // The whole text is compared, which also proves that the built-in 'Know more' is not mixed into
  // a configuration that sends a text alone.
  expect(strip()).toBe('Closed for today');
});
