/*
 * Maps the empty path to the product page and provides its effects with the route, so they start
 * once the route is used.
 */
import type { Routes } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { ProductDetailsPage } from './product-details-page/product-details-page';
import { ProductDetailsEffects } from './store/product-details.effects';

export default [
  {
    path: '',
    title: 'Product',
    component: ProductDetailsPage,
    providers: [provideEffects(ProductDetailsEffects)],
  },
] satisfies Routes;
