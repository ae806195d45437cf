/*
 * Keeps the floating cart hidden for as long as the placeholder exists: the constructor hides it
 * and registers the opposite call for its destruction, so the two stay paired however the
 * placeholder goes away.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, DestroyRef, inject } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';
import { CartService } from '../cart.service';

/** Stands in the cart's shape until the server has priced it. */
@Component({
  selector: 'cart-shimmer',
  imports: [NgTemplateOutlet, Shimmer],
  templateUrl: './cart-shimmer.html',
  styleUrl: './cart-shimmer.css',
})
export class CartShimmer {
  constructor() {
    const cartService = inject(CartService);
    cartService.hideFloatingCart();
    inject(DestroyRef).onDestroy(() => cartService.showFloatingCart());
  }
}
