/*
 * Turns the discount part of a priced cart into one of three outcomes: a success modal, a toast
 * with the server's message, or silence. Both visible outcomes are also reported as impressions,
 * with attributes that CartEvents joins to the cart's id.
 */
import { Injectable, inject } from '@angular/core';
import { RudderService } from '../../../core/analytics/rudder.service';
import { CentralModalService } from '../../../core/ui/central-modal.service';
import { ToastService } from '../../../core/ui/toast.service';
import { CART_ANALYTICS_EVENTS, CART_ANALYTICS_OBJECTS } from '../cart-analytics';
import type { CartMeta } from '../cart-meta.records';
import type { MiniCartMeta } from '../cart.records';
import { CartEvents } from './cart-events';

/**
 * Opening and closing rely on this same id, and CartLayout hands it to its template, so it is
 * shared instead of written out in each place.
 */
export const MINI_CART_COUPON_SUCCESS_ID = 'mini-cart-coupon-success';

/** Says what became of a coupon that was applied from the mini cart. */
@Injectable()
export class CouponResult {
  private readonly cartEvents = inject(CartEvents);
  private readonly centralModalService = inject(CentralModalService);
  private readonly rudderService = inject(RudderService);
  private readonly toastService = inject(ToastService);

  show(meta: CartMeta | null | undefined, miniCart: MiniCartMeta | null | undefined): void {
    const discount = meta?.discount_info;
    // A cart without discount information gives an empty object here, so all three values are
    // undefined and neither branch runs.
    const { coupon_code, message: text, is_applied } = discount ?? {};
    if (is_applied) {
      const popUp = meta?.offer_apply_pop_up_info;
      // The modal joins the registry with the page's first drawing.
      setTimeout(() =>
        this.centralModalService.open(MINI_CART_COUPON_SUCCESS_ID, {
          event_type: 'modal_view',
          object_name: 'offer_applied',
          event_name: 'offer_applied_modal_view',
          attribute1: this.cartEvents.attributes({
            title_text: popUp?.title,
            description_text: popUp?.description,
            subtitle_text: popUp?.subtitle,
            coupon_code: miniCart?.couponCode,
            sku_ids: this.cartEvents.availableSkuIds(),
          }),
        }),
      );
      // Sent at once, ahead of the modal that waits for the timer. The message goes out as text,
      // the name the other branch uses too, beside all the discount's own fields.
      this.report('Applied', { coupon_code, text, ...discount });
    } else if (text) {
      void this.toastService.present(text, { cssClass: 'vexaToastUpperBottom' });
      this.report('not applied', { coupon_code, text });
    }
  }

  close(): void {
    this.centralModalService.close(MINI_CART_COUPON_SUCCESS_ID);
  }

  private report(object_value: string, fields: Record<string, unknown>): void {
    this.rudderService.trackImpression({
      event_type: 'impression',
      object_name: CART_ANALYTICS_OBJECTS.IMPRESSION.COUPON_STATUS,
      event_name: CART_ANALYTICS_EVENTS.IMPRESSION.TOAST_IMPRESSION,
      object_value,
      attribute1: this.cartEvents.attributes(fields),
    });
  }
}
