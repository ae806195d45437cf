/*
 * Connects the orders layout to the store: signals made from the adapter's streams go down as
 * inputs, and the layout's events come back as adapter calls or, when an item is picked, through
 * `PickedOrder`. Creation fetches the data, entering asks again if the adapter finds it missing,
 * and leaving drops it along with the picked item. With `view=past_orders` in the query the page
 * works as the support view and keeps the bottom navigation hidden until it is destroyed.
 */
import { Component, DestroyRef, computed, effect, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { queryParam } from '../../../core/navigation/route-params';
import { PlatformService } from '../../../core/native/platform.service';
import { BottomNavService } from '../../../core/ui/bottom-nav.service';
import { SupportAdapter } from '../../support/support.adapter';
import { OrdersAdapter } from '../orders.adapter';
import { OrdersLayout } from './orders-layout';
import { PickedOrder } from './picked-order';

const STATUS_BAR_COLOUR = '#ffffff';

/** "My Orders". The help pages place it too, to choose among past deliveries. */
@Component({
  selector: 'orders-page',
  imports: [OrdersLayout],
  providers: [PickedOrder],
  template: `
    <orders-layout
      [loading]="loading()"
      [pastOrders]="pastOrders()"
      [futureOrders]="futureOrders()"
      [loadingPastOrders]="loadingPastOrders()"
      [noOrdersTemplate]="noOrdersTemplate()"
      [widgets]="widgets()"
      [nodeId]="nodeId()"
      [isSupportPastOrdersView]="isSupportPastOrdersView"
      [orderForCancellation]="picked.cancellable()"
      [orderForStatusContext]="orderForStatusContext()"
      [modalAttributes]="picked.modalAttributes()"
      (fetchMorePastOrders)="ordersAdapter.fetchHomePageData($event + 1, true)"
      (handleCancelCta)="picked.pickForCancellation($event)"
      (handleStatusClick)="picked.pickForStatus($event)"
      (handleOrderCancellation)="ordersAdapter.cancelOrder($event)"
      (handleCancellationModalClose)="ordersAdapter.resetOrderForCancellation()"
      (handleStatusContextModalClose)="ordersAdapter.resetOrderForStatusContext()"
    />
  `,
})
export class OrdersPage implements ViewWillEnter, ViewWillLeave {
  /**
   * The template calls it too: `fetchMorePastOrders` brings the last page shown, so a 2 fetches
   * page 3 and has it appended.
   */
  protected readonly ordersAdapter = inject(OrdersAdapter);
  protected readonly picked = inject(PickedOrder);
  private readonly platformService = inject(PlatformService);

  /**
   * `requireSync` removes undefined from the type; it relies on the store emitting at once on
   * subscription, as toSignal throws otherwise.
   */
  protected readonly loading = toSignal(this.ordersAdapter.isLoading$, { requireSync: true });
  protected readonly pastOrders = toSignal(this.ordersAdapter.pastOrders$);
  protected readonly futureOrders = toSignal(this.ordersAdapter.homePageFutureOrders);
  protected readonly loadingPastOrders = toSignal(this.ordersAdapter.loadingPastOrders$);
  protected readonly noOrdersTemplate = toSignal(this.ordersAdapter.noOrdersTemplate$);
  protected readonly orderForStatusContext = toSignal(this.ordersAdapter.orderForStatusContext$);
  protected readonly widgets = toSignal(this.ordersAdapter.widgets$);
  private readonly refreshRequired = toSignal(this.ordersAdapter.refreshRequired$);
  private readonly helpId = toSignal(inject(SupportAdapter).ordersGetHelpId$);

  protected readonly isSupportPastOrdersView: boolean;
  protected readonly nodeId: () => string | undefined;

  constructor() {
    const askedNode = queryParam('node_id');
    // The query is read once, while the help id is followed as it changes. Because of `||`, an
    // empty `node_id` falls back to the help id too.
    this.nodeId = computed(() => askedNode || this.helpId()?.toString());
    this.isSupportPastOrdersView = queryParam('view') === 'past_orders';
    if (this.isSupportPastOrdersView) {
      const bottomNavService = inject(BottomNavService);
      bottomNavService.setForceHide(true);
      // Must undo the line above, as the service outlives this page and would keep the navigation
      // hidden elsewhere.
      inject(DestroyRef).onDestroy(() => bottomNavService.setForceHide(false));
    }

    inject(SupportAdapter).beginInteraction();
    this.ordersAdapter.fetchHomePageData();
    effect(() => {
      // Only the flag is tracked. `untracked` keeps signals read during the fetch from running the
      // effect again.
      if (this.refreshRequired()) untracked(() => this.ordersAdapter.fetchHomePageData());
    });
  }

  /**
   * Ionic can keep a page alive after it is left, so this runs on each return, when the
   * constructor doesn't.
   */
  ionViewWillEnter(): void {
    void this.platformService.setStatusBarCustom(STATUS_BAR_COLOUR, true);
    this.ordersAdapter.fetchMissingHomePageData();
  }

  ionViewWillLeave(): void {
    // The picked item lives in the shared store, not in this page's own `PickedOrder`, so it would
    // outlast the visit.
    this.picked.drop();
    this.ordersAdapter.dropHomePageData();
  }
}
