/*
 * Renders the header with several sets of inputs, compares the buttons and title it shows, then
 * clicks those buttons and counts the router calls. Spies stand in for the router service, so a
 * click goes no further than its count. The second and fourth rows together show that a link takes
 * the place of search only once search is disabled.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { RouterService } from '../../core/navigation/router.service';
import { CategoryHeader } from './category-header';

const target = { type: 'transactions', label: 'All Transactions' };

test.each([
  [{}, ['Back', 'Search'], 'Orders32 items'],
  [{ alternateHeaderCta: target }, ['Back', 'Search'], 'Orders32 items'],
  [{ isSearchDisabled: true }, ['Back'], 'Orders32 items'],
  [
    { isSearchDisabled: true, alternateHeaderCta: target },
    ['Back', target.label],
    'Orders32 items',
  ],
  [{ isTransparent: true, showBackBtn: false }, ['Search'], ''],
  [{ isTransparent: true, shouldShowTitle: true }, ['Back', 'Search'], 'Orders32 items'],
])('with %j it offers %j', async (inputs, buttons, title) => {
  const routerService = {
    handleBackButtonClick: vi.fn(),
    goToSearchExplorePage: vi.fn(),
    navigateToTarget: vi.fn(),
  };
  TestBed.configureTestingModule({
    providers: [{ provide: RouterService, useValue: routerService }],
  });
  const fixture = TestBed.createComponent(CategoryHeader);
  const all = { headerText: 'Orders', subHeaderText: '32 items', ...inputs };
  for (const [name, value] of Object.entries(all)) fixture.componentRef.setInput(name, value);
  await fixture.whenStable();
  const element = fixture.nativeElement as HTMLElement;
  const shown = [...element.querySelectorAll('button')];
  const names = shown.map(
    (button) => button.getAttribute('aria-label') ?? button.textContent?.trim(),
  );
  expect(names).toEqual(buttons);
  // The empty title of the fifth row still needs a titles element: without one this would be
  // undefined, not an empty string.
  expect(
    element
      .querySelector('.titles')
      ?.textContent?.replace(/\s*\n\s*/g, '')
      .trim(),
  ).toBe(title);

  shown.forEach((button) => button.click());
  const calls = Object.values(routerService).map(({ mock }) => mock.calls.length);
  // The spies are counted in the order they are declared, so this list has to keep the same order.
  // With Back and Search shown it is [1, 1, 0].
  expect(calls).toEqual(['Back', 'Search', target.label].map((name) => +buttons.includes(name)));
});
