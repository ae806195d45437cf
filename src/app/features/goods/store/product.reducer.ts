/*
 * Keeps the product dictionaries, the refresh counter and the item whose variants are open.
 * Incoming records are merged by id: with 5 and 6 held, an answer holding only 6 replaces 6 and
 * leaves 5 untouched. Missing or null data adds nothing.
 */
import { createReducer, on } from '@ngrx/store';
import type { ProductState } from '../goods.records';
import { readItems } from '../read-items';
import {
  resetVariantModalItemId,
  setItemsToDictAction,
  setSkusToDictAction,
  setVariantModalItemId,
} from './product.actions';

export const initialProductState: ProductState = {
  skuDict: {},
  itemDict: {},
  cronUpdateCounter: 0,
};

/**
 * Only setters flagged `fromCron` move the counter, by one per action however many records it
 * brings.
 */
const countedRefresh = ({ cronUpdateCounter }: ProductState, fromCron?: boolean): number =>
  fromCron ? cronUpdateCounter + 1 : cronUpdateCounter;

export const productReducer = createReducer(
  initialProductState,
  on(setSkusToDictAction, (state, { skuData, fromCron }) => ({
    ...state,
    skuDict: { ...state.skuDict, ...skuData },
    cronUpdateCounter: countedRefresh(state, fromCron),
  })),
  on(setItemsToDictAction, (state, { itemData, fromCron }) => ({
    ...state,
    itemDict: { ...state.itemDict, ...readItems(itemData) },
    cronUpdateCounter: countedRefresh(state, fromCron),
  })),
  on(setVariantModalItemId, (state, { itemId }) => ({ ...state, variantModalItemId: itemId })),
  on(resetVariantModalItemId, (state) => ({ ...state, variantModalItemId: null })),
);
