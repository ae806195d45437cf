/*
 * Connects one collection route to the store and to its layout. The constructor sends the first
 * request, listingOf gives the page its own view of the shared state, and the template binds that
 * view to the layout. Choosing a shelf or retrying runs through the same fetch method, which reads
 * the current shelf from a signal.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular';
import { PageTimingService } from '../../../core/analytics/page-timing.service';
import { PlatformService } from '../../../core/native/platform.service';
import { queryParam } from '../../../core/navigation/route-params';
import type { L2CategoryEntry } from '../catalogue.records';
import { CollectionPageAdapter } from '../collection-page.adapter';
import { listingOf } from '../own-listing';
import { CollectionLayout } from './collection-layout';

const STATUS_BAR_COLOUR = '#ffffff';

@Component({
  selector: 'collection-page',
  imports: [CollectionLayout],
  template: `
    <collection-layout
      [isLoading]="collection().isLoading"
      [isError]="collection().isError"
      [pageData]="collection().pageData"
      [widgets]="collection().widgets"
      [selectedFilter]="selectedFilter"
      [attributeMeta]="attributeMeta()"
      (handleSubCategoryClick)="handleSubCategoryClick($event)"
      (retry)="fetchCollectionPageData()"
    />
  `,
})
export class CollectionPage implements ViewWillEnter {
  private readonly adapter = inject(CollectionPageAdapter);
  private readonly platformService = inject(PlatformService);
  private readonly pageTiming = inject(PageTimingService);

  private readonly collectionId =
    inject(ActivatedRoute).snapshot.paramMap.get('collectionId') ?? '';
  /**
   * Starts from the query and then follows the user's choice; as a signal it also brings
   * attributeMeta up to date.
   */
  private readonly subCategoryId = signal(queryParam('subCategoryId'));
  protected readonly selectedFilter = queryParam('selectedFilter');
  /**
   * Null instead of undefined keeps the key in the JSON the layout builds, where undefined would
   * drop out.
   */
  private readonly referrerWidgetId = queryParam('referrer_widget_id') ?? null;
  protected readonly attributeMeta = computed(() => ({
    referrer_widget_id: this.referrerWidgetId,
    col_id: this.collectionId,
    subcat_id: this.subCategoryId(),
  }));

  protected readonly collection = listingOf(this, this.adapter, this.adapter.collectionPageData$);

  /**
   * The fields above are initialised by now, so the request carries the ids read from the route.
   */
  constructor() {
    this.fetchCollectionPageData();
  }

  ionViewWillEnter(): void {
    // Set on each entry, since a page kept alive beneath another is entered again without being
    // constructed again.
    void this.platformService.setStatusBarCustom(STATUS_BAR_COLOUR, true);
    this.pageTiming.recordEntered();
    // A collection opened meanwhile has taken its answer.
    const isForgotten = this.collection().isLoading && !this.adapter.isHeldFor(this);
    // If collection 1 was loading when 2 asked, 1 sends its request again on return. One that has
    // finished loading keeps what it has and asks for nothing.
    if (isForgotten) this.fetchCollectionPageData();
  }

  protected fetchCollectionPageData(): void {
    this.adapter.fetchCollectionPageData(this, this.collectionId, this.subCategoryId());
  }

  protected handleSubCategoryClick({ id }: L2CategoryEntry): void {
    // Must come before the fetch, which reads the signal; a later retry then asks for the same
    // shelf. No navigation follows, so the address keeps the shelf it was opened with.
    this.subCategoryId.set(String(id));
    this.fetchCollectionPageData();
  }
}
