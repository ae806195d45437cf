/*
 * Shows the sub-categories of a collection in a row, passes the chosen one to the parent and keeps
 * the selected one in view. Once start has received the row's element, an effect scrolls to the
 * selection after rendering, until the customer taps an entry. A long row may also animate, if the
 * shared animation service still allows it. Clicks and swipes are tracked here only for a row that
 * did animate.
 */
import {
  Component,
  afterRenderEffect,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { RudderService } from '../../../core/analytics/rudder.service';
import { SaImpression } from '../../../core/analytics/sa-impression';
import {
  type HorizontalScrollEvent,
  VexaHorizontal,
} from '../../../shared/horizontal/vexa-horizontal';
import { SubCategoryImageWithTitle } from '../../../shared/sub-category-image-with-title/sub-category-image-with-title';
import type { L2CategoryEntry } from '../catalogue.records';
import { COLLECTION_SUB_CATEGORY_ANALYTICS } from './collection-analytics';
import { SubCatAnimationService } from './sub-cat-animation.service';

const { EVENT_NAME, IMPRESSION } = COLLECTION_SUB_CATEGORY_ANALYTICS;
/** More than this don't fit, and the row shows so by moving once. */
const MAX_AT_REST = 4;

/** The shelves of a collection, to choose one. */
@Component({
  selector: 'collection-sub-categories',
  imports: [SaImpression, SubCategoryImageWithTitle, VexaHorizontal],
  templateUrl: './collection-sub-categories.html',
  styleUrl: './collection-sub-categories.css',
})
export class CollectionSubCategories {
  private readonly rudderService = inject(RudderService);
  private readonly animationService = inject(SubCatAnimationService);

  readonly subCategories = input<L2CategoryEntry[]>([]);
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();
  readonly collectionId = input<number>();

  readonly handleSubCategoryClick = output<L2CategoryEntry>();

  protected readonly names = { event: EVENT_NAME.SUB_CAT, object: IMPRESSION.SUB_CAT };
  protected readonly animateSubCategory = signal(false);
  private readonly row = signal<HTMLElement | null>(null);
  private readonly firstId = computed(() => this.subCategories()[0]?.id);
  /**
   * Gives -1 when nothing is selected; showSelected then finds no child at that index and leaves
   * the row alone.
   */
  private readonly selectedIndex = computed(() =>
    this.subCategories().findIndex(({ selected }) => selected),
  );
  /**
   * Set by the first tap and not reset, so later selections don't move the row. As a plain field
   * it doesn't wake the render effect, which only reads it when it runs.
   */
  private isUserClicked = false;

  constructor() {
    // Both signals are read inside the callback, so the effect runs again when the row arrives or
    // the selection changes. By then the entries are laid out and can be measured.
    afterRenderEffect({ write: () => this.showSelected(this.row(), this.selectedIndex()) });
  }

  protected start(row: HTMLElement): void {
    this.row.set(row);
    const isLong = this.subCategories().length > MAX_AT_REST;
    if (!isLong || !this.animationService.isSubCategoryAnimation()) return;
    // The row keeps a flag of its own, because increaseCounter may withdraw the shared permission
    // with this very call. With a limit of 3, the third row still animates and a fourth doesn't.
    this.animateSubCategory.set(true);
    this.animationService.increaseCounter();
    this.rudderService.trackImpression({
      ...this.traits(EVENT_NAME.HORIZONTAL_SUBCATEGORY_ANIMATION_IMPRESSION, 'impression', {
        default_subcat_id: this.firstId(),
        col_id: String(this.collectionId()),
      }),
      object_value: String(this.collectionId()),
    });
  }

  protected describe(index: number): string[] {
    return [JSON.stringify({ ...this.analyticsAttributeMeta(), sub_cat_position: index })];
  }

  protected subCategoryClick(subCategory: L2CategoryEntry): void {
    // Set before the event goes out, so that a selection the parent changes in response no longer
    // scrolls the row.
    this.isUserClicked = true;
    this.handleSubCategoryClick.emit(subCategory);
    if (!this.animateSubCategory()) return;
    this.rudderService.trackClick({
      ...this.traits(EVENT_NAME.HORIZONTAL_SUBCATEGORY_ANIMATION_CLICK, 'click', {
        col_id: this.collectionId(),
        subcat_name: subCategory.name,
        default_subcat_id: this.firstId(),
      }),
      object_value: String(subCategory.id),
    });
  }

  protected handleHorizontalScroll({ direction, scrollPosition }: HorizontalScrollEvent): void {
    if (!this.animateSubCategory()) return;
    this.rudderService.trackClick({
      ...this.traits(EVENT_NAME.HORIZONTAL_SUBCATEGORY_ANIMATION_SWIPE, 'swipe', {
        swipe_type: direction,
        total_pixel: this.row()?.scrollWidth,
        swiped_pixel: scrollPosition,
        default_subcat_id: this.firstId(),
      }),
      object_value: String(this.collectionId()),
    });
  }

  /**
   * The attributes travel as one JSON string, which drops undefined values: with an empty list,
   * default_subcat_id is missing from it.
   */
  private traits(event_name: string, event_type: string, attributes: Record<string, unknown>) {
    return {
      event_name,
      event_type,
      object_name: IMPRESSION.HORIZONTAL_SUBCATEGORY_ANIMATION,
      attribute1: JSON.stringify(attributes),
    };
  }

  /** Moves the row only, and not under the customer's finger. */
  private showSelected(row: HTMLElement | null, index: number): void {
    // Relies on the row's children standing in the order of subCategories, with no other element
    // before them.
    const chip = row?.children[index] as HTMLElement | undefined;
    if (!row || !chip || this.isUserClicked) return;
    const { left, right } = chip.getBoundingClientRect();
    const place = row.getBoundingClientRect();
    // At most one term counts for an entry narrower than the row. In a row from 0 to 360, an entry
    // from 380 to 446 adds 86, one from -20 to 46 takes off 20, and one fully inside changes
    // nothing.
    row.scrollLeft += Math.min(0, left - place.left) + Math.max(0, right - place.right);
  }
}
