/*
 * Puts a chip on a clickable card and checks when the tap is told, and to whom.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { afterEach, expect, test, vi } from 'vitest';
import { VexaChip } from './vexa-chip';

afterEach(() => vi.useRealTimers());

test('a tap leaves the card around it alone and is told after the ripple', async () => {
  const onCard = vi.fn();
  const onChip = vi.fn();
  @Component({
    imports: [VexaChip],
    host: { '(click)': 'onCard()' },
    template: `<vexa-chip (handleClick)="onChip()">Milk</vexa-chip>`,
  })
  class Host {
    onCard = onCard;
    onChip = onChip;
  }
  const fixture = TestBed.createComponent(Host);
  await fixture.whenStable();
  // Switched on after the fixture is stable, so that the wait above runs on real timers.
  vi.useFakeTimers();
  const button = fixture.nativeElement.querySelector('button') as HTMLButtonElement;
  button.click();
  vi.advanceTimersByTime(99);
  expect(onChip).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(onChip).toHaveBeenCalledTimes(1);
  expect(onCard).not.toHaveBeenCalled();

  // This tap is still pending when the chip goes; its timer must be cleared, as emitting from a
  // destroyed output throws.
  button.click();
  fixture.destroy();
  expect(() => vi.advanceTimersByTime(100)).not.toThrow();
});
