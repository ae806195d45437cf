import { type Signal, inject } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { type Observable, map, of, switchMap } from 'rxjs';
import { EntityType } from '../../core/constants/widgets';
import { CartAdapter } from '../cart/cart.adapter';
import { ProductAdapter } from './product.adapter';
import type { ProductItem, ProductSku } from '../goods/goods.records';
import { SkuService } from './sku.service';

/** What a widget's entry names: one variant, or a product with all of them. */
export interface ProductEntity {
  id?: number;
  type?: EntityType;
  /** Shown while the cart holds no variant, if it is in stock. */
  preferredSkuId?: number;
  /** Always the usual variant, whatever the cart holds. */
  isFixed?: boolean;
}

export interface ShownProduct {
  sku?: ProductSku;
  item?: ProductItem;
}

/** The entity as the store has it, in the variant that the cart holds. */
export function shownProduct(entity: Signal<ProductEntity>): Signal<ShownProduct | undefined> {
  const productAdapter = inject(ProductAdapter);
  const cartAdapter = inject(CartAdapter);
  const skuService = inject(SkuService);

  const skuOf = (item?: ProductItem, preferredSkuId?: number, inCart: readonly number[] = []) =>
    inCart.length
      ? skuService.getSelectedSkuWhenItemInCart(item, inCart)
      : skuService.getDefaultSkuDataFromItem(item, preferredSkuId);

  const follow = ({
    id,
    type,
    preferredSkuId,
    isFixed,
  }: ProductEntity): Observable<ShownProduct> => {
    if (!id) return of({});
    if (type === EntityType.SKU)
      return productAdapter.getSkuDetails(id).pipe(map((sku) => ({ sku })));
    if (type !== EntityType.ITEM) return of({});
    return productAdapter
      .getItemDetails(id)
      .pipe(
        switchMap((item) =>
          (isFixed
            ? of([])
            : cartAdapter.getAllVariantsInCart(skuService.getVariantSkus(item))
          ).pipe(map((inCart) => ({ item, sku: skuOf(item, preferredSkuId, inCart) }))),
        ),
      );
  };

  return toSignal(toObservable(entity).pipe(switchMap(follow)));
}
