/*
 * Connects the category list to its data and to the link it was opened with. The constructor asks
 * the adapter for the data once, and the adapter's streams come back as signals that the template
 * passes down. Each entry to the page sets the status bar, records the time and reads the link
 * again, but doesn't fetch; a further fetch comes from the list's `retry` event.
 */
import { Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ViewWillEnter } from '@ionic/angular';
import { PageTimingService } from '../../../core/analytics/page-timing.service';
import { PlatformService } from '../../../core/native/platform.service';
import { RouterService } from '../../../core/navigation/router.service';
import { CategoryListAdapter } from '../category-list.adapter';
import { CategoryList } from './category-list';

const STATUS_BAR_COLOUR = '#ffffff';

@Component({
  selector: 'category-list-page',
  imports: [CategoryList],
  template: `
    <category-list
      [categoryListPageData]="pageData()"
      [categoryListWidgets]="widgets()"
      [isLoading]="isLoading()"
      [isError]="isError()"
      [linkedCategory]="linkedCategory()"
      (retry)="fetchCategoryListMeta()"
    />
  `,
})
export class CategoryListPage implements ViewWillEnter {
  private readonly categoryListAdapter = inject(CategoryListAdapter);
  private readonly platformService = inject(PlatformService);
  /**
   * Must stand above `linkedCategory`, whose first value already calls `readLink` while the fields
   * are being set up. The same holds for the adapter and the signals made from it.
   */
  private readonly routerService = inject(RouterService);
  private readonly pageTiming = inject(PageTimingService);

  protected readonly pageData = toSignal(this.categoryListAdapter.categoryListPageData$);
  protected readonly widgets = toSignal(this.categoryListAdapter.categoryListWidgets$);
  /**
   * `requireSync` keeps undefined out of the type, but throws if the stream has no value at the
   * moment of subscribing.
   */
  protected readonly isLoading = toSignal(this.categoryListAdapter.isLoading$, {
    requireSync: true,
  });
  protected readonly isError = toSignal(this.categoryListAdapter.isError$, { requireSync: true });
  /** A new record with each entry, so that the same link opens its category again. */
  protected readonly linkedCategory = signal(this.readLink());

  constructor() {
    this.fetchCategoryListMeta();
  }

  ionViewWillEnter(): void {
    void this.platformService.setStatusBarCustom(STATUS_BAR_COLOUR, true, false);
    this.pageTiming.recordEntered();
    // Signals compare objects by reference, so the fresh record counts as a change even when the
    // id is the same.
    this.linkedCategory.set(this.readLink());
  }

  protected fetchCategoryListMeta(): void {
    this.categoryListAdapter.fetchCategoryListPageData();
  }

  private readLink(): { id?: string } {
    return { id: this.routerService.getQueryParamFromActiveRoute('categoryId') };
  }
}
