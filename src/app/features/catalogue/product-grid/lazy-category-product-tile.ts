import { Component, computed, inject, input, output } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { type Observable, map, of, switchMap } from 'rxjs';
import { EntityType } from '../../../core/constants/widgets';
import { CartAdapter } from '../../cart/cart.adapter';
import { ProductAdapter } from '../../product/product.adapter';
import type { ProductItem, ProductSku } from '../../product/product.records';
import { CategoryProductTile } from '../../product/product-tile/category-product-tile';
import { SkuService } from '../../product/sku.service';

interface Shown {
  sku?: ProductSku;
  item?: ProductItem;
}

/** A cell of the grid: the entry's product as the store has it, in the variant that the cart holds. */
@Component({
  selector: 'lazy-category-product-tile',
  imports: [CategoryProductTile],
  template: `
    <category-product-tile
      [item]="shown()?.item"
      [itemId]="itemId()"
      [sku]="shown()?.sku"
      [hideProposition]="layoutMeta()?.hideProposition"
      [analyticsAttributeMeta]="analyticsAttributeMeta()"
      (handleQuantityUpdate)="handleQuantityUpdate.emit($event)"
    />
  `,
  styles: ':host { display: block; }',
})
export class LazyCategoryProductTile {
  private readonly productAdapter = inject(ProductAdapter);
  private readonly cartAdapter = inject(CartAdapter);
  private readonly skuService = inject(SkuService);

  readonly entityId = input<number>();
  readonly entityType = input<EntityType>();
  readonly layoutMeta = input<{ hideProposition: boolean }>();
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();
  readonly handleQuantityUpdate = output<{ qty: number; skuId?: number | null }>();

  protected readonly itemId = computed(() =>
    this.entityType() === EntityType.ITEM ? this.entityId() : undefined,
  );
  private readonly entity = computed(() => ({ id: this.entityId(), type: this.entityType() }));
  protected readonly shown = toSignal(
    toObservable(this.entity).pipe(switchMap(({ id, type }) => this.follow(id, type))),
  );

  private follow(id?: number, type?: EntityType): Observable<Shown> {
    if (!id) return of({});
    if (type === EntityType.ITEM) return this.followItem(id);
    return this.productAdapter.getSkuDetails(id).pipe(map((sku) => ({ sku })));
  }

  private followItem(id: number): Observable<Shown> {
    return this.productAdapter.getItemDetails(id).pipe(
      switchMap((item) =>
        this.cartAdapter.getAllVariantsInCart(this.skuService.getVariantSkus(item)).pipe(
          map((inCart) => ({
            item,
            sku: this.skuService.getSelectedSkuWhenItemInCart(item, inCart),
          })),
        ),
      ),
    );
  }
}
