/*
 * Checks the class that a name leads to: letter case doesn't matter, a hyphen doesn't stand for an
 * underscore, and an unknown, empty or non-string name leaves the class empty instead of failing.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test } from 'vitest';
import { VexaIcon } from './vexa-icon';

test.each([
  ['arrow_left', 'vexa-icon-arrow-left'],
  ['Arrow_Left', 'vexa-icon-arrow-left'],
  ['monument', 'vexa-icon-gate'],
  ['arrow-left', ''],
  ['', ''],
  [5, ''],
])('%j draws "%s"', async (name, glyph) => {
  const fixture = TestBed.createComponent(VexaIcon);
  fixture.componentRef.setInput('name', name);
  await fixture.whenStable();
  expect(fixture.nativeElement.querySelector('i').className).toBe(glyph);
});
