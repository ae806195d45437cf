import { createReducer, on } from '@ngrx/store';
import { ProductDetailsStatus, type ProductDetailsState } from '../product-details.records';
import {
  fetchProductDetailsErrorAction,
  fetchProductDetailsRequestAction,
  fetchProductDetailsRequestSuccessAction,
} from './product-details.actions';

export const initialProductDetailsState: ProductDetailsState = {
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
  on(fetchProductDetailsRequestSuccessAction, (state, { payload }) => ({
    ...state,
    pageData: payload.pageData,
    widgetDataDict: payload.widgetDataDict,
    currentState: ProductDetailsStatus.IDLE,
  })),
  on(fetchProductDetailsErrorAction, (state, { error }) => ({
    ...state,
    error,
    currentState: ProductDetailsStatus.IDLE,
  })),
);
