/*
 * Draws the card of one delivery date and can hold back its body until the card nears the screen.
 * Computed signals turn deliveryInfo into item rows, analytics attributes and a height.
 * Cancelling, status clicks and clicks on deprecated products go up to the parent as outputs,
 * while help and adding items navigate from here. Whether the body is drawn rests on isFilled,
 * which lazyload starts and the intersection watcher switches on.
 */
import {
  type AfterViewInit,
  Component,
  DestroyRef,
  ElementRef,
  booleanAttribute,
  computed,
  inject,
  input,
  linkedSignal,
  output,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { first } from 'rxjs';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaText } from '../../../shared/text/vexa-text';
import { isIntersecting, watchIntersection } from '../../../shared/visibility/watch-intersection';
import { ORDERS_ANALYTICS, type OrderSectionType } from '../constants/orders';
import { OrderProductTile } from '../order-product-tile/order-product-tile';
import type { OrderDeliveryInfo, OrderItem, OrderItemRef, OrderSkuInfo } from '../orders.records';
import { OrderSupportTicket } from './order-support-ticket';
import { OrderTimeline } from './order-timeline';

/** How far from the screen a card is filled, as a share of the screen's height. */
const AHEAD = '100% 0px';
const ITEM_HEIGHT = 60;
const FOOT_HEIGHT = 120;

/** The card of one delivery date: far from the screen only its head, when it is told to wait. */
@Component({
  selector: 'order-items-section',
  imports: [
    OrderProductTile,
    OrderSupportTicket,
    OrderTimeline,
    SaClick,
    SaImpression,
    VexaButton,
    VexaText,
  ],
  templateUrl: './order-items-section.html',
  styleUrl: './order-items-section.css',
})
export class OrderItemsSection implements AfterViewInit {
  private readonly routerService = inject(RouterService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly deliveryInfo = input<OrderDeliveryInfo | null>();
  readonly section = input<OrderSectionType>();
  /** The topic that the help button leads to. */
  readonly nodeId = input<string | null>();
  readonly allowItemClick = input(true, { transform: booleanAttribute });
  /**
   * A bare attribute in a template counts as true.
   */
  readonly lazyload = input(false, { transform: booleanAttribute });
  readonly saEventName = input<string>();
  readonly saObjectName = input<string>();

  readonly handleCancelCta = output<OrderItemRef>();
  readonly handleStatusClick = output<OrderItemRef>();
  readonly handleDeprecatedTileClick = output<OrderSkuInfo>();

  protected readonly click = ORDERS_ANALYTICS.CLICK;
  /**
   * Without delivery info the fields taken from it are undefined, and JSON.stringify leaves those
   * out.
   */
  protected readonly attributes = computed(() => {
    const { title, description, deliveryDate } = this.deliveryInfo() ?? {};
    return { section: this.section(), title, text: description, delivery_date: deliveryDate };
  });
  protected readonly helpAttributeList = computed(() => [JSON.stringify(this.attributes())]);
  /**
   * Empty without delivery info, unlike the help list, which holds one entry even then.
   */
  protected readonly cardAttributeList = computed(() => {
    const { title, delivery_date } = this.attributes();
    return this.deliveryInfo() ? [JSON.stringify({ title, delivery_date })] : [];
  });
  /**
   * An item can be cancelled when its delivery allows it and it isn't cancelled already. Each
   * row's attributes are the card's own plus the item's quantity.
   */
  protected readonly items = computed(() => {
    const { orders, showCancelCta } = this.deliveryInfo() ?? {};
    return (orders ?? []).map((item) => ({
      item,
      canCancel: !!showCancelCta && !item.cancelledOrder,
      attributes: { ...this.attributes(), quantity: item.scheduledQuantity },
    }));
  });

  /** What was drawn stays drawn, wherever in the list the card moves. */
  protected readonly isFilled = linkedSignal<boolean, boolean>({
    source: this.lazyload,
    // On the first run there is no earlier value, so lazyload alone decides. Later runs keep a
    // true, whether it came from lazyload being off or from the watcher's set.
    computation: (lazyload, before) => !lazyload || !!before?.value,
  });
  /**
   * Three items give 120 + 3 * 60 = 300.
   */
  protected readonly heightAhead = computed(() => FOOT_HEIGHT + this.items().length * ITEM_HEIGHT);

  /**
   * A card that is filled by now can't become empty again, so it needs no watcher. The default
   * given to first makes a stream that ends without a match emit all the same, which fills the
   * card instead of leaving it waiting. takeUntilDestroyed comes after first, so destroying the
   * card doesn't set off that default.
   */
  ngAfterViewInit(): void {
    if (this.isFilled()) return;
    // The page's own scroller: a margin around the window would end at its edge.
    watchIntersection(this.element, { root: this.element.closest('main'), rootMargin: AHEAD })
      .pipe(first(isIntersecting, undefined), takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.isFilled.set(true));
  }

  /**
   * Joins the item's identity with the delivery date, the form in which the outputs for cancelling
   * and status clicks name an item.
   */
  protected refOf({ entityId, entityType }: OrderItem, deliveryDate: string): OrderItemRef {
    return { entityId, entityType, deliveryDate };
  }

  /**
   * The output has to carry a product, so an item without one is passed over.
   */
  protected reportDeprecated({ skuInfo }: OrderItem): void {
    if (skuInfo) this.handleDeprecatedTileClick.emit(skuInfo);
  }

  /**
   * Does nothing without a delivery date, since the help page is opened for one. The topic travels
   * along in the navigation state.
   */
  protected goToHelp(): void {
    const date = this.deliveryInfo()?.deliveryDate;
    if (!date) return;
    const state = { node_id: this.nodeId() };
    void this.routerService.goToIssueTypeSelectionPage({ state }, date);
  }

  protected goToAddItems(): void {
    this.routerService.navigateToTarget(this.deliveryInfo()?.addCtaInfo?.target);
  }
}
