/*
 * Adds to the shared listing layout a switcher that opens on a tap or when the end of the products
 * comes into view. Opening and closing pass through openSwitcher and closeSwitcher, which keep the
 * signal, the bookkeeping fields and the category service in step. How it was opened decides what
 * closes it: scrolling away ends a tapped one, losing sight of the end ends the other.
 */
import { Component, computed, effect, inject, signal } from '@angular/core';
import { whileInFront } from '../../../core/ui/while-in-front';
import { CategoryHeader } from '../../../shared/category-header/category-header';
import { VexaNavigationLoader } from '../../../shared/navigation-loader/vexa-navigation-loader';
import { IntersectionObserverDirective } from '../../../shared/visibility/intersection-observer.directive';
import { VariantsModal } from '../../product/variants-modal/variants-modal';
import { WidgetsContainer } from '../../widgets/registry/widgets-container';
import { CategoryDetailService } from '../category-detail.service';
import { ListingFailure } from '../listing-failure';
import { ListingLayout } from '../listing-layout';
import { ProductTileWithFilters } from '../product-grid/product-tile-with-filters';
import { CategoryFloatingWidget } from './category-floating-widget';
import { CategoryShimmer } from './category-shimmer';
import { SwitcherPlace } from './switcher-place';

/** More than a page still moves after the tap that opened the switcher. */
const SCROLL_PX = 40;

/** One category: its widgets, its products, and a switcher to its other shelves. */
@Component({
  selector: 'vexa-category-details',
  imports: [
    CategoryFloatingWidget,
    CategoryHeader,
    CategoryShimmer,
    IntersectionObserverDirective,
    ListingFailure,
    ProductTileWithFilters,
    VariantsModal,
    VexaNavigationLoader,
    WidgetsContainer,
  ],
  providers: [SwitcherPlace],
  templateUrl: './vexa-category-details.html',
  styleUrl: './vexa-category-details.css',
})
export class VexaCategoryDetails extends ListingLayout {
  private readonly categoryService = inject(CategoryDetailService);

  protected readonly switcherOffset = inject(SwitcherPlace).offset;
  protected readonly selectedL2Category = computed(() =>
    this.categoryService.getSelectedSubCategoryFromPageData(this.pageData()),
  );
  /**
   * Widgets that have not arrived give undefined, which counts as no grid.
   */
  private readonly hasGrid = computed(() =>
    this.widgets()?.some(({ widgetType }) => widgetType === this.gridType),
  );
  protected readonly widgetClosed = signal(true);

  /** What has opened the switcher, so that only its opposite closes it again. */
  private openedAtEnd = false;
  /**
   * Scroll position at the last opening, the point from which handleScroll measures.
   */
  private openedAt = 0;
  private scrollTop = 0;
  private hasScrolled = false;
  protected isFiltering = false;

  constructor() {
    super();
    // The bare read makes page data the trigger. New data starts afresh: with hasScrolled false,
    // an end marker that is in view at once, as in a short list, does not open the switcher before
    // the user has scrolled.
    effect(() => {
      this.pageData();
      this.hasScrolled = false;
      this.closeSwitcher();
    });
    // Left open it would keep the tiles of every other page from opening their products.
    whileInFront(() => () => this.closeSwitcher());
  }

  protected handleWidgetToggleStatus(closed: boolean): void {
    if (closed) this.closeSwitcher();
    else this.openSwitcher();
  }

  /**
   * Resets all three together; a leftover openedAtEnd would stop scrolling from closing a switcher
   * later opened by a tap.
   */
  protected closeSwitcher(): void {
    this.widgetClosed.set(true);
    this.openedAtEnd = false;
    this.categoryService.setPDPNavigation(false);
  }

  /** Only among products does the switcher open, or close, by itself. */
  protected handleScroll(event: Event): void {
    if (!this.hasGrid()) return;
    // Stored even while the switcher is closed, because openSwitcher takes it as the starting
    // point.
    this.scrollTop = (event.target as Element).scrollTop;
    this.hasScrolled = true;
    const moved = Math.abs(this.scrollTop - this.openedAt);
    // Opened by a tap at 300, the switcher stays through 340 and closes at 341, or upwards at 259.
    if (!this.widgetClosed() && !this.openedAtEnd && moved > SCROLL_PX) this.closeSwitcher();
  }

  protected handleEndVisible(): void {
    // With no sub-categories there is nothing to offer, and one already opened by a tap must not
    // be marked as opened at the end.
    if (!this.subCategories().length || !this.widgetClosed()) return;
    // hasScrolled is set in handleScroll only past its grid check, so a page without a product
    // grid stops here as well.
    if (!this.hasScrolled || this.isFiltering) return;
    this.openSwitcher();
    this.openedAtEnd = true;
  }

  protected handleEndHidden(): void {
    // A switcher opened by a tap stays open when the end goes out of view.
    if (this.openedAtEnd) this.closeSwitcher();
  }

  /**
   * Leaves openedAtEnd alone: it is false after any close, and handleEndVisible sets it
   * afterwards.
   */
  private openSwitcher(): void {
    this.openedAt = this.scrollTop;
    this.widgetClosed.set(false);
    this.categoryService.setPDPNavigation(true);
  }
}
