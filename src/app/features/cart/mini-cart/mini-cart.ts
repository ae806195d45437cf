/*
 * Shows the offer line of the cart and reports when it is seen or its button is tapped. The offer
 * passes through a signal that compares by content, and the message, the button and the impression
 * are derived from it. Route events hide the strip and bring it back after a pause. A tap is
 * handed to the parent, which has to apply the coupon itself.
 */
import {
  Component,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  output,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { delay, map, merge } from 'rxjs';
import { RudderService } from '../../../core/analytics/rudder.service';
import { GlobalEventsService } from '../../../core/navigation/global-events.service';
import { RouterService } from '../../../core/navigation/router.service';
import { compareObjects } from '../../../core/text/records';
import { VexaTextHighlight } from '../../../shared/highlight/vexa-text-highlight';
import { VexaStickyWrapper } from '../../../shared/sticky-wrapper/vexa-sticky-wrapper';
import { CART_ANALYTICS_EVENTS, CART_ANALYTICS_OBJECTS } from '../cart-analytics';
import type { CartCouponStatus, MiniCartCta, MiniCartMeta } from '../cart.records';
import { CartService } from '../cart.service';

/**
 * Used twice: as the pause after a route change before the strip returns, and as the delay before
 * an impression is sent.
 */
const SETTLING_MS = 1000;

/** One line about the offer that the cart has earned or could earn. */
@Component({
  selector: 'mini-cart',
  imports: [VexaStickyWrapper, VexaTextHighlight],
  templateUrl: './mini-cart.html',
  styleUrl: './mini-cart.css',
})
export class MiniCart {
  private readonly rudderService = inject(RudderService);
  private readonly routerService = inject(RouterService);
  private readonly cartService = inject(CartService);
  private readonly globalEventsService = inject(GlobalEventsService);

  readonly miniCartMeta = input<MiniCartMeta | null>();
  readonly cartCouponCode = input<CartCouponStatus | null>();
  /** On the cart page the way to use the offer stands apart. */
  readonly fromCart = input(false, { transform: booleanAttribute });
  readonly applyCoupon = output<MiniCartCta>();

  /** Not while pages change places below it. */
  protected readonly showMiniCart = toSignal(
    merge(
      this.globalEventsService.routeUrl$.pipe(map(() => false)),
      this.globalEventsService.routeUrlAfterRedirect$.pipe(
        delay(SETTLING_MS),
        map(() => true),
      ),
    ),
    { initialValue: true },
  );
  /**
   * An offer that compareObjects finds equal to the last one doesn't start the effect below again,
   * so it isn't reported as a new impression.
   */
  private readonly meta = computed(() => this.miniCartMeta(), { equal: compareObjects });
  /**
   * An applied coupon leaves no message, whatever the offer says.
   */
  protected readonly message = computed(() =>
    this.cartCouponCode()?.isApplied ? undefined : this.meta()?.leftSection,
  );
  /**
   * The cart page takes the button from cartCta, other pages from the left section. A button
   * without text counts as none.
   */
  protected readonly cta = computed(() => {
    const meta = this.meta();
    const cta = this.fromCart() ? meta?.cartCta : meta?.leftSection?.cta;
    return cta?.text ? cta : undefined;
  });

  constructor() {
    effect(() => {
      // Read only to make the effect depend on the offer. What the timer reads later isn't
      // tracked, so a changed button or coupon alone sends nothing.
      this.meta();
      setTimeout(
        () =>
          this.rudderService.trackImpression({
            ...this.traits(),
            event_name: CART_ANALYTICS_EVENTS.IMPRESSION.MINI_CART,
          }),
        SETTLING_MS,
      );
    });
  }

  /**
   * The parent hears of the tap first; the click is reported after that, with the traits as they
   * are by then.
   */
  handleCTAClick(cta: MiniCartCta): void {
    this.applyCoupon.emit(cta);
    this.rudderService.trackClick({
      ...this.traits(),
      event_name: CART_ANALYTICS_OBJECTS.CLICK.MINI_CART,
      event_type: 'click',
    });
  }

  /**
   * Shared by impression and click. Values are read at the time of the call, so a delayed
   * impression describes the offer shown when its timer fires. In attribute1 query parameters win
   * over route parameters of the same name.
   */
  private traits() {
    return {
      object_name: CART_ANALYTICS_OBJECTS.IMPRESSION.MINI_CART,
      object_value: this.meta()?.leftSection?.text,
      attribute1: JSON.stringify({
        cart_id: this.cartService.getCartId(),
        button_text: this.cta()?.text,
        ...this.routerService.getParams(),
        ...this.routerService.getQueryParams(),
      }),
    };
  }
}
