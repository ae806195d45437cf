import { createReducer } from '@ngrx/store';
import type { OrdersState } from '../orders.records';

export const initialOrdersState: OrdersState = {
  loading: false,
  refreshRequired: false,
  loadingMorePastOrders: false,
  widgets: [],
};

export const ordersReducer = createReducer(initialOrdersState);
