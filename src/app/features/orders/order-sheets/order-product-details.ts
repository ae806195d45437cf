/*
 * Tells the customer that a product is unavailable and shows its tile with the price. Clicks on
 * the tile are off, so it can't report the deprecated product a second time from inside the sheet.
 * The button only emits, and what follows is up to the parent.
 */
import { Component, input, output } from '@angular/core';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaText } from '../../../shared/text/vexa-text';
import { OrderProductTile } from '../order-product-tile/order-product-tile';
import type { OrderSkuInfo } from '../orders.records';

/** Stands in for the page of a product that is no longer sold. */
@Component({
  selector: 'order-product-details',
  imports: [OrderProductTile, VexaButton, VexaText],
  template: `
    <header>
      <vexa-text type="h5Bold" role="heading" aria-level="2">Product Unavailable</vexa-text>
      <vexa-text class="subtitle" type="b3Regular"
        >Sorry, we don't carry this product anymore.</vexa-text
      >
    </header>
    <order-product-tile showPriceInfo [skuData]="skuData()" [allowItemClick]="false" />
    <vexa-button
      class="mainButton"
      textType="bt2"
      text="Got it"
      (handleClick)="handleCtaClick.emit()"
    />
  `,
  styleUrl: './order-sheet.css',
})
export class OrderProductDetails {
  /**
   * May be missing: the tile accepts that too, and heading and button don't depend on it.
   */
  readonly skuData = input<OrderSkuInfo | null>();
  readonly handleCtaClick = output<void>();
}
