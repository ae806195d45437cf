import { Component, booleanAttribute, input, output } from '@angular/core';
import type { SkuPrices } from '../cart-line';

/** Puts a SKU into the cart from wherever it is shown, and follows its quantity there. */
@Component({ selector: 'add-to-cart-button-container', template: '' })
export class AddToCartButtonContainer {
  readonly skuId = input<number | null>();
  readonly itemId = input<number | null>();
  readonly step = input(1);
  readonly maxQty = input<number | null | undefined>(10);
  readonly isOOS = input(false, { transform: booleanAttribute });
  /** Names the choice between variants; the button then opens them. */
  readonly variantOptions = input<string | null>();
  /** The first day on which the SKU can be delivered, when that isn't tomorrow. */
  readonly nextAvailableDate = input<string | null>();
  readonly primaryText = input<string | null | undefined>('PICK');
  readonly skuPricingInfo = input<SkuPrices | null>();
  readonly isLargeButtonType = input(false, { transform: booleanAttribute });
  /** What the tile reports of itself; a search result's also travel with the line. */
  readonly addToCartAttributes = input<Record<string, unknown> | null>();
  /** The server checks each change at once; else it does when the cart is opened. */
  readonly shouldValidateOnEachATC = input(false, { transform: booleanAttribute });
  readonly oosBtnInfo = input<{ title?: string; subtitle?: string } | null>();
  readonly variantSkuIds = input<readonly number[] | null | undefined>([]);

  readonly handleQuantityUpdate = output<{ qty: number; skuId?: number | null }>();
}
