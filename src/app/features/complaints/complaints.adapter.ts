/*
 * Stands between the complaint pages and the NgRx store: pages read through selector streams and
 * ask for data by dispatching an action. Fetching returns nothing, so callers have to follow the
 * streams for the outcome.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import type { Observable } from 'rxjs';
import type { OrderDeliveryInfo } from '../orders/orders.records';
import { selectPastOrderDeliveryByDate } from '../orders/store/orders.selectors';
import { fetchComplaintsList } from './store/complaint.actions';
import {
  selectComplaintRefundDetails,
  selectComplaintsList,
  selectFetchComplaintList,
} from './store/complaint.selectors';

/**
 * Not provided in root; the complaints routes provide it, and a page outside them must do so
 * itself.
 */
@Injectable()
export class ComplaintPageAdapter {
  private readonly store = inject(Store);

  readonly complaintRefundDetails$ = this.store.select(selectComplaintRefundDetails);
  readonly complaintsList$ = this.store.select(selectComplaintsList);
  readonly fetchComplaintList$ = this.store.select(selectFetchComplaintList);

  /**
   * Can emit undefined, so callers must cope with a day that has no delivery.
   */
  getOrderDeliveryByDate(date: string): Observable<OrderDeliveryInfo | undefined> {
    return this.store.select(selectPastOrderDeliveryByDate(date));
  }

  fetchComplaintsList(date: string, days: number): void {
    this.store.dispatch(fetchComplaintsList({ date, days }));
  }
}
