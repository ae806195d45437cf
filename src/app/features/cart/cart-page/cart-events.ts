import { Injectable, inject } from '@angular/core';
import { CartService } from '../cart.service';
import type { SkuInstrumentation } from '../cart.records';

/** What the page's pieces report beside their names: the cart, and the line or lines concerned. */
@Injectable({ providedIn: 'root' })
export class CartEvents {
  private readonly cartService = inject(CartService);

  attributes(fields: Record<string, unknown> = {}): string {
    return JSON.stringify({ cart_id: this.cartService.getCartId(), ...fields });
  }

  lineAttributes(skuId: number, list: keyof SkuInstrumentation): string {
    const lines = this.cartService.getSkuInstrumentation()[list];
    return this.attributes({ ...lines.find(({ sku_id }) => sku_id === skuId) });
  }

  availableSkuIds(): number[] {
    return this.cartService.getSkuInstrumentation().available_sku.map(({ sku_id }) => sku_id);
  }
}
