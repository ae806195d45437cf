import { Injectable, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { type Observable, Subject, switchAll } from 'rxjs';
import { OrdersAdapter } from '../orders.adapter';
import type { OrderItemRef } from '../orders.records';

/** The item over which a page has opened a sheet, and what the sheet reports of it. */
@Injectable()
export class PickedOrder {
  private readonly ordersAdapter = inject(OrdersAdapter);
  private readonly attributes$ = new Subject<Observable<Record<string, unknown>>>();

  readonly cancellable = toSignal(this.ordersAdapter.orderForCancellation$);
  readonly modalAttributes = toSignal(this.attributes$.pipe(switchAll()));

  pickForCancellation(item: OrderItemRef): void {
    this.attributes$.next(this.ordersAdapter.getModalAttributes(item, true));
    this.ordersAdapter.setOrderForCancellation(item);
  }

  pickForStatus(item: OrderItemRef): void {
    this.attributes$.next(this.ordersAdapter.getModalAttributes(item));
    this.ordersAdapter.setOrderForStatusContext(item);
  }

  /** For a page that leaves the front: the next one would open its sheet. */
  drop(): void {
    this.ordersAdapter.resetOrderForCancellation();
    this.ordersAdapter.resetOrderForStatusContext();
  }
}
