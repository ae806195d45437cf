/*
 * Stands between the product page and the store. A fetch only dispatches a request; its outcome is
 * seen through the select methods, whose streams emit the current value on subscribing and then
 * every change. Page data and sections come from the product details state, while the item record
 * comes from the goods selectors.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import type { Observable } from 'rxjs';
import type { ProductDetailsPageData, ProductSection } from './product-details.records';
import type { ProductItem } from '../goods/goods.records';
import { fetchProductDetailsRequestAction } from './store/product-details.actions';
import {
  selectProductDetailsItemId,
  selectProductDetailsPageData,
  selectWidgetDataDict,
} from './store/product-details.selectors';
import { selectItemById } from '../goods/store/product.selectors';

@Injectable({ providedIn: 'root' })
export class ProductDetailsAdapter {
  private readonly store = inject(Store);

  /**
   * Returns before anything is loaded, so callers have to subscribe to the selections for the
   * result.
   */
  fetchProductDetailsData(itemId: number | string, skuId?: number | string): void {
    this.store.dispatch(fetchProductDetailsRequestAction({ itemId, skuId }));
  }

  /** Whose page the store holds. */
  selectItemId(): Observable<string> {
    return this.store.select(selectProductDetailsItemId);
  }

  selectPageData(): Observable<ProductDetailsPageData | null> {
    return this.store.select(selectProductDetailsPageData);
  }

  selectWidgetDataDict(): Observable<Record<string, ProductSection> | null> {
    return this.store.select(selectWidgetDataDict);
  }

  /**
   * Looks up the id it is given, which need not be the one whose page is held.
   */
  selectItemData(itemId: number | string): Observable<ProductItem | undefined> {
    return this.store.select(selectItemById(itemId));
  }
}
