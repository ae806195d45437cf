/*
 * Turns the host element's own scroll and touch events into three signals. Scroll positions are
 * sampled, compared with the previous one and written to the signals. The stored position also
 * tells the touch path whether the page is still at the top, where an upward swipe jumps to the
 * end of the first widget.
 */
import { Directive, ElementRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type Observable, asyncScheduler, filter, fromEvent, switchMap, throttleTime } from 'rxjs';

const HIDE_HEADER_PX = 600;
const SCROLL_WINDOW_MS = 20;
const TOUCH_WINDOW_MS = 50;

/** Follows the page's scrolling: the header's forms, and the glide past the first widget. */
@Directive({
  selector: '[homeScroll]',
  exportAs: 'homeScroll',
  host: { '[class.preventScroll]': 'preventScroll()' },
})
export class HomeScroll {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private prevScrollTop = 0;

  readonly isSticky = signal(false);
  readonly hideHeader = signal(false);
  /** Holds back fingers alone: wheel, trackpad and keyboard have no way to lift one. */
  readonly preventScroll = signal(true);

  constructor() {
    // The trailing sample carries the last position of a 20 ms window; without it a quick return
    // to the top could leave isSticky true.
    this.listen('scroll')
      .pipe(
        throttleTime(SCROLL_WINDOW_MS, asyncScheduler, { leading: true, trailing: true }),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.scrollCallback(this.element.scrollTop));
    this.listen<TouchEvent>('touchstart')
      .pipe(
        switchMap((start) =>
          this.listen<TouchEvent>('touchmove').pipe(
            throttleTime(TOUCH_WINDOW_MS),
            filter((move) => isUpwards(start, move)),
          ),
        ),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.handleTouchMove());
    this.listen('touchend')
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.preventScroll.set(false));
  }

  private scrollCallback(top: number): void {
    // From 580 to 640 the header hides; from 640 to 630 it shows again.
    const isMovingDown = top > this.prevScrollTop;
    this.isSticky.set(top > 0);
    this.hideHeader.set(isMovingDown && top >= HIDE_HEADER_PX);
    this.preventScroll.set(top === 0);
    this.prevScrollTop = top;
  }

  private handleTouchMove(): void {
    if (this.prevScrollTop !== 0 || !this.preventScroll()) return;
    // Shuts the guard above, so later moves of the same swipe don't start another jump before a
    // scroll event records the real position.
    this.prevScrollTop = 1;
    this.element.querySelector('.firstWidgetEnd')?.scrollIntoView();
  }

  private listen<T extends Event>(name: string): Observable<T> {
    return fromEvent<T>(this.element, name, { passive: true });
  }
}

/** A sideways swipe belongs to a carousel, however unsteady the finger. */
function isUpwards({ touches: [from] }: TouchEvent, { touches: [to] }: TouchEvent): boolean {
  // A move of 40px up and 10px sideways counts, one of 10px up and 40px sideways doesn't.
  return !!from && !!to && from.clientY - to.clientY > Math.abs(from.clientX - to.clientX);
}
