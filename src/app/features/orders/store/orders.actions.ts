import { createAction, props } from '@ngrx/store';
import type { Widget } from '../../widgets/widget.records';
import type { OrderDeliveryList, OrderItemRef, OrdersPageData } from '../orders.records';

export const fetchHomePageDataAction = createAction(
  '[ORDERS] Fetch home page data',
  props<{
    page: number;
    appendPastOrders: boolean;
    /** Asked for by another page, which has more to show: a failure changes nothing. */
    isAside?: boolean;
  }>(),
);
/** The page that asked has left the front: a failure would hide the one that took its place. */
export const dropHomePageDataAction = createAction('[ORDERS] Drop fetch of home page data');
/** Without data the fetch has failed. */
export const fetchHomePageDataCompleteAction = createAction(
  '[ORDERS] Fetching home page data completed ',
  props<{ data?: OrdersPageData }>(),
);
/** Without data the fetch has failed. */
export const appendPastOrdersAction = createAction(
  '[ORDERS] Append next page of past orders to exisiting list',
  props<{ data?: OrderDeliveryList }>(),
);
export const fetchFutureOrdersAction = createAction('[ORDERS] Fetch future orders data');
/** As with the home page data. */
export const dropFutureOrdersAction = createAction('[ORDERS] Drop fetch of future orders data');
/** Without data the fetch has failed. */
export const fetchFutureOrdersCompleteAction = createAction(
  '[ORDERS] Fetching future orders data completed ',
  props<{ data?: OrderDeliveryList }>(),
);

export const setOrderForCancellation = createAction(
  '[ORDERS] Set selected order for cancellation confirmation',
  props<OrderItemRef>(),
);
export const resetOrderForCancellation = createAction(
  '[ORDERS] Reset selected order for cancellation confirmation',
);
/** `homePage` says which list to load afterwards: that of "My Orders" or all upcoming ones. */
export const cancelOrder = createAction(
  '[ORDERS] Cancel selected order',
  props<{ entityId: number; homePage: boolean }>(),
);
export const orderCancellationCompleted = createAction(
  '[ORDERS] Order cancellation completed',
  props<{ entityId: number }>(),
);

export const setOrderForStatusContext = createAction(
  '[ORDERS] Set selected order for status context modal',
  props<OrderItemRef>(),
);
export const resetOrderForStatusContext = createAction(
  '[ORDERS] Reset selected order for status context modal',
);

export const setRefreshRequiredFlag = createAction(
  '[Order] Set refresh required flag',
  props<{ flag: boolean }>(),
);
export const setOrdersPageWidgets = createAction(
  '[Order] Set orders page widgets',
  props<{ widgets: Widget[] }>(),
);
