/*
 * Presses, moves and releases the mouse on an element in a 400 by 800 box and checks where it
 * comes to rest. No layout exists in the test, so the element's offsets are read back from its
 * inline styles and both rectangles are mocked. Fake timers step over the delay that separates a
 * tap from a drag.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AppDraggable } from './app-draggable';

const onClick = vi.fn();

@Component({
  imports: [AppDraggable],
  template: `<div><i [appDraggable]="options"></i></div>`,
})
class Page {
  options = { stickToEdge: true, snapToEdge: true, edgeGap: -16, onClick };
}

let head: HTMLElement;

beforeEach(() => {
  vi.useFakeTimers();
  onClick.mockClear();
  const fixture = TestBed.createComponent(Page);
  fixture.detectChanges();
  head = fixture.nativeElement.querySelector('i');
  vi.spyOn(head.parentElement as Element, 'getBoundingClientRect').mockReturnValue(
    new DOMRect(100, 0, 400, 800),
  );
  // In a column that begins 100 px from the window's edge.
  vi.spyOn(head, 'getBoundingClientRect').mockImplementation(
    () => new DOMRect(100 + head.offsetLeft, head.offsetTop, 60, 60),
  );
  // Nothing is laid out here: the styles say where it is.
  Object.defineProperties(head, {
    offsetLeft: { get: () => parseFloat(head.style.left) || 0 },
    offsetTop: { get: () => parseFloat(head.style.top) || 0 },
    offsetWidth: { value: 60 },
    offsetHeight: { value: 60 },
  });
});
afterEach(() => vi.useRealTimers());

const mouse = (target: EventTarget, type: string, clientX: number, clientY: number, button = 0) =>
  target.dispatchEvent(new MouseEvent(type, { clientX, clientY, button, bubbles: true }));

function drag(x: number, y: number): void {
  // With the element and the press both at zero, the pointer's later position is also the
  // element's.
  head.style.left = '0px';
  head.style.top = '0px';
  mouse(head, 'mousedown', 0, 0);
  // Before this delay has passed, moves are ignored and the release would count as a tap.
  vi.advanceTimersByTime(100);
  mouse(document, 'mousemove', x, y);
  mouse(document, 'mouseup', x, y);
}

// The box runs from 0 to 400 in the element's own coordinates. At 185 the left distance is 185 and
// the right one, taken from the element's middle, is 400 - 215 = 185; the tie goes left. The gap
// of -16 then gives -16px on the left and 400 - 60 + 16 = 356px on the right.
test.each([
  ['above the top, nearer to the left', 100, -30, '-16px', '-16px', 'left top'],
  ['in the middle, nearer to the right', 250, 300, '356px', '300px', 'right'],
  ['just as far from either side', 185, 300, '-16px', '300px', 'left'],
  ['past the right and the bottom', 390, 790, '356px', '756px', 'bottom right'],
])('released %s', (_place, x, y, left, top, edges) => {
  drag(x, y);
  expect([head.style.left, head.style.top]).toEqual([left, top]);
  // Sorted by name, so the order in which the classes were added does not matter.
  const stuck = [...head.classList].map((name) => name.replace('drag-stuck-', '')).sort();
  expect(stuck.join(' ')).toBe(edges);
  expect(onClick).not.toHaveBeenCalled();
});

test('a short press is a tap, and other buttons are nothing', () => {
  mouse(head, 'mousedown', 10, 10);
  mouse(document, 'mousemove', 50, 50);
  mouse(document, 'mouseup', 50, 50);
  // A press with another button returns before any listener is added, so the release after it
  // finds nobody.
  mouse(head, 'mousedown', 10, 10, 2);
  mouse(document, 'mouseup', 10, 10, 2);
  vi.advanceTimersByTime(500);
  expect(onClick).toHaveBeenCalledTimes(1);
  expect(head.style.left).toBe('');
});
