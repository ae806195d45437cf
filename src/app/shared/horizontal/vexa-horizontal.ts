/*
 * Turns the stream of scroll events of one element into one event per rest. Once the view exists,
 * the parent is handed the element itself; after that, positions are compared in pairs, and the
 * latest direction waits until no scroll has come for a while.
 */
import {
  type AfterViewInit,
  Component,
  DestroyRef,
  type ElementRef,
  inject,
  output,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { debounceTime, fromEvent, map, pairwise } from 'rxjs';

export interface HorizontalScrollEvent {
  /** Where the finger went: "left" when the row moved towards its end. */
  direction: 'left' | 'right';
  /**
   * `scrollLeft` in pixels, read when the rest is reported and not when the direction was found.
   */
  scrollPosition: number;
}

const REST_MS = 200;

/** A row that scrolls sideways and tells where it came to rest. */
@Component({
  selector: 'vexa-horizontal',
  template: `<div #row class="row"><ng-content /></div>`,
  styles: `
    :host {
      display: block;
      min-width: 0;
    }
    .row {
      display: flex;
      align-items: var(--vexa-horizontal-slider-align-items, center);
      justify-content: var(--vexa-horizontal-slider-justify-content, flex-start);
      height: inherit;
      padding: var(--vexa-horizontal-card-content-padding, 0);
      overflow-x: var(--vexa-horizontal-overflow-x, auto);
      overflow-y: var(--vexa-horizontal-overflow-y, hidden);
      overscroll-behavior-x: contain;
      scroll-behavior: smooth;
      scrollbar-width: none;
    }
    .row::-webkit-scrollbar {
      display: none;
    }
  `,
})
export class VexaHorizontal implements AfterViewInit {
  private readonly destroyRef = inject(DestroyRef);
  private readonly row = viewChild.required<ElementRef<HTMLElement>>('row');

  readonly handleHorizontalElementReady = output<HTMLElement>();
  readonly handleHorizontalScroll = output<HorizontalScrollEvent>();

  ngAfterViewInit(): void {
    const row = this.row().nativeElement;
    this.handleHorizontalElementReady.emit(row);
    // The direction is that of the last pair: 0, 100, 90 and a rest tell `right` and 90, and two
    // equal positions count as `left`. The end on destroy has to stand after the wait:
    // `debounceTime` sends a waiting value when its source completes, and an output throws when it
    // emits after its component is destroyed.
    fromEvent(row, 'scroll', { passive: true })
      .pipe(
        map(() => row.scrollLeft),
        pairwise(),
        map(([before, now]) => (now < before ? 'right' : 'left')),
        debounceTime(REST_MS),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe((direction) =>
        this.handleHorizontalScroll.emit({ direction, scrollPosition: row.scrollLeft }),
      );
  }
}
