/*
 * Sends a finished order to the analytics, attribution, engagement and search services. `send`
 * only queues the work; `report` later goes through the services in one run, with two pure helpers
 * shaping the order's traits and the first-purchase data. Cart, result and cart id come in as
 * arguments, since the store may hold the next cart by then.
 */
import { Injectable, inject } from '@angular/core';
import { AnalyticsService } from '../../core/analytics/analytics.service';
import { AppsFlyerService } from '../../core/analytics/apps-flyer.service';
import { CommerceEvent } from '../../core/analytics/commerce-events';
import { ATTRIBUTION_LOG_EVENTS } from '../../core/analytics/attribution-events';
import { MoengageService } from '../../core/analytics/moengage.service';
import { UtilService } from '../../core/text/util.service';
import { SearchService } from '../search/search.service';
import { WalletPageService } from './wallet-page.service';
import { type CartCheckoutResult, type CartState, Ecommerce } from '../cart/cart.records';
import type { FirstPurchaseData } from '../../core/analytics/phone/purchase-values';

/** Tells everybody who counts orders about a new one, once the screen has nothing better to do. */
@Injectable({ providedIn: 'root' })
export class OrderReport {
  private readonly analyticsService = inject(AnalyticsService);
  private readonly appsFlyerService = inject(AppsFlyerService);
  private readonly moengageService = inject(MoengageService);
  private readonly searchService = inject(SearchService);
  private readonly utilService = inject(UtilService);
  private readonly walletPageService = inject(WalletPageService);

  /** `ordered` is the slice as it was when the checkout began. */
  send(ordered: CartState, result: CartCheckoutResult, cartId: string): void {
    // The wallet balance isn't passed along: it is read when the callback runs, so it may differ
    // from the one at the time of this call.
    this.utilService.executeWhenIdle(() => this.report(ordered, result, cartId));
  }

  private report(ordered: CartState, result: CartCheckoutResult, cartId: string): void {
    const { cartItems: lines, cartMeta: meta } = ordered;
    const firstPurchase = firstPurchaseOf(result);
    // Shared by both attribution logs; for a returning customer `first-purchase-data` is an empty
    // object, not absent.
    const order = { 'first-purchase-data': firstPurchase, 'cart-order': result };

    this.analyticsService.trackCustom(CommerceEvent.ORDER_COMPLETED, {
      ...orderTraits(ordered),
      cart_id: cartId,
      wallet_balance: this.walletPageService.getWalletBalance(),
    });
    if (firstPurchase.isFirstPurchase) {
      this.appsFlyerService.trackFirstOrder(lines, firstPurchase);
      this.analyticsService.trackCustom(ATTRIBUTION_LOG_EVENTS.FIRST_PURCHASE_DATA, order);
    }
    this.analyticsService.trackCustom(ATTRIBUTION_LOG_EVENTS.PURCHASE_DATA, {
      ...order,
      'cart-items': lines,
      'cart-meta': meta,
    });
    // These names come with the server's answer; an order that was found without one has none, and
    // the loop is skipped.
    for (const name of result.appsFlyerEventNames ?? []) {
      this.appsFlyerService.trackGenericEvent(name, lines);
    }
    this.appsFlyerService.trackPurchase(lines);
    const { isFirstPurchase } = firstPurchase;
    this.moengageService.trackCompletePurchaseSummary(lines, meta, isFirstPurchase);
    // One call per line, after the summary of the whole order: three lines make one summary and
    // three details.
    for (const line of lines) this.moengageService.trackCompletePurchaseDetails(line);
    this.searchService.sendPurchaseEventToAlgolia(lines);
  }
}

/**
 * A cart without meta still gives a full set: total and discount are 0, the discount's texts '-'.
 * `total` is the amount before the discount, and `product_count` counts lines, not pieces. The
 * coupon is the first non-empty one: lines with none, 'A' and 'B' give 'A'.
 */
function orderTraits({ uuid, cartItems, cartMeta, itemGroup }: CartState) {
  const discount = cartMeta?.discount_info;
  return {
    order_id: uuid,
    cart_type: Ecommerce.CartType.DELIVER_ONCE,
    total: cartMeta?.payment_data?.pre_discount ?? 0,
    discount: discount?.discount_amount ?? 0,
    discount_type: discount?.discount_type ?? '-',
    benefit_source: discount?.benefit_source ?? '-',
    product_ids: cartItems.map(({ sku_id }) => sku_id),
    product_count: cartItems.length,
    coupon: cartItems.find(({ coupon_code }) => coupon_code)?.coupon_code ?? '-',
    isSubscriptionRechargePresent: false,
    delivery_dates: itemGroup?.oneTimeList.map(({ date }) => date) ?? [],
  };
}

/** Empty unless this was the customer's first order. */
function firstPurchaseOf(result: CartCheckoutResult): FirstPurchaseData {
  // With {} `isFirstPurchase` is undefined rather than false; the check in `report` treats both
  // alike.
  if (!result.isFirstPurchase) return {};
  return {
    isFirstPurchase: true,
    isFirstGroceryPurchase: result.isFirstGroceryPurchase,
    isFirstMilkPurchase: result.isFirstMilkPurchase,
    isFirstNondicountedPurchase: result.isFirstNondicountedPurchase,
    isFirstBigPurchase: result.isFirstBigPurchase,
    firstRevenueOfGrocery: result.firstRevenueOfGrocery,
  };
}
