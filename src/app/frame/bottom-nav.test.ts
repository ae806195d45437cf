/*
 * Tests the bottom bar with its real settings, nudge and page services, while the router and the
 * page in front are faked. open() plays a navigation, and tabs() reads the bar back as one line of
 * text to compare. Between them they cover which pages show the bar, what a tap does, tabs sent by
 * the server and the Profile tooltip.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { ComponentFixture } from '@angular/core/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { NudgeManagerService } from './nudge-manager.service';
import { ToolTipHelperService } from '../core/analytics/tool-tip-helper.service';
import type { BottomNavItem } from '../core/config/config.records';
import { SettingsService } from '../core/config/settings.service';
import { PageInFront } from '../core/navigation/page-in-front';
import { RouterService } from '../core/navigation/router.service';
import { BottomNavService } from '../core/ui/bottom-nav.service';
import { BottomNav } from './bottom-nav';

const navigateToTarget = vi.fn();
let fixture: ComponentFixture<BottomNav>;
/**
 * A function, not a value, as one test replaces the fixture.
 */
const element = () => fixture.nativeElement as HTMLElement;

/** The tabs with the current one marked, or none of them while the bar is hidden. */
function tabs(): string {
  // Brings the bar up to date first, so callers needn't do it after open().
  fixture.detectChanges();
  return [...element().querySelectorAll('button')]
    .map((tab) => tab.textContent.trim() + (tab.ariaCurrent === 'page' ? '*' : ''))
    .join(' ');
}
const openedUrl = signal('');
/**
 * The fake signal and the real service have to agree on the page, so both are set here.
 */
function open(url: string): void {
  openedUrl.set(url);
  TestBed.inject(BottomNavService).openPage(url);
}
/**
 * The room that the bar reserves on the root element, 0px while it is hidden.
 */
const height = () => document.documentElement.style.getPropertyValue('--vexa-bottom-nav-height');

beforeEach(() => {
  TestBed.configureTestingModule({
    providers: [
      { provide: RouterService, useValue: { navigateToTarget } },
      { provide: PageInFront, useValue: { openedUrl } },
    ],
  });
  // Comes before the component, so the bar is first drawn on Home.
  open('/home');
  fixture = TestBed.createComponent(BottomNav);
});

// The query is ignored, as /home?a=1 still marks Home, but a deeper path isn't its parent:
// /account/edit hides the bar.
test.each([
  ['/home?a=1', 'Home* Categories Orders Profile', '70px'],
  ['/category-list', 'Home Categories* Orders Profile', '70px'],
  ['/account', 'Home Categories Orders Profile*', '70px'],
  ['/account/edit', '', '0px'],
  ['/cart', '', '0px'],
])('on %s: %s', (url, expected, room) => {
  // Starts from Home, so each case tests a change of page and not just a first rendering.
  expect(tabs()).toBe('Home* Categories Orders Profile');
  open(url);
  expect(tabs()).toBe(expected);
  expect(height()).toBe(room);
});

test('a tap opens the tab and takes the nudge away', () => {
  const destroyActiveNudge = vi.spyOn(TestBed.inject(NudgeManagerService), 'destroyActiveNudge');
  fixture.detectChanges();
  // The third tab, Orders. Were it missing, nothing would be clicked and the next expectation
  // would fail.
  element().querySelectorAll('button')[2]?.click();
  expect(navigateToTarget).toHaveBeenCalledExactlyOnceWith({ type: 'orders' });
  expect(destroyActiveNudge).toHaveBeenCalledOnce();
});

test('the server may send other tabs, also before the bar is built, but not none', () => {
  const settings = TestBed.inject(SettingsService);
  const item = (title: string, type: string): BottomNavItem => ({
    title,
    icon: 'PROFILE',
    filledIcon: 'PROFILE_FILLED',
    target: { type },
  });
  settings.setAppSetupComponents({ navigationBar: [item('Buy again', 'orders')] });
  // Built anew after the settings, to show that tabs sent early aren't lost.
  fixture = TestBed.createComponent(BottomNav);
  expect(tabs()).toBe('Buy again');
  // An empty list must leave the former tabs in place.
  settings.setAppSetupComponents({ navigationBar: [] });
  open('/orders');
  expect(tabs()).toBe('Buy again*');
  // The highlighter nudge finds its tab by this id, which has the title without its space.
  expect(element().querySelector('#bottomNavItemBuyagain')).not.toBeNull();
  // A page that shows the bar though none of the sent tabs leads there, so nothing is marked.
  open('/account');
  expect(tabs()).toBe('Buy again');
});

test('the Profile tooltip shows once each time it is asked for, not with each return of the bar', async () => {
  // The helper agrees every time, so it can't be what keeps the tooltip from showing again.
  vi.spyOn(TestBed.inject(ToolTipHelperService), 'shouldShowTooltip').mockResolvedValue(true);
  const isShown = async () => {
    await fixture.whenStable();
    return document.body.textContent.includes('You can refer your friends from the Profile');
  };
  // This test doesn't go through tabs(), so the fixture has to follow changes by itself.
  fixture.autoDetectChanges();
  for (let time = 0; time < 2; time++) {
    // In the second round this comes after the return from the cart, and proves that the bar alone
    // doesn't bring the tooltip back.
    expect(await isShown()).toBe(false);
    TestBed.inject(BottomNavService).tooltipToggle$.next('profile');
    // Polled, because the helper answers with a promise.
    await vi.waitFor(async () => expect(await isShown()).toBe(true));
    open('/cart');
    expect(await isShown()).toBe(false);
    open('/home');
  }
});
