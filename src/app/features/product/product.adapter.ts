/*
 * Gives access to the item and SKU records in the store and to the id of the item whose variant
 * modal is wanted. Reads are live streams and writes are dispatched actions, so a new id comes
 * back through the stream and not from the setter.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import type { Observable } from 'rxjs';
import type { ProductItem, ProductSku } from '../goods/goods.records';
import { resetVariantModalItemId, setVariantModalItemId } from '../goods/store/product.actions';
import {
  selectCronUpdateCounter,
  selectItemById,
  selectSkuById,
  selectVariantModalItemId,
} from '../goods/store/product.selectors';

@Injectable({ providedIn: 'root' })
export class ProductAdapter {
  /**
   * Has to stay above the two streams, whose initializers already use it.
   */
  private readonly store = inject(Store);

  readonly variantModalItemId$ = this.store.select(selectVariantModalItemId);
  readonly cronUpdateCounter$ = this.store.select(selectCronUpdateCounter);

  getItemDetails(itemId: number | string): Observable<ProductItem | undefined> {
    return this.store.select(selectItemById(itemId));
  }

  getSkuDetails(skuId: number | string): Observable<ProductSku | undefined> {
    return this.store.select(selectSkuById(skuId));
  }

  setVariantModalItemId(itemId: number): void {
    this.store.dispatch(setVariantModalItemId({ itemId }));
  }

  /**
   * Afterwards the modal's stream holds null.
   */
  resetVariantModalItemId(): void {
    this.store.dispatch(resetVariantModalItemId());
  }
}
