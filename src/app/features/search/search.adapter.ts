/*
 * Offers the explore widgets from the store and passes the products of a fetched page on to the
 * goods store.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { setItemsToDictAction, setSkusToDictAction } from '../goods/store/product.actions';
import type { CataloguePageResponse } from '../widgets/widget.records';
import { selectSearchExploreWidgets } from './store/search-explore.selectors';

@Injectable({ providedIn: 'root' })
export class SearchAdapter {
  private readonly store = inject(Store);

  readonly homeWidgets$ = this.store.select(selectSearchExploreWidgets);

  /** Tiles read their product from the dictionaries that all pages share. */
  shareProducts({ skuData, itemData }: CataloguePageResponse<unknown>): void {
    // Two separate dispatches: a subscriber can see the SKUs of a page before its items have
    // arrived.
    this.store.dispatch(setSkusToDictAction({ skuData }));
    this.store.dispatch(setItemsToDictAction({ itemData }));
  }
}
