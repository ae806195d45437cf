/*
 * Checks where the bubble and its arrow land, and how long the directive's bubble lives and is
 * counted. The placement cases call the function directly with fixed sizes. The rest draw a small
 * host through `create` and move a fake clock by hand, so each expected moment is exact to the
 * millisecond.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AnalyticsService } from '../../core/analytics/analytics.service';
import { ToolTipHelperService } from '../../core/analytics/tool-tip-helper.service';
import { AppTooltipDirective } from './app-tooltip.directive';
import { placeTooltip } from './tooltip-place';

const SCREEN = { left: 0, width: 360, height: 640 };
const BUBBLE = { width: 240, height: 60 };

// In the first row the anchor's middle is x = 320, so the bubble wants left = 200. The screen
// allows at most 360 - 240 - 10 = 110, and the arrow makes up the rest: 320 - 110 = 210. In the
// last row the arrow would stand at 4 - 10 = -6 and is held at 16.
test.each([
  ['a share button in a header', new DOMRect(300, 10, 40, 40), 'top', 110, 60, 210],
  ['a tab at the foot', new DOMRect(270, 570, 90, 70), 'bottom', 110, 500, 205],
  ['a tile at the left', new DOMRect(0, 200, 80, 80), 'left', 90, 210, 30],
  ['a word in the corner', new DOMRect(0, 0, 8, 8), 'bottom', 10, 10, 16],
] as const)('points at %s', (_name, anchor, position, left, top, arrow) => {
  expect(placeTooltip(anchor, BUBBLE, SCREEN, position)).toEqual({ left, top, arrow });
});

@Component({
  imports: [AppTooltipDirective],
  template: `<a appTooltip="Share it" toolTipType="pdp" [shouldShowToolTip]="isDue()">Share</a>`,
})
class Host {
  isDue = signal(true);
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

function create() {
  // Both spies must be in place before the first drawing, which already reports the impression.
  const sighting = vi.spyOn(TestBed.inject(ToolTipHelperService), 'setToolTipVisibilityMeta');
  const impression = vi.spyOn(TestBed.inject(AnalyticsService), 'trackImpression');
  const fixture = TestBed.createComponent(Host);
  fixture.detectChanges();
  // Looks the bubble up afresh at each call, since it comes and goes.
  const bubble = () => fixture.nativeElement.querySelector('app-tooltip') as HTMLElement | null;
  return { fixture, sighting, impression, bubble };
}

test('shows for five seconds and counts as one sighting', () => {
  const { fixture, sighting, impression, bubble } = create();
  expect(bubble()?.textContent).toContain('Share it');
  expect(impression).toHaveBeenCalledExactlyOnceWith({
    event_name: 'tooltip_visibility',
    object_name: 'pdp_tooltip_visibility',
  });
  vi.advanceTimersByTime(4999);
  expect(sighting).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(bubble()).toBeNull();

  fixture.componentInstance.isDue.set(false);
  fixture.detectChanges();
  expect(sighting).toHaveBeenCalledExactlyOnceWith('pdp');
});

test('shown again, it has its full time', () => {
  const { fixture, bubble } = create();
  const show = (isDue: boolean) => {
    fixture.componentInstance.isDue.set(isDue);
    fixture.detectChanges();
  };
  vi.advanceTimersByTime(3000);
  show(false);
  expect(bubble()).toBeNull();
  // The clock reaches 7000 ms in all, so a timer left from the first showing would have closed
  // this one.
  show(true);
  vi.advanceTimersByTime(4000);
  expect(bubble()).not.toBeNull();
});

test('a page left early has still shown it', () => {
  const { fixture, sighting } = create();
  fixture.destroy();
  // Runs past the five seconds to show that no leftover timer counts a second sighting.
  vi.advanceTimersByTime(5000);
  expect(sighting).toHaveBeenCalledTimes(1);
});
