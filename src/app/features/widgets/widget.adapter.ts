import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import type { Observable } from 'rxjs';
import type { ProductItem, ProductSku } from '../product/product.records';
import { selectItemById, selectSkuById } from '../product/store/product.selectors';
import { selectWalletBalance } from '../wallet/store/wallet.selectors';
import { selectShowGiftIcon } from '../home/store/home.selectors';

/** What widgets may know of the store. */
@Injectable({ providedIn: 'root' })
export class WidgetAdapter {
  private readonly store = inject(Store);

  readonly selectWalletBalance$ = this.store.select(selectWalletBalance);
  readonly selectShowGiftIcon$ = this.store.select(selectShowGiftIcon);

  getSkuById(skuId: number | string): Observable<ProductSku | undefined> {
    return this.store.select(selectSkuById(skuId));
  }

  getItemById(itemId: number | string): Observable<ProductItem | undefined> {
    return this.store.select(selectItemById(itemId));
  }
}
