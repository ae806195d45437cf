/*
 * Shows the categories as a grid in which at most one is open, and reports taps to analytics. All
 * layout follows from `openIndex`: the open category, its column and the place of the drawer are
 * computed from it, and -1 means that none is open. New categories or a new link record set the
 * index afresh, and a tap on a category overrides it. A tap on a sub-category changes nothing
 * here; it is tracked and handed to the parent through `handleSubCategoryClick`.
 */
import {
  Component,
  ElementRef,
  computed,
  inject,
  input,
  linkedSignal,
  output,
  viewChild,
} from '@angular/core';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { RouterService } from '../../../core/navigation/router.service';
import { SubCategoryImageWithTitle } from '../../../shared/sub-category-image-with-title/sub-category-image-with-title';
import { IntersectionObserverDirective } from '../../../shared/visibility/intersection-observer.directive';
import { CategoryImageTile } from '../../widgets/category-image-tile/category-image-tile';
import type { L1CategoryEntry, L2CategoryEntry } from '../catalogue.records';
import { categoryToOpen } from './category-to-open';

const COLUMNS = 3;

/** Categories, three to a row; the open one has its sub-categories in a drawer below its row. */
@Component({
  selector: 'category-accordion',
  imports: [
    CategoryImageTile,
    IntersectionObserverDirective,
    SaImpression,
    SubCategoryImageWithTitle,
  ],
  templateUrl: './category-accordion.html',
  styleUrl: './category-accordion.css',
})
export class CategoryAccordion {
  private readonly analyticsService = inject(AnalyticsService);
  private readonly routerService = inject(RouterService);
  /**
   * Undefined while the template shows no drawer, hence the optional call in `showDrawer`.
   */
  private readonly drawer = viewChild<ElementRef<HTMLElement>>('drawer');

  readonly accordionData = input<L1CategoryEntry[]>([]);
  /** The category that the page was opened for. */
  readonly linkedCategory = input<{ id?: string }>();
  readonly handleSubCategoryClick = output<{
    subCategoryItem: L2CategoryEntry;
    categoryId: number;
  }>();

  /**
   * Writable, yet recomputed whenever its source changes. `previous.value` includes what a tap has
   * set, so a new link record without an id keeps the customer's choice. The lists are compared by
   * reference: a list that was fetched again counts as new, even with equal content, and
   * `categoryToOpen` decides once more.
   */
  protected readonly openIndex = linkedSignal<OpenFor, number>({
    source: () => ({ categories: this.accordionData(), link: this.linkedCategory() }),
    computation: ({ categories, link }, previous) =>
      // Coming back, the customer finds the drawer that was left open.
      previous && previous.source.categories === categories && !link?.id
        ? previous.value
        : categoryToOpen(categories, link?.id),
  });
  /**
   * Index -1 finds no element, so this is undefined when all are closed.
   */
  protected readonly openCategory = computed(() => this.accordionData()[this.openIndex()]);
  protected readonly openColumn = computed(() => this.openIndex() % COLUMNS);

  /** The drawer stands behind the last category of its row. */
  protected readonly drawerAfter = computed(() => {
    if (!this.openCategory()?.l2Categories.length) return -1;
    // With index 4 the column is 1, so the row ends at 4 - 1 + 3 - 1 = 5. If there are just five
    // categories, the last row is short and the drawer goes behind index 4.
    const rowEnd = this.openIndex() - this.openColumn() + COLUMNS - 1;
    return Math.min(rowEnd, this.accordionData().length - 1);
  });
  /** Brought into view once for each opening. */
  protected readonly isDrawerWatched = linkedSignal(() => !!this.openCategory());

  protected handleCategoryClick(index: number, category: L1CategoryEntry): void {
    // Must be worked out before `openIndex` is set, as it compares the tapped category with the
    // one open until now. Tapping the open one closes it.
    const isOpening = index !== this.openIndex();
    this.openIndex.set(isOpening ? index : -1);
    this.trackClick('category_click', {
      object_name: isOpening ? 'open_category' : 'close_category',
      object_value: String(category.id),
      position: String(index + 1),
      attribute1: this.describe(category),
    });
    // The link has done its work: without it the page comes back as the customer leaves it.
    if (this.linkedCategory()?.id) void this.routerService.clearQueryParams();
  }

  protected subCategoryClick(subCategoryItem: L2CategoryEntry, index: number): void {
    const category = this.openCategory();
    // With no category open there is no id to report or to emit.
    if (!category) return;
    const position = index + 1;
    this.trackClick('subcategory_click', {
      object_name: 'sub_category',
      object_value: String(subCategoryItem.id),
      position: String(position),
      attribute1: JSON.stringify({
        associated_subcat_ids: idsOf(category),
        cat_position: this.openIndex() + 1,
        sub_cat_position: position,
        cat_id: category.id,
      }),
    });
    // Sent after the tracking call, so the click is reported before the parent acts on it.
    this.handleSubCategoryClick.emit({ subCategoryItem, categoryId: category.id });
  }

  protected describe(category: L1CategoryEntry): string {
    return JSON.stringify({ subcat_ids_present: idsOf(category) });
  }

  protected showDrawer(): void {
    // Switched off first, so that further sightings of the same drawer don't scroll the page
    // again. It turns true by itself when `openCategory` changes to another category, even without
    // closing in between.
    this.isDrawerWatched.set(false);
    this.drawer()?.nativeElement.scrollIntoView({ behavior: 'smooth', block: 'end' });
  }

  private trackClick(event_name: string, traits: Record<string, string>): void {
    this.analyticsService.trackClick({ event_name, ...traits });
  }
}

interface OpenFor {
  categories: L1CategoryEntry[];
  link?: { id?: string };
}

const idsOf = ({ l2Categories }: L1CategoryEntry): number[] => l2Categories.map(({ id }) => id);
