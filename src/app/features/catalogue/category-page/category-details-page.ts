import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular';
import { PageTimingService } from '../../../core/analytics/page-timing.service';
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
  private readonly route = inject(ActivatedRoute).snapshot;

  private readonly categoryId = this.route.paramMap.get('categoryId') ?? '';
  private subCategoryId = this.queryParam('subCategoryId');
  protected readonly selectedFilter = this.queryParam('selectedFilter');
  protected readonly attributeMeta = {
    cat_id: this.categoryId,
    subcat_id: this.subCategoryId,
    referrer_item_id: this.queryParam('referrerItemId'),
    referrer_widget_id: this.queryParam('referrerWidgetId'),
  };

  protected readonly category = listingOf(
    this,
    this.categoryAdapter,
    this.categoryAdapter.categoryPageData$,
  );

  constructor() {
    this.fetchCategoryPageData();
  }

  ionViewWillEnter(): void {
    this.pageTiming.recordEntered();
    // A category opened meanwhile has taken its answer.
    const isForgotten = this.category().isLoading && !this.categoryAdapter.isHeldFor(this);
    if (isForgotten) this.fetchCategoryPageData();
  }

  protected fetchCategoryPageData(): void {
    this.categoryAdapter.fetchCategoryPageData(this, this.categoryId, this.subCategoryId);
  }

  protected handleSubCategoryClick({ id }: L2CategoryEntry): void {
    this.subCategoryId = String(id);
    this.fetchCategoryPageData();
    void this.routerService.goToCategoryDetailsPage(this.categoryId, {
      queryParams: { subCategoryId: this.subCategoryId },
      replaceUrl: true,
    });
  }

  private queryParam(name: string): string | undefined {
    return this.route.queryParamMap.get(name) ?? undefined;
  }
}
