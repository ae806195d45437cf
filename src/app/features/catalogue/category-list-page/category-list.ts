/*
 * Presents the category list from data its parent passes in, and loads nothing itself. An effect
 * reports to the page timing once loading is over, a tap on a sub-category turns into a
 * navigation, and a wish to try again leaves through an output for the parent to act on.
 */
import { Component, effect, inject, input, output, signal } from '@angular/core';
import { PageTimingService } from '../../../core/analytics/page-timing.service';
import { RouterService } from '../../../core/navigation/router.service';
import { CategoryHeader } from '../../../shared/category-header/category-header';
import { VexaNavigationLoader } from '../../../shared/navigation-loader/vexa-navigation-loader';
import { VexaText } from '../../../shared/text/vexa-text';
import { IntersectionObserverDirective } from '../../../shared/visibility/intersection-observer.directive';
import type { CategoryListState, L2CategoryEntry } from '../catalogue.records';
import { ListingFailure } from '../listing-failure';
import { CategoryAccordion } from './category-accordion';
import { CategoryListShimmer } from './category-list-shimmer';

/** All categories of the shop. */
@Component({
  selector: 'category-list',
  imports: [
    CategoryAccordion,
    CategoryHeader,
    CategoryListShimmer,
    IntersectionObserverDirective,
    ListingFailure,
    VexaNavigationLoader,
    VexaText,
  ],
  templateUrl: './category-list.html',
  styleUrl: './category-list.css',
})
export class CategoryList {
  private readonly routerService = inject(RouterService);

  readonly categoryListPageData = input<CategoryListState['pageData']>();
  readonly categoryListWidgets = input<CategoryListState['widgets']>();
  /**
   * Starts as true, so a parent that has not bound it yet gets the loading state and no timing is
   * recorded.
   */
  readonly isLoading = input(true);
  readonly isError = input(false);
  readonly linkedCategory = input<{ id?: string }>();
  readonly retry = output<void>();

  /** While the heading is in view the header above it needs no title. */
  protected readonly isHeadingInView = signal(true);

  constructor() {
    const pageTiming = inject(PageTimingService);
    // Runs again whenever isLoading changes; isError is not consulted, so a load that ends in
    // failure is recorded too.
    effect(() => {
      if (!this.isLoading()) pageTiming.recordLoaded();
    });
  }

  protected handleSubCategoryClick(click: {
    subCategoryItem: L2CategoryEntry;
    categoryId: number;
  }): void {
    const { subCategoryItem, categoryId } = click;
    // A missing or zero id on either side ends here, since the target needs both: category 7 with
    // shelf 12 opens category 7 with subCategoryId 12 in the query.
    if (!categoryId || !subCategoryItem.id) return;
    void this.routerService.goToCategoryDetailsPage(categoryId, {
      queryParams: { subCategoryId: subCategoryItem.id },
    });
  }
}
