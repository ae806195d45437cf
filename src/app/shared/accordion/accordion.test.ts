/*
 * Taps an accordion twice under different inputs and compares what it emits, what it reports to
 * analytics and whether it ends up open.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { AnalyticsService } from '../../core/analytics/analytics.service';
import { Accordion } from './accordion';

// Each row lists the inputs, the emitted flags, the reported values and the final state. A tap
// that can't toggle the panel is still reported, but emits nothing.
test.each([
  [{ expand: false }, [true, false], ['expand', 'collapse'], false],
  [{ expand: false, accordionToggle: false }, [], ['collapse', 'collapse'], true],
  [{ expand: false, disabled: true }, [], ['expand', 'expand'], false],
  [{}, [false, true], ['collapse', 'expand'], true],
])('two taps on a panel with %j', async (inputs, emitted, reported, isOpen) => {
  const trackClick = vi.spyOn(TestBed.inject(AnalyticsService), 'trackClick');
  const fixture = TestBed.createComponent(Accordion);
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  const flags: boolean[] = [];
  fixture.componentInstance.handleClick.subscribe((flag) => flags.push(flag));
  for (let tap = 0; tap < 2; tap++) {
    // The view has to catch up before each tap, since the reported value follows the current
    // state.
    await fixture.whenStable();
    fixture.nativeElement.querySelector('button').click();
  }
  await fixture.whenStable();
  expect(flags).toEqual(emitted);
  expect(trackClick.mock.calls.map(([traits]) => traits.object_value)).toEqual(reported);

  // Bracket access reaches the protected signal from outside the class.
  const isExpanded = () => fixture.componentInstance['expanded']();
  expect(isExpanded()).toBe(isOpen);
  // A new value from the parent wins over the earlier taps.
  fixture.componentRef.setInput('expand', true);
  await fixture.whenStable();
  expect(isExpanded()).toBe(true);
});
