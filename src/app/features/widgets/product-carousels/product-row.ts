/*
 * Turns a widget's items into entries and draws them in a horizontal scroller, through the
 * template projected into it. Every entry has its slot from the start, while the tile inside waits
 * until its index is below drawn(). When the scroller reports its element, the row begins to
 * listen to it; from then on scrolling raises the number of tiles drawn and moves the thumb.
 */
import { NgTemplateOutlet } from '@angular/common';
import {
  Component,
  DestroyRef,
  type ElementRef,
  TemplateRef,
  booleanAttribute,
  computed,
  contentChild,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';
import {
  type HorizontalScrollEvent,
  VexaHorizontal,
} from '../../../shared/horizontal/vexa-horizontal';
import { PRODUCT_TILE_CAROUSEL_LAYOUT } from '../layout-sizes';
import type { Widget, WidgetItem } from '../widget.records';
import { INDICATOR_TRACK, indicatorWidth } from './indicator-width';

export interface ProductRowEntry {
  item: WidgetItem;
  /** From 1. */
  position: number;
  /**
   * What a tile reports: the row's attributes with the widget's id and the position, which win
   * over the same names from outside.
   */
  attributes: Record<string, unknown>;
}

const FIRST_TILES = 3;
const TILES_OF_A_HINT = 5;

/**
 * A widget's products side by side, each drawn by the template inside. Home has many such rows:
 * a tile is only made when the row has been scrolled near to it.
 */
@Component({
  selector: 'product-row',
  imports: [NgTemplateOutlet, VexaHorizontal],
  template: `
    <vexa-horizontal
      (handleHorizontalElementReady)="watch($event)"
      (handleHorizontalScroll)="handleHorizontalScroll.emit($event)"
    >
      @for (entry of entries(); track $index) {
        <div class="slot" [class.shaking]="isShaking()" [style.zoom]="scale()">
          @if ($index < drawn()) {
            <ng-container *ngTemplateOutlet="tile(); context: { $implicit: entry }" />
          }
        </div>
      }
    </vexa-horizontal>
    @if (showIndicator()) {
      <div class="indicator" aria-hidden="true">
        <i #thumb [style.width.px]="thumbWidth()"></i>
      </div>
    }
  `,
  styleUrl: './product-row.css',
})
export class ProductRow {
  private readonly destroyRef = inject(DestroyRef);
  protected readonly tile = contentChild.required(TemplateRef);
  private readonly thumb = viewChild<ElementRef<HTMLElement>>('thumb');

  readonly widget = input<Widget>();
  readonly analyticsAttributeMeta = input<Record<string, unknown> | null>();
  readonly scale = input(1);
  readonly showIndicator = input(false, { transform: booleanAttribute });
  readonly tilesInView = input<number>(PRODUCT_TILE_CAROUSEL_LAYOUT.numberOfVisibleTilePerView);
  /** Moves the tiles once to the side and back, to show that there are more. */
  readonly isShaking = input(false);

  readonly handleHorizontalScroll = output<HorizontalScrollEvent>();

  /**
   * Without a widget or a list this is empty, so no slots are drawn.
   */
  protected readonly entries = computed((): ProductRowEntry[] => {
    const { widgetId: widget_id, widgetData } = this.widget() ?? {};
    return (widgetData?.items ?? []).map((item, index) => ({
      item,
      position: index + 1,
      attributes: { ...this.analyticsAttributeMeta(), widget_id, position: index + 1 },
    }));
  });
  protected readonly thumbWidth = computed(() =>
    indicatorWidth(this.entries().length, this.tilesInView()),
  );
  /**
   * Follows the farthest scroll and never goes down, so tiles once reached stay when the customer
   * scrolls back.
   */
  private readonly reached = signal(FIRST_TILES);
  /**
   * A hint moves tiles into view without a scroll, so at least five are drawn during it: 3 reached
   * become 5, while 8 stay 8.
   */
  protected readonly drawn = computed(() =>
    Math.max(this.reached(), this.isShaking() ? TILES_OF_A_HINT : 0),
  );

  protected watch(row: HTMLElement): void {
    fromEvent(row, 'scroll', { passive: true })
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.follow(row));
  }

  private follow({ scrollLeft, scrollWidth, clientWidth }: HTMLElement): void {
    // Covered, the page has no width.
    if (!clientWidth) return;
    // Counts up to one screen beyond the visible part. With 10 tiles, 1000 px of row, 250 px in
    // view and a scrollLeft of 250, this is 750 / 1000, and 7.5 is rounded up to 8 tiles.
    const oneScreenOn = (scrollLeft + 2 * clientWidth) / scrollWidth;
    const tiles = Math.ceil(oneScreenOn * this.entries().length);
    this.reached.update((reached) => Math.max(reached, tiles));

    const thumb = this.thumb()?.nativeElement;
    // From 0 at the start to 1 at the end. A row that fits has nothing to scroll, and the 1 keeps
    // 0 / 0 from giving NaN.
    const part = scrollLeft / (scrollWidth - clientWidth || 1);
    // The thumb travels over what it leaves free of the track: with 5 tiles and one in view it is
    // 9.6 px wide and ends at 38.4 px.
    if (thumb) thumb.style.translate = `${part * (INDICATOR_TRACK - this.thumbWidth())}px`;
  }
}
