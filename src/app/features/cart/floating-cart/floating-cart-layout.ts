/*
 * Places the cart bar and the offer strip over the current page. The url gives a page kind, and
 * that kind together with the cart's items and offer gives a placement, which drives both the
 * template and the custom properties on the root element. Two effects write those properties, one
 * for the placement and one for the height of the bar. A tap on the bar is reported to two
 * analytics services before the cart page is opened.
 */
import {
  DOCUMENT,
  Component,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { map, startWith } from 'rxjs';
import { AppsFlyerService } from '../../../core/analytics/apps-flyer.service';
import { MoengageService } from '../../../core/analytics/moengage.service';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import { PageInFront } from '../../../core/navigation/page-in-front';
import { RouterService } from '../../../core/navigation/router.service';
import { textScale } from '../../../core/ui/text-scale';
import type {
  CartCouponStatus,
  CartItem,
  FloatingCartSummary,
  MiniCartCta,
  MiniCartMeta,
} from '../cart.records';
import { MiniCart } from '../mini-cart/mini-cart';
import { CartWrapper } from './cart-wrapper';
import { pageKindOf, placeCart } from './page-placement';

/** Those of the bar. */
const TWO_LINES_PX = 46;

/** Decides by page whether the cart bar and its offer strip show, and makes room for them. */
@Component({
  selector: 'floating-cart-layout',
  imports: [CartWrapper, MiniCart],
  template: `
    @if (!isStorefrontClosed()) {
      @if (placement().hasStrip) {
        <mini-cart
          [miniCartMeta]="miniCartMeta()"
          [cartCouponCode]="cartCouponCode()"
          [fromCart]="pageKind() === 'cart'"
          (applyCoupon)="applyCoupon.emit($event)"
        />
      }
      @if (placement().hasBar || isCartOpening()) {
        <cart-wrapper
          [floatingCart]="floatingCart()"
          [miniCartMeta]="miniCartMeta()"
          [isMiniCartEligible]="hasItems() && placement().hasStrip"
          (goToCart)="goToCart()"
        />
      }
    }
  `,
})
export class FloatingCartLayout {
  private readonly routerService = inject(RouterService);
  private readonly settingsService = inject(SettingsService);
  private readonly appsFlyerService = inject(AppsFlyerService);
  private readonly moengageService = inject(MoengageService);
  private readonly document = inject(DOCUMENT);
  /**
   * Inline style of the root element: custom properties set here are inherited by the whole page,
   * also outside this component.
   */
  private readonly rootStyle = this.document.documentElement.style;
  /**
   * Two lines of text at the current scale, but at least 66: a scale of 1 gives max(66, 46) = 66,
   * a scale of 2 gives 92. It is worked out once, when the component is created.
   */
  private readonly barHeight = Math.max(66, TWO_LINES_PX * textScale(this.document));

  readonly floatingCart = input<FloatingCartSummary | null>();
  readonly miniCartMeta = input<MiniCartMeta | null>();
  readonly cartCouponCode = input<CartCouponStatus | null>();
  readonly isCartEmpty = input<boolean>();
  readonly cartItems = input<readonly CartItem[]>();

  readonly applyCoupon = output<MiniCartCta>();

  /** The frame is there before the settings are. */
  protected readonly isStorefrontClosed = toSignal(
    this.settingsService.settingsUpdated$.pipe(
      startWith(undefined),
      map(() => this.settingsService.getSettingsValue(SETTINGS_KEYS.IS_STOREFRONT_CLOSED, false)),
    ),
  );
  /** Where the customer is going, so that nothing stands over the new page while it opens. */
  private readonly url = inject(PageInFront).url;
  protected readonly pageKind = computed(() => pageKindOf(this.url()));
  protected readonly hasItems = computed(() => Boolean(this.floatingCart()?.itemCount));
  private readonly hasOffer = computed(
    () => !this.cartCouponCode()?.isApplied && Boolean(this.miniCartMeta()?.leftSection?.text),
  );
  /** A quick second tap is still the bar's: a product lies below. */
  protected readonly isCartOpening = signal(false);
  protected readonly placement = computed(() =>
    placeCart(this.pageKind(), { hasItems: this.hasItems(), hasOffer: this.hasOffer() }),
  );

  constructor() {
    effect(() => this.setOnRoot(this.placement().room));
    // Kept apart from the placement, as it depends on isCartEmpty alone. While that input is
    // undefined the cart counts as filled and the full height is set.
    effect(() =>
      this.setOnRoot({
        '--floating-cart-height': this.isCartEmpty() ? '0px' : `${this.barHeight}px`,
      }),
    );
  }

  protected goToCart(): void {
    // Taps that come while the cart page is opening end here, so one opening is reported as one
    // checkout.
    if (this.isCartOpening()) return;
    const lines = this.cartItems() ?? [];
    this.appsFlyerService.trackInitiatedCheckout(lines);
    this.moengageService.trackInitiateCheckout(lines, 0);
    // Set before the navigation starts: the cart page has no bar of its own in the placement, and
    // this flag keeps the bar rendered until the opening is over.
    this.isCartOpening.set(true);
    // Runs after a failed navigation too; otherwise the bar would ignore taps from then on.
    void this.routerService.goToCartPage().finally(() => this.isCartOpening.set(false));
  }

  /** Each change makes the browser work out the styles of the whole page anew. */
  private setOnRoot(properties: Record<string, string>): void {
    // Properties that the record doesn't name keep their earlier value. The room of the “offers”
    // pages is empty and so changes nothing.
    for (const [name, value] of Object.entries(properties)) {
      // placeCart builds a new object each time, so the effect also runs when the values are the
      // same; this check drops those writes.
      if (this.rootStyle.getPropertyValue(name) !== value) this.rootStyle.setProperty(name, value);
    }
  }
}
