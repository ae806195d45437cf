/*
 * Checks which page counts as in front while a guard still holds a navigation, and what is left of
 * a URL once the typed search text is cut.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { expect, test } from 'vitest';
import { PageInFront, withoutTyped } from './page-in-front';

@Component({ selector: 'any-page', template: '' })
class AnyPage {}

test('the page on its way is in front already, and the former one again when it doesn’t open', async () => {
  let open!: (isAllowed: boolean) => void;
  // The guard returns a promise and hands its resolver to open, so the test decides when and how
  // the navigation to /slow ends.
  const canActivate = [() => new Promise<boolean>((resolve) => (open = resolve))];
  TestBed.configureTestingModule({
    providers: [
      provideRouter([
        { path: 'slow', canActivate, component: AnyPage },
        { path: '**', component: AnyPage },
      ]),
    ],
  });
  const page = TestBed.inject(PageInFront);
  const router = TestBed.inject(Router);
  await router.navigateByUrl('/home?a=1');
  expect([page.path(), page.url()]).toEqual(['/home', '/home?a=1']);
  for (const isAllowed of [false, true]) {
    const opening = router.navigateByUrl('/slow?b=2');
    await expect.poll(() => open).toBeDefined();
    // While the guard is pending, path already follows the navigation but openedUrl stays at the
    // last page that opened. Both rounds start from /home, since the refusal in the first leaves
    // the router there.
    expect([page.path(), page.openedUrl()]).toEqual(['/slow', '/home?a=1']);
    open(isAllowed);
    await opening;
    expect(page.path()).toBe(isAllowed ? '/slow' : '/home');
  }
  expect(page.openedUrl()).toBe('/slow?b=2');
});

test.each([
  [
    '/search/results?searchTerm=milk%20carton&showMiniCart=1',
    '/search/results?searchTerm=&showMiniCart=1',
  ],
  ['/search/results?a=1&searchTerm=cart', '/search/results?a=1&searchTerm='],
  ['/cart?cart=true', '/cart?cart=true'],
])('%s without what was typed', (url, expected) => {
  expect(withoutTyped(url)).toBe(expected);
});
