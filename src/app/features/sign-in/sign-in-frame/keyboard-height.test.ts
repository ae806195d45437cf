/*
 * Feeds `injectKeyboardHeight` a fake viewport and page height and checks the height it derives.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { injectKeyboardHeight } from './keyboard-height';

test('the keyboard height is what the visible part leaves of the page', () => {
  const viewport = Object.assign(new EventTarget(), { height: 800, offsetTop: 0, scale: 1 });
  vi.stubGlobal('visualViewport', viewport);
  vi.stubGlobal(
    'ResizeObserver',
    class {
      /**
       * Never reports anything, so only the dispatched resize events trigger a measurement.
       */
      observe = vi.fn();
      disconnect = vi.fn();
    },
  );
  const pageHeight = vi.spyOn(document.body, 'clientHeight', 'get').mockReturnValue(800);
  const height = TestBed.runInInjectionContext(injectKeyboardHeight);
  // Changes add up: what one step sets still holds in the next.
  const after = (change: Partial<typeof viewport>) => {
    Object.assign(viewport, change).dispatchEvent(new Event('resize'));
    return height();
  };

  // 800 - 500 - 0 = 300.
  expect(after({ height: 500 })).toBe(300);
  // 800 - 500 - 100 = 200.
  expect(after({ offsetTop: 100 })).toBe(200);
  pageHeight.mockReturnValue(500);
  // The page has shrunk along with the viewport: 500 - 500 = 0.
  expect(after({ offsetTop: 0 })).toBe(0);
  pageHeight.mockReturnValue(800);
  // The difference is 400, but a zoomed viewport counts as no keyboard.
  expect(after({ height: 400, scale: 2 })).toBe(0);
});
