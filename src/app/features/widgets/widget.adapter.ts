/*
 * Gives widgets the wallet balance, SKUs and items as streams, without a way to change the store.
 * A stream emits the present value on subscribing and again when the selected value changes.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import type { Observable } from 'rxjs';
import type { ProductItem, ProductSku } from '../goods/goods.records';
import { selectItemById, selectSkuById } from '../goods/store/product.selectors';
import { selectWalletBalance } from '../wallet/store/wallet.selectors';

/** What widgets may know of the store. */
@Injectable({ providedIn: 'root' })
export class WidgetAdapter {
  private readonly store = inject(Store);

  readonly selectWalletBalance$ = this.store.select(selectWalletBalance);

  /**
   * Each call makes a new stream, so keep the result instead of calling this from a template.
   */
  getSkuById(skuId: number | string): Observable<ProductSku | undefined> {
    return this.store.select(selectSkuById(skuId));
  }

  getItemById(itemId: number | string): Observable<ProductItem | undefined> {
    return this.store.select(selectItemById(itemId));
  }
}
