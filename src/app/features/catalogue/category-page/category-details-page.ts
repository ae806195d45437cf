/*
 * Connects one category route to the store and to the view that draws it. The ids come from the
 * route once, the constructor asks for the data, and listingOf turns the adapter's state into what
 * the template binds. A chosen shelf changes the id, fetches again and updates the address.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular';
import { PageTimingService } from '../../../core/analytics/page-timing.service';
import { queryParam } from '../../../core/navigation/route-params';
import { RouterService } from '../../../core/navigation/router.service';
import type { L2CategoryEntry } from '../catalogue.records';
import { CategoryPageAdapter } from '../category-page.adapter';
import { listingOf } from '../own-listing';
import { VexaCategoryDetails } from './vexa-category-details';

@Component({
  selector: 'category-details-page',
  imports: [VexaCategoryDetails],
  template: `
    <vexa-category-details
      [isLoading]="category().isLoading"
      [isError]="category().isError"
      [pageData]="category().pageData"
      [widgets]="category().widgets"
      [selectedFilter]="selectedFilter"
      [attributeMeta]="attributeMeta"
      (handleSubCategoryClick)="handleSubCategoryClick($event)"
      (retry)="fetchCategoryPageData()"
    />
  `,
})
export class CategoryDetailsPage implements ViewWillEnter {
  private readonly categoryAdapter = inject(CategoryPageAdapter);
  private readonly routerService = inject(RouterService);
  private readonly pageTiming = inject(PageTimingService);

  /**
   * Read once from the snapshot, with an empty string if the parameter is absent. Field
   * initialisers run in order, so both ids must stand above attributeMeta, which uses them.
   */
  private readonly categoryId = inject(ActivatedRoute).snapshot.paramMap.get('categoryId') ?? '';
  private subCategoryId = queryParam('subCategoryId');
  protected readonly selectedFilter = queryParam('selectedFilter');
  protected readonly attributeMeta = {
    cat_id: this.categoryId,
    subcat_id: this.subCategoryId,
    referrer_item_id: queryParam('referrerItemId'),
    referrer_widget_id: queryParam('referrerWidgetId'),
  };

  protected readonly category = listingOf(
    this,
    this.categoryAdapter,
    this.categoryAdapter.categoryPageData$,
  );

  /**
   * Runs after the field initialisers, so the ids are read and the listing is set up before the
   * request goes out.
   */
  constructor() {
    this.fetchCategoryPageData();
  }

  ionViewWillEnter(): void {
    this.pageTiming.recordEntered();
    // A category opened meanwhile has taken its answer.
    const isForgotten = this.category().isLoading && !this.categoryAdapter.isHeldFor(this);
    // Ionic can keep a covered page alive, so coming back does not run the constructor. If
    // category 5 was still loading when 6 asked, 5 is no longer the reader and asks again; on its
    // first entry it still is, and no second request goes out.
    if (isForgotten) this.fetchCategoryPageData();
  }

  /**
   * Also serves retry, and so repeats the request for the shelf chosen last.
   */
  protected fetchCategoryPageData(): void {
    this.categoryAdapter.fetchCategoryPageData(this, this.categoryId, this.subCategoryId);
  }

  protected handleSubCategoryClick({ id }: L2CategoryEntry): void {
    // Set before the fetch, which reads this field.
    this.subCategoryId = String(id);
    this.fetchCategoryPageData();
    // Replacing the history entry lets Back leave the category instead of stepping through the
    // shelves chosen in it.
    void this.routerService.goToCategoryDetailsPage(this.categoryId, {
      queryParams: { subCategoryId: this.subCategoryId },
      replaceUrl: true,
    });
  }
}
