import { NgTemplateOutlet } from '@angular/common';
import { Component, DOCUMENT, DestroyRef, inject } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';

/** Stands in the cart's shape until the server has priced it. */
@Component({
  selector: 'cart-shimmer',
  imports: [NgTemplateOutlet, Shimmer],
  templateUrl: './cart-shimmer.html',
  styleUrl: './cart-shimmer.css',
})
export class CartShimmer {
  private readonly rootStyle = inject(DOCUMENT).documentElement.style;

  constructor() {
    this.hideFloatingCart();
    inject(DestroyRef).onDestroy(() => this.showFloatingCart());
  }

  hideFloatingCart(): void {
    this.rootStyle.setProperty('--vexa-floating-cart-z-index', '1');
  }

  showFloatingCart(): void {
    this.rootStyle.setProperty('--vexa-floating-cart-z-index', '2');
  }
}
