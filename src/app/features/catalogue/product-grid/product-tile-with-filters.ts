import {
  Component,
  DestroyRef,
  ElementRef,
  afterNextRender,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { Column } from '../../../core/ui/column';
import { textScale } from '../../../core/ui/text-scale';
import { CategoryFilterChips } from '../../../shared/category-filter-chips/category-filter-chips';
import { VexaText } from '../../../shared/text/vexa-text';
import { SkuService } from '../../product/sku.service';
import type { WidgetData } from '../../widgets/widget.records';
import { WidgetService } from '../../widgets/widget.service';
import { countInfo } from './count-info';
import { LazyCategoryProductTile } from './lazy-category-product-tile';
import { productRows, rowsWithin } from './product-rows';
import { scrolledPast, scrollerOf } from './scroll-position';

const SIDE_PADDING = 16;
const SETTLED_MS = 100;
/** Rows come and go in steps of this many pixels, not with each frame of a scroll. */
const STEP = 160;

/**
 * The products of a widget in two columns, with filters that work on the device. It scrolls with
 * its page and holds only the rows around the screen, however long the list. Scrolled past, the
 * filters come back with the first move up.
 */
@Component({
  selector: 'product-tile-with-filters',
  imports: [CategoryFilterChips, LazyCategoryProductTile, SaImpression, VexaText],
  templateUrl: './product-tile-with-filters.html',
  styleUrl: './product-tile-with-filters.css',
})
export class ProductTileWithFilters {
  private readonly widgetService = inject(WidgetService);
  private readonly skuService = inject(SkuService);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly column = inject(Column);
  private readonly destroyRef = inject(DestroyRef);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly tiles = viewChild<ElementRef<HTMLElement>>('tiles');

  readonly widgetData = input<WidgetData>();
  /** Chosen from the start. */
  readonly selectedFilter = input<string | null>();
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();

  readonly handleQuantityUpdate = output<{
    qty: number;
    skuId?: number | null;
    position: number;
  }>();
  /** True from a tap on a filter until the page stands still again. */
  readonly handleFilterChange = output<boolean>();
  /** The filter that a tap has chosen; empty when it took the choice back. */
  readonly appliedFilter = output<string>();

  private readonly chosenFilter = linkedSignal(() => this.selectedFilter() ?? '');
  /** One without a chip, as from a link to another shelf, couldn't be taken back. */
  protected readonly currentFilter = computed(() => {
    const filter = this.chosenFilter();
    return this.widgetData()?.filters?.includes(filter) ? filter : '';
  });
  private readonly productList = computed(() =>
    this.skuService.updateLayoutPropsOfProductGrid(
      this.widgetService.getFilteredProductList(this.widgetData(), this.currentFilter()),
    ),
  );
  protected readonly totalNoOfItems = computed(() => this.productList().length);
  protected readonly countInfo = computed(() =>
    countInfo(this.totalNoOfItems(), !!this.widgetData()?.banner?.mediaUrl),
  );
  protected readonly saAttributeList = computed(() => [
    JSON.stringify(this.analyticsAttributeMeta() ?? {}),
  ]);

  private readonly textScale = textScale(this.element.ownerDocument);
  private readonly rows = computed(() =>
    productRows(this.productList(), this.column.width() - 2 * SIDE_PADDING, this.textScale),
  );
  protected readonly height = computed(() => {
    const last = this.rows().at(-1);
    return last ? last.top + last.height : 0;
  });
  /** The part of the tiles that lies around the screen. */
  private readonly part = signal({ from: 0, to: 1000 }, { equal: isSamePart });
  protected readonly drawnRows = computed(() => {
    const { from, to } = this.part();
    return rowsWithin(this.rows(), from, to).map(({ tiles, ...row }) => ({
      ...row,
      tiles: tiles.map((tile) => ({
        ...tile,
        attributes: { ...this.analyticsAttributeMeta(), position: tile.index + 1 },
      })),
    }));
  });

  protected readonly filters = signal<'inPlace' | 'floating' | 'hidden'>('inPlace');
  private scroller: Element | null = null;
  private lastTop = 0;
  private settling?: ReturnType<typeof setTimeout>;

  constructor() {
    afterNextRender({ read: () => this.watchScroller() });
    effect(() => {
      this.rows();
      this.follow();
    });
    this.destroyRef.onDestroy(() => clearTimeout(this.settling));
  }

  protected handleFilterClick(filter: string): void {
    const isChosen = filter !== this.currentFilter();
    this.handleFilterChange.emit(true);
    this.chosenFilter.set(isChosen ? filter : '');
    this.appliedFilter.emit(this.currentFilter());
    this.scrollFiltersInView();
    this.sendAnalyticsData(filter, isChosen);
    clearTimeout(this.settling);
    this.settling = setTimeout(() => this.handleFilterChange.emit(false), SETTLED_MS);
  }

  private scrollFiltersInView(): void {
    const { scroller } = this;
    if (!scroller) return;
    const past = scrolledPast(this.element, scroller);
    // What the page has laid over its upper edge.
    const covered = parseFloat(getComputedStyle(scroller).scrollPaddingTop) || 0;
    scroller.scrollTop -= past + covered;
    this.filters.set('inPlace');
  }

  private sendAnalyticsData(filter: string, filter_status: boolean): void {
    const attributes = {
      ...this.analyticsAttributeMeta(),
      filter_id: filter,
      preselected: Number(filter === this.selectedFilter()),
      items_found: this.totalNoOfItems(),
      filter_status,
    };
    this.analyticsService.trackClick({
      event_name: 'filter_click',
      object_name: 'catalogue_filters',
      object_value: filter,
      ...this.analyticsService.getAttributeMap([JSON.stringify(attributes)]),
    });
  }

  private watchScroller(): void {
    this.scroller = scrollerOf(this.element);
    if (!this.scroller) return;
    this.follow();
    fromEvent(this.scroller, 'scroll', { passive: true })
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.follow());
  }

  private follow(): void {
    const { scroller } = this;
    const tiles = this.tiles()?.nativeElement;
    // Covered, the page has no height, and comes back as it was.
    if (!scroller?.clientHeight || !tiles) return;
    const past = scrolledPast(tiles, scroller);
    const screen = scroller.clientHeight;
    const from = Math.floor((past - screen / 2) / STEP) * STEP;
    this.part.set({ from, to: from + 2 * screen + STEP });
    this.placeFilters(past, scroller.scrollTop);
  }

  private placeFilters(past: number, top: number): void {
    const moved = top - this.lastTop;
    this.lastTop = top;
    if (past <= 0) this.filters.set('inPlace');
    else if (moved) this.filters.set(moved < 0 ? 'floating' : 'hidden');
  }
}

interface Part {
  from: number;
  to: number;
}

const isSamePart = (one: Part, other: Part): boolean =>
  one.from === other.from && one.to === other.to;
