/*
 * Fetches what the variants sheet shows for one item id and passes it to the content component.
 * The item and its cart value follow the id as signals, and nothing is drawn until the item is
 * there. Confirming and quantity changes are passed up, while viewing details closes the sheet
 * from here.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { switchMap } from 'rxjs';
import { CartAdapter } from '../../cart/cart.adapter';
import { ProductAdapter } from '../product.adapter';
import { SkuService } from '../sku.service';
import { VariantsModalContent } from './variants-modal-content';

@Component({
  selector: 'variants-modal-content-container',
  imports: [VariantsModalContent],
  template: `
    @if (item(); as item) {
      <variants-modal-content
        [item]="item"
        [itemId]="itemId()"
        [defaultSku]="defaultSku()"
        [itemCartValue]="itemCartValue()"
        [attributeMeta]="attributeMeta()"
        (handleViewDetailsClick)="closeVariantsModal()"
        (handleConfirmClick)="handleConfirmClick.emit()"
        (handleQuantityUpdate)="handleQuantityUpdate.emit($event)"
      />
    }
  `,
})
export class VariantsModalContentContainer {
  private readonly productAdapter = inject(ProductAdapter);
  private readonly cartAdapter = inject(CartAdapter);
  private readonly skuService = inject(SkuService);

  readonly itemId = input.required<number>();
  readonly attributeMeta = input<Record<string, unknown> | null>();
  readonly handleConfirmClick = output<void>();
  readonly handleQuantityUpdate = output<{ qty: number; skuId?: number | null }>();

  private readonly itemId$ = toObservable(this.itemId);
  /**
   * `switchMap` leaves the former item when the id changes, so a late answer for it can't replace
   * the current one.
   */
  protected readonly item = toSignal(
    this.itemId$.pipe(switchMap((id) => this.productAdapter.getItemDetails(id))),
  );
  /**
   * Starts at 0, so the content has a number to work with before the cart has answered.
   */
  protected readonly itemCartValue = toSignal(
    this.itemId$.pipe(switchMap((id) => this.cartAdapter.getItemLevelCartValue(id))),
    { initialValue: 0 },
  );
  /**
   * No preference is passed, so this is the item's usual variant, even if sold out.
   */
  protected readonly defaultSku = computed(() =>
    this.skuService.getDefaultSkuDataFromItem(this.item()),
  );

  /**
   * The sheet is open as long as the adapter holds an item id, so clearing it closes the sheet.
   */
  protected closeVariantsModal(): void {
    this.productAdapter.resetVariantModalItemId();
  }
}
