/*
 * Keeps the last answer for a product page and whether a request is under way. A request changes
 * only the status, so the previous page's data and `itemId` stay until the next success; an error
 * leaves them too.
 */
import { createReducer, on } from '@ngrx/store';
import { ProductDetailsStatus, type ProductDetailsState } from '../product-details.records';
import {
  fetchProductDetailsErrorAction,
  fetchProductDetailsRequestAction,
  fetchProductDetailsRequestSuccessAction,
} from './product-details.actions';

/**
 * `pageData` starts as null, and a success sets at least an empty object, so null means that no
 * answer has come yet.
 */
export const initialProductDetailsState: ProductDetailsState = {
  itemId: '',
  pageData: null,
  widgetDataDict: null,
  currentState: ProductDetailsStatus.IDLE,
  error: '',
};

export const productDetailsReducer = createReducer(
  initialProductDetailsState,
  on(fetchProductDetailsRequestAction, (state) => ({
    ...state,
    currentState: ProductDetailsStatus.FETCHING_PRODUCT_DETAILS,
  })),
  on(fetchProductDetailsRequestSuccessAction, (state, { itemId, payload }) => ({
    ...state,
    itemId,
    // One that says nothing more of the product is still an answer.
    pageData: payload.pageData ?? {},
    widgetDataDict: payload.widgetDataDict ?? {},
    currentState: ProductDetailsStatus.IDLE,
  })),
  on(fetchProductDetailsErrorAction, (state, { error }) => ({
    ...state,
    error,
    currentState: ProductDetailsStatus.IDLE,
  })),
);
