/*
 * Shows the cart bar for the summary it is given and reports to analytics that it was seen. Inputs
 * feed computed signals, from which the template gets its count text and the first effect its
 * impression data. A second effect watches the status of the offer and starts the confetti when it
 * goes from locked to unlocked. A flag in the local database is checked before the confetti and
 * written with it, so the flag and the signal that shows it change together.
 */
import {
  Component,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { SaClick } from '../../../core/analytics/sa-click';
import { RouterService } from '../../../core/navigation/router.service';
import { SECOND_DB } from '../../../core/storage/db.service';
import { STORAGE_KEYS } from '../../../core/storage/storage-keys';
import { compareObjects } from '../../../core/text/records';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaLottie } from '../../../shared/lottie/vexa-lottie';
import { RupeePipe } from '../../../shared/rupee/rupee.pipe';
import { VexaStickyWrapper } from '../../../shared/sticky-wrapper/vexa-sticky-wrapper';
import { CART_ANALYTICS_EVENTS, CART_ANALYTICS_OBJECTS } from '../cart-analytics';
import type { FloatingCartSummary, MiniCartMeta } from '../cart.records';
import { CartService } from '../cart.service';

const BUTTON_TEXT = 'View Cart';

/** The bar that says what is in the cart and leads to it. */
@Component({
  selector: 'cart-wrapper',
  imports: [RupeePipe, SaClick, VexaIcon, VexaLottie, VexaStickyWrapper],
  templateUrl: './cart-wrapper.html',
  styleUrl: './cart-wrapper.css',
})
export class CartWrapper {
  private readonly cartService = inject(CartService);
  private readonly routerService = inject(RouterService);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly dbService = inject(SECOND_DB);

  readonly floatingCart = input<FloatingCartSummary | null>();
  /** The offer strip stands on the bar. */
  readonly isMiniCartEligible = input(false, { transform: booleanAttribute });
  readonly miniCartMeta = input<MiniCartMeta | null>();
  readonly goToCart = output<void>();

  protected readonly texts = { button: BUTTON_TEXT };
  protected readonly objectName = CART_ANALYTICS_OBJECTS.CLICK.FLOATING_CART;
  protected readonly eventName = CART_ANALYTICS_EVENTS.CLICK.FLOATING_CART;
  protected readonly showConfetti = signal(false);

  /**
   * A new summary that compareObjects finds equal to the last one goes no further than this
   * signal, so it causes no second impression.
   */
  private readonly summary = computed(() => this.floatingCart(), { equal: compareObjects });
  private readonly offerStatus = computed(() => this.miniCartMeta()?.offerStatus);
  /**
   * A plain field, not a signal: the effect below writes it on each run and must not be started
   * again by its own write.
   */
  private lastOfferStatus?: string;

  protected readonly countText = computed(() => {
    // A missing summary counts as 0. One piece gives “1 item in cart”, three give “3 items in
    // cart”.
    const count = this.floatingCart()?.itemCount ?? 0;
    return `${count} item${count > 1 ? 's' : ''} in cart`;
  });
  protected readonly attributes = computed(() => this.attributesOf(this.summary()));

  constructor() {
    effect(() => {
      const [attribute1] = this.attributes();
      this.analyticsService.trackImpression({
        object_name: CART_ANALYTICS_OBJECTS.IMPRESSION.FLOATING_CART,
        event_name: CART_ANALYTICS_EVENTS.IMPRESSION.FLOATING_CART,
        object_value: BUTTON_TEXT,
        attribute1,
      });
    });
    effect(() => {
      const status = this.offerStatus();
      // On the first run there is no former status, so an offer that is unlocked from the start
      // brings no confetti. The comparison has to come before the field is overwritten in the next
      // step.
      const isUnlocked = this.lastOfferStatus === 'locked' && status === 'unlocked';
      this.lastOfferStatus = status;
      // The method reads floatingCart. Untracked, that read doesn't make the effect depend on the
      // summary as well as on the offer status.
      if (isUnlocked) untracked(() => this.showConfettiOnce());
    });
  }

  /** Once in each run of the app. */
  private showConfettiOnce(): void {
    const key = STORAGE_KEYS.IS_MINI_CART_CONFETTI_SHOWN;
    // An empty cart returns before the flag is written, so a later unlocking can still bring the
    // confetti.
    if (this.dbService.getLocalData(key) || !this.floatingCart()?.itemCount) return;
    this.dbService.setLocalData(key, true);
    this.showConfetti.set(true);
  }

  /**
   * Packs everything into one JSON string, the single entry of the list. The spreads come last: on
   * a clash of names a query parameter wins over a route parameter, and both win over the cart's
   * own figures.
   */
  private attributesOf(summary: FloatingCartSummary | null | undefined): string[] {
    const lines = this.cartService.getSkuInstrumentation().available_sku;
    return [
      JSON.stringify({
        cart_total: summary?.cartTotal,
        item_count: summary?.itemCount,
        cart_saving: summary?.totalSaving,
        cart_id: this.cartService.getCartId(),
        sku_ids_in_cart: lines.map(({ sku_id }) => sku_id),
        ...this.routerService.getParams(),
        ...this.routerService.getQueryParams(),
      }),
    ];
  }
}
