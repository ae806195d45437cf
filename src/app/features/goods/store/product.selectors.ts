/*
 * Reads the product state registered under the key `product`, which the store's setup has to
 * match.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { ProductState } from '../goods.records';

const selectProductState = createFeatureSelector<ProductState>('product');

export const selectSkuDict = createSelector(selectProductState, (state) => state.skuDict);
export const selectItemDict = createSelector(selectProductState, (state) => state.itemDict);
export const selectVariantModalItemId = createSelector(
  selectProductState,
  (state) => state.variantModalItemId,
);
export const selectCronUpdateCounter = createSelector(
  selectProductState,
  (state) => state.cronUpdateCounter,
);

/**
 * Each call builds a new selector with its own memo, so keep the result to profit from it. Number
 * and string ids find the same record; an unknown id gives undefined.
 */
export const selectSkuById = (skuId: number | string) =>
  createSelector(selectSkuDict, (skuDict) => skuDict[skuId]);
export const selectItemById = (itemId: number | string) =>
  createSelector(selectItemDict, (itemDict) => itemDict[itemId]);
