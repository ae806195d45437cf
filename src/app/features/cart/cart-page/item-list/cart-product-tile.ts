/*
 * Holds the state of a single cart line: its analytics attributes and its totals, both derived
 * from the line input. Opening, quantity changes and removal are passed out as outputs, so the
 * parent decides what they do.
 */
import { Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { SaClick } from '../../../../core/analytics/sa-click';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../../shared/image/vexa-image';
import { RupeePipe } from '../../../../shared/rupee/rupee.pipe';
import { VexaText } from '../../../../shared/text/vexa-text';
import { AddToCartButtonContainer } from '../../add-to-cart/add-to-cart-button-container';
import { CART_ANALYTICS_EVENTS, CART_ANALYTICS_OBJECTS } from '../../cart-analytics';
import { CartEvents } from '../cart-events';
import type { DrawnLine } from './cart-lines';

/** One line of the cart. */
@Component({
  selector: 'cart-product-tile',
  imports: [AddToCartButtonContainer, RupeePipe, SaClick, VexaIcon, VexaImage, VexaText],
  templateUrl: './cart-product-tile.html',
  styleUrl: './cart-product-tile.css',
})
export class CartProductTile {
  private readonly cartEvents = inject(CartEvents);

  /**
   * The narrowed type guarantees sku_details, so lines have to pass through toDrawnLines first.
   */
  readonly line = input.required<DrawnLine['line']>();
  /** It can only be taken out. */
  readonly isUnavailable = input(false, { transform: booleanAttribute });
  readonly handleOpen = output<void>();
  readonly handleQuantityUpdate = output<void>();
  readonly handleRemove = output<void>();

  protected readonly objects = CART_ANALYTICS_OBJECTS.CLICK;
  protected readonly events = CART_ANALYTICS_EVENTS.CLICK;
  /**
   * Computed again when the line or its availability changes, so a line that becomes unavailable
   * is reported as such.
   */
  protected readonly attributes = computed(() => [
    this.cartEvents.lineAttributes(
      this.line().sku_id,
      this.isUnavailable() ? 'unavailable_sku' : 'available_sku',
    ),
  ]);
  /**
   * Unit prices times quantity. A price of 40, an MRP of 50 and a quantity of 3 give 120 and 150.
   */
  protected readonly totals = computed(() => {
    const { pricing_info: prices, quantity } = this.line();
    // The order matters, since the MRP falls back to the price read just before it. Without
    // pricing info both are 0. These defaults replace undefined, not null.
    const { unit_price: price = 0, unit_mrp: mrp = price } = prices ?? {};
    // An MRP equal to the price, or one that fell back to it, becomes undefined, which tells the
    // template that there is no higher price to show.
    return { price: price * quantity, mrp: mrp === price ? undefined : mrp * quantity };
  });
}
