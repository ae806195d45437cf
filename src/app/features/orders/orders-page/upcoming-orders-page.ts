/*
 * Fills the shared orders layout with the full list of future orders; past orders, widgets, the
 * empty state and the status sheet stay unbound. Creation fetches the list, the outdated flag
 * fetches it again, and leaving drops it together with the picked item.
 */
import { Component, effect, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { OrdersAdapter } from '../orders.adapter';
import { OrdersLayout } from './orders-layout';
import { PickedOrder } from './picked-order';

/** "Active Orders": everything that is still to come. */
@Component({
  selector: 'upcoming-orders-page',
  imports: [OrdersLayout],
  providers: [PickedOrder],
  template: `
    <orders-layout
      upcomingOnly
      [loading]="loading()"
      [futureOrders]="futureOrders()"
      [orderForCancellation]="picked.cancellable()"
      [modalAttributes]="picked.modalAttributes()"
      (handleCancelCta)="picked.pickForCancellation($event)"
      (handleOrderCancellation)="ordersAdapter.cancelOrder($event, false)"
      (handleCancellationModalClose)="ordersAdapter.resetOrderForCancellation()"
    />
  `,
})
export class UpcomingOrdersPage implements ViewWillEnter, ViewWillLeave {
  /**
   * The template passes false to `cancelOrder`, marking the cancellation as not coming from the
   * home page.
   */
  protected readonly ordersAdapter = inject(OrdersAdapter);
  protected readonly picked = inject(PickedOrder);

  protected readonly loading = toSignal(this.ordersAdapter.isLoading$, { requireSync: true });
  protected readonly futureOrders = toSignal(this.ordersAdapter.futureOrders$);
  private readonly isOutdated = toSignal(this.ordersAdapter.areFutureOrdersOutdated$);

  constructor() {
    this.ordersAdapter.fetchFutureOrdersData();
    effect(() => {
      // `untracked` limits the effect to the flag, so nothing read while fetching can trigger
      // another fetch.
      if (this.isOutdated()) untracked(() => this.ordersAdapter.fetchFutureOrdersData());
    });
  }

  ionViewWillEnter(): void {
    // Covers a return to a page that is still alive, for which the constructor doesn't run again.
    this.ordersAdapter.fetchMissingFutureOrdersData();
  }

  ionViewWillLeave(): void {
    this.picked.drop();
    this.ordersAdapter.dropFutureOrdersData();
  }
}
