/*
 * Names the three steps of loading a product's details: the request, its answer and its failure.
 * The request takes the id as number or string; the answer carries it as a string.
 */
import { createAction, props } from '@ngrx/store';
import type { ProductDetailsResponse } from '../product-details.records';

export const fetchProductDetailsRequestAction = createAction(
  '[PRODUCT DETAILS] Fetch product details request',
  props<{ itemId: number | string; skuId?: number | string }>(),
);
export const fetchProductDetailsRequestSuccessAction = createAction(
  '[PRODUCT DETAILS] Fetch product details request success',
  props<{ itemId: string; payload: ProductDetailsResponse }>(),
);
export const fetchProductDetailsErrorAction = createAction(
  '[PRODUCT DETAILS] Fetch product details request error',
  props<{ error: unknown }>(),
);
