/*
 * Maps the empty path to the orders page and `upcoming` to the active orders; `satisfies` checks
 * the list against `Routes` without widening its type.
 */
import type { Routes } from '@angular/router';
import { screenData } from '../../core/navigation/screen-data';
import { OrdersPage } from './orders-page/orders-page';
import { UpcomingOrdersPage } from './orders-page/upcoming-orders-page';

export default [
  { path: '', title: 'My orders', component: OrdersPage },
  {
    path: 'upcoming',
    title: 'Active orders',
    data: screenData('UPCOMING_ORDERS'),
    component: UpcomingOrdersPage,
  },
] satisfies Routes;
