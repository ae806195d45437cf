/*
 * Takes everything about orders through inputs and reports what the user does through outputs, so
 * the page around it decides what is fetched, picked or cancelled. Computed signals turn the raw
 * lists into the header text, the upcoming and past deliveries, the empty state and JSON strings
 * of attributes. Two pages place it, and the one for active orders leaves many inputs unbound, so
 * the derived values have to cope with undefined.
 */
import {
  Component,
  booleanAttribute,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { MODAL_NAMES } from '../../../core/constants/modals';
import { RouterService } from '../../../core/navigation/router.service';
import { ModalService } from '../../../core/ui/modal.service';
import { CategoryHeader } from '../../../shared/category-header/category-header';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaLoader } from '../../../shared/loader/vexa-loader';
import { VexaModal } from '../../../shared/modal/vexa-modal';
import { VexaText } from '../../../shared/text/vexa-text';
import { VariantsModal } from '../../product/variants-modal/variants-modal';
import { WidgetsContainer } from '../../widgets/registry/widgets-container';
import type { Widget } from '../../widgets/widget.records';
import { OrderSectionType } from '../constants/orders';
import { OrderItemsSection } from '../delivery-section/order-items-section';
import { OrderCancelConfirm } from '../order-sheets/order-cancel-confirm';
import { OrderProductDetails } from '../order-sheets/order-product-details';
import { OrderStatusContext } from '../order-sheets/order-status-context';
import type {
  NoOrdersTemplate,
  OrderDeliveryList,
  OrderItem,
  OrderItemRef,
  OrderSkuInfo,
} from '../orders.records';
import { AddAddressInstructionsBanner } from '../prompts/add-address-instructions-banner';
import { PostOrderPrompt } from '../prompts/post-order-prompt';
import { OrdersNullState } from './orders-null-state';
import { OrdersSkeleton } from './orders-skeleton';

@Component({
  selector: 'orders-layout',
  imports: [
    AddAddressInstructionsBanner,
    CategoryHeader,
    OrderCancelConfirm,
    OrderItemsSection,
    OrderProductDetails,
    OrderStatusContext,
    OrdersNullState,
    OrdersSkeleton,
    PostOrderPrompt,
    SaClick,
    VariantsModal,
    VexaIcon,
    VexaLoader,
    VexaModal,
    VexaText,
    WidgetsContainer,
  ],
  templateUrl: './orders-layout.html',
  styleUrl: './orders-layout.css',
})
export class OrdersLayout {
  protected readonly routerService = inject(RouterService);
  protected readonly modalService = inject(ModalService);

  readonly loading = input(false);
  /**
   * Written as a bare attribute it arrives as '', which `booleanAttribute` turns into true.
   */
  readonly upcomingOnly = input(false, { transform: booleanAttribute });
  readonly pastOrders = input<OrderDeliveryList | null>();
  readonly futureOrders = input<OrderDeliveryList | null>();
  readonly loadingPastOrders = input<boolean | null>();
  readonly noOrdersTemplate = input<NoOrdersTemplate | null>();
  /**
   * The transform turns null and undefined into [], so readers always get a list, even while the
   * page's signal has no value yet.
   */
  readonly widgets = input([], { transform: (list?: Widget[] | null) => list ?? [] });
  readonly nodeId = input<string | null>();
  readonly isSupportPastOrdersView = input(false);
  readonly orderForCancellation = input<OrderItem | null>();
  readonly orderForStatusContext = input<OrderItem | null>();
  readonly modalAttributes = input<Record<string, unknown> | null>();

  /** Gives the last page that is shown. */
  readonly fetchMorePastOrders = output<number>();
  readonly handleCancelCta = output<OrderItemRef>();
  readonly handleStatusClick = output<OrderItemRef>();
  /**
   * Carries the number that the pages hand to `cancelOrder` as the entity id, without the type and
   * date that the two outputs above include.
   */
  readonly handleOrderCancellation = output<number>();
  readonly handleCancellationModalClose = output<void>();
  readonly handleStatusContextModalClose = output<void>();

  /**
   * Copied into a field because a template can read members of its class but not the imports of
   * the module.
   */
  protected readonly modalNames = MODAL_NAMES;
  protected readonly sections = OrderSectionType;
  protected readonly transactions = { type: 'transactions', label: 'All Transactions' };
  /**
   * Held here, unlike the items for cancellation and status, which the page passes in from the
   * store.
   */
  protected readonly productDetailsSku = signal<OrderSkuInfo | undefined>(undefined);

  protected readonly headerText = computed(() =>
    this.upcomingOnly() ? 'Active Orders' : 'My Orders',
  );
  protected readonly upcoming = computed(() => {
    const { deliveryInfo, totalDeliveryCount } = this.futureOrders() ?? {};
    // A count of 0 or undefined hides the list only if a template for the empty state exists. With
    // count 0 and a template, `upcoming` is []; with count 0 and no template, whatever
    // `deliveryInfo` holds is still passed on. The support view gets [] in either case.
    const isShown = !!totalDeliveryCount || !this.noOrdersTemplate();
    return isShown && !this.isSupportPastOrdersView() ? (deliveryInfo ?? []) : [];
  });
  protected readonly past = computed(() => this.pastOrders()?.deliveryInfo ?? []);
  /** What stands in for the deliveries when there are none at all. */
  protected readonly nothing = computed(() =>
    this.past().length || this.futureOrders()?.totalDeliveryCount ? null : this.noOrdersTemplate(),
  );

  /**
   * With 3 deliveries this gives '{"number_of_orders":3}'. Before the count is known it gives
   * '{}', since JSON.stringify leaves out undefined properties.
   */
  protected readonly viewAllAttributes = computed(() => [
    JSON.stringify({ number_of_orders: this.futureOrders()?.totalDeliveryCount }),
  ]);
  /**
   * Has the form that `withReferenceModal` reads: one JSON string as first entry, or an empty
   * list, which it treats as '{}'.
   */
  protected readonly modalAttributeList = computed(() => {
    const attributes = this.modalAttributes();
    return attributes ? [JSON.stringify(attributes)] : [];
  });
}
