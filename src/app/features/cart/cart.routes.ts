/*
 * Shows the cart page, titled Cart, at the empty path.
 */
import type { Routes } from '@angular/router';
import { CartPage } from './cart-page/cart-page';

export default [{ path: '', title: 'Cart', component: CartPage }] satisfies Routes;
