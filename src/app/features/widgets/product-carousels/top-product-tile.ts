/*
 * Extends the common product tile with a rank and with a picture, title and footer of its own.
 * Product, variant and analytics attributes come in through the inputs of the base class, whose
 * styles are loaded before this tile's, so that on equal terms the later ones win.
 */
import { Component, input } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaVirtualScrollImpression } from '../../../core/analytics/sa-virtual-scroll-impression';
import { VexaImage } from '../../../shared/image/vexa-image';
import { RupeePipe } from '../../../shared/rupee/rupee.pipe';
import { AddToCartButtonContainer } from '../../cart/add-to-cart/add-to-cart-button-container';
import { ProductTile } from '../../product/product-tile/product-tile';

/** A product with its rank, and what speaks for it. */
@Component({
  selector: 'top-product-tile',
  imports: [AddToCartButtonContainer, RupeePipe, SaClick, SaVirtualScrollImpression, VexaImage],
  templateUrl: './top-product-tile.html',
  styleUrls: ['../../product/product-tile/product-tile.css', './top-product-tile.css'],
})
export class TopProductTile extends ProductTile {
  readonly specialImageUrl = input<string>();
  readonly specialSkuTitle = input<string>();
  readonly specialFooter = input<string>();
  /** From 1. */
  readonly itemIndex = input.required<number>();
  readonly widgetId = input<number>();

  /**
   * The tile's own values come last and replace the same names in the attributes handed in, while
   * others, such as the position, stay.
   */
  protected override reportedAttributes(): Record<string, unknown> {
    return {
      ...this.analyticsAttributeMeta(),
      social_proof: this.specialFooter(),
      sku_title_text: this.specialSkuTitle(),
      widget_id: this.widgetId(),
    };
  }
}
