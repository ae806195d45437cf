/*
 * Checks which addresses show the bottom bar, and that a forced hide is used up by one question.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test } from 'vitest';
import { BottomNavService } from './bottom-nav.service';

test('the bar belongs to the tab pages, and a forced hide lasts for one of them', () => {
  const service = TestBed.inject(BottomNavService);
  const visible = (...urls: string[]) => urls.map((url) => service.isBottomNavVisible(url));
  expect(visible('/', '/home?a=1', '/orders')).toEqual([true, true, true]);
  expect(visible('/account/edit', '/orders/upcoming', '/cart')).toEqual([false, false, false]);
  service.setForceHide(true);
  expect(visible('/home', '/home')).toEqual([false, true]);
  // The forced hide is spent on '/cart', which has no bar anyway, so '/home' shows it again.
  service.setForceHide(true);
  expect(visible('/cart', '/home')).toEqual([false, true]);
});
