/*
 * Checks which changes the number counter emits for given limits and taps. Every emission is
 * collected in `changes`, and since no parent applies them, the quantity stays as it was set
 * throughout a test.
 */
import { TestBed } from '@angular/core/testing';
import type { ComponentFixture } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { VexaNumberCounter } from './vexa-number-counter';

let fixture: ComponentFixture<VexaNumberCounter>;
let changes: number[];

async function show(inputs: Record<string, unknown>): Promise<void> {
  fixture = TestBed.createComponent(VexaNumberCounter);
  // Subscribed before the component settles, so that the change which ngOnInit may emit is caught
  // too.
  fixture.componentInstance.handleClick.subscribe((change) => changes.push(change));
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  await fixture.whenStable();
}
/**
 * Finds a button by its aria-label, or by its text where it has none, as with ADD. The empty label
 * in the last table row matches no button, so that row tests the start alone.
 */
const tap = (label: string) =>
  [...fixture.nativeElement.querySelectorAll('button')]
    .find((one) => (one.ariaLabel ?? one.textContent).trim() === label)
    ?.click();

beforeEach(() => {
  changes = [];
  // Fakes only the two functions behind the ADD delay; other timing stays real for whenStable.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
});
afterEach(() => vi.useRealTimers());

// A threshold of -1 shows the counter even at 0, because 0 > -1; otherwise the ADD button would
// stand there and "One more" would not be found.
test.each([
  ['one more', { quantity: 0, thresholdQty: -1 }, 'One more', [1]],
  ['never above the maximum', { quantity: 5, maxQuantity: 5 }, 'One more', []],
  ['without a maximum there is no end', { quantity: 5 }, 'One more', [1]],
  ['up to the minimum', { quantity: 0, minQuantity: 3, thresholdQty: -1 }, 'One more', [3]],
  ['from the minimum down to none', { quantity: 3, minQuantity: 3 }, 'One less', [-3]],
  ['one less above the minimum', { quantity: 5, minQuantity: 3 }, 'One less', [-1]],
  ['a minimum of one is none', { quantity: 1, minQuantity: 1 }, 'One less', [-1]],
  ['a cart keeps the minimum', { quantity: 3, minQuantity: 3, isCart: true }, 'One less', []],
  ['a cart goes down to it', { quantity: 4, minQuantity: 3, isCart: true }, 'One less', [-1]],
  ['what is below the minimum is raised', { quantity: 2, minQuantity: 3 }, '', [1]],
])('%s', async (_, inputs, button, expected) => {
  await show(inputs);
  tap(button);
  expect(changes).toEqual(expected);
});

test('each tap on ADD counts, after a moment', async () => {
  await show({ autoIncrement: true });
  tap('ADD');
  tap('ADD');
  expect(changes).toEqual([]);
  vi.advanceTimersByTime(250);
  // One comes from autoIncrement and two from the taps; each has its own timer.
  expect(changes).toEqual([1, 1, 1]);
});
