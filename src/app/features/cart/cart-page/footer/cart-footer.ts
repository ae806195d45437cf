/*
 * Works out which footer the cart needs, how much room it takes and what a press on it reports.
 * The inputs feed kind(), and both the error texts and the heights are derived from that kind. An
 * effect writes the heights to the document root as CSS custom properties, so elements outside
 * this component can use them. Click handlers send their analytics event first and then emit,
 * leaving the action itself to the parent.
 */
import {
  Component,
  DOCUMENT,
  DestroyRef,
  ElementRef,
  afterNextRender,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { RudderService } from '../../../../core/analytics/rudder.service';
import { SETTINGS_KEYS } from '../../../../core/config/settings-keys';
import { SettingsService } from '../../../../core/config/settings.service';
import { VexaPageFooter } from '../../../../shared/page-footer/vexa-page-footer';
import type { ReverseGeocodeResponse } from '../../../address/address.records';
import { CART_ANALYTICS_EVENTS, CART_ANALYTICS_OBJECTS } from '../../cart-analytics';
import { cartFooterAttributes } from '../../cart-footer-attributes';
import type {
  CartFooterInfo,
  DiscountInfo,
  SlotConfig,
  WalletInfo,
  WalletSummary,
} from '../../cart-meta.records';
import { CartService } from '../../cart.service';
import { AddAddressFooter } from './add-address-footer';
import { CartErrorFooter } from './cart-error-footer';
import { CartWalletAndPaymentFooter } from './cart-wallet-and-payment-footer';
import { LOW_SCREEN, errorFooterTexts, footerHeights, footerKind } from './footer-state';

/**
 * Both constants have a CLICK group, so each is renamed here: OBJECTS names what was pressed and
 * EVENTS what happened.
 */
const { CLICK: OBJECTS } = CART_ANALYTICS_OBJECTS;
const { CLICK: EVENTS } = CART_ANALYTICS_EVENTS;

/** Says what must happen next, and offers the one action for it. */
@Component({
  selector: 'cart-footer',
  imports: [AddAddressFooter, CartErrorFooter, CartWalletAndPaymentFooter, VexaPageFooter],
  templateUrl: './cart-footer.html',
  styleUrl: './cart-footer.css',
})
export class CartFooter {
  private readonly destroyRef = inject(DestroyRef);
  private readonly cartService = inject(CartService);
  private readonly rudderService = inject(RudderService);
  /**
   * A plain value read once at creation, not a signal. kind() does not react if the experiment is
   * switched while the footer is on screen.
   */
  private readonly isAddressRevampM2Enabled = inject(SettingsService).isExperimentOn(
    SETTINGS_KEYS.ADDRESS_REVAMP_M2,
  );

  readonly cartFooter = input<CartFooterInfo | null>();
  readonly walletSummary = input<WalletSummary | null>();
  readonly cartWalletInfo = input<WalletInfo | null>();
  readonly hasAddress = input(false, { transform: booleanAttribute });
  readonly unavailableItemsCount = input(0);
  readonly discountInfo = input<DiscountInfo | null>();
  readonly cartCouponCode = input<string | null>();
  readonly isBillingDetailsSetup = input(false, { transform: booleanAttribute });
  readonly isUserNSA = input(false, { transform: booleanAttribute });
  readonly reverseGeocodeData = input<ReverseGeocodeResponse | null>();
  readonly slotConfig = input<SlotConfig | null>();
  readonly isBusy = input(false, { transform: booleanAttribute });

  readonly handlePayFromWallet = output<void>();
  readonly handlePaymentRoute = output<{ amountToAdd: number; coupon: string }>();
  readonly handleAddressErrorCTAClick = output<void>();
  readonly handleBillingDetailsSetupCTAClick = output<void>();
  readonly handleRemoveAllErrorItemsClick = output<void>();
  readonly handleDeliverySlotOpen = output<void>();
  readonly handleDeliveryInfoOpen = output<void>();
  readonly handleSelectAddressType = output<void>();
  readonly handleGotoMapPage = output<void>();

  protected readonly kind = computed(() =>
    footerKind({
      unavailableItemsCount: this.unavailableItemsCount(),
      hasAddress: this.hasAddress(),
      isBillingDetailsSetup: this.isBillingDetailsSetup(),
      isUserNSA: this.isUserNSA(),
      isAddressRevampM2Enabled: this.isAddressRevampM2Enabled,
    }),
  );
  /**
   * errorFooterTexts has an answer for each kind, 'payment' included, so this can be computed
   * whichever footer is drawn.
   */
  protected readonly errorTexts = computed(() =>
    errorFooterTexts(this.kind(), this.unavailableItemsCount()),
  );
  /**
   * Whether the LOW_SCREEN query matches; the constructor keeps it up to date.
   */
  private readonly isLow = signal(false);
  /**
   * The wallet counts as hidden just when show_wallet_info is strictly false, so room is kept for
   * it while the summary is still missing. With a selected slot, a visible and enabled wallet and
   * a tall screen, payment gives 245 + 60 = 305 for the footer and 147 + 60 = 207 for the mini
   * cart.
   */
  protected readonly heights = computed(() =>
    footerHeights(
      this.kind(),
      {
        hasSlot: !!this.slotConfig()?.selectedSlot,
        hidesWallet: this.walletSummary()?.show_wallet_info === false,
        isWalletDisabled: !!this.cartWalletInfo()?.disable_wallet_balance,
      },
      this.isLow(),
    ),
  );
  /**
   * A required view query throws if it is read before the view exists, which is why it is read
   * inside afterNextRender and not directly in the constructor.
   */
  private readonly footer = viewChild.required('footer', { read: ElementRef<HTMLElement> });
  /** Large text needs more than was reckoned. */
  private readonly drawnHeight = signal(0);

  constructor() {
    // The element can be measured once it has been rendered. The observer also reports when
    // observation begins, so drawnHeight gets a first value without a separate measurement.
    // offsetHeight is used because it includes padding and borders.
    afterNextRender(() => {
      const { nativeElement } = this.footer();
      const sizes = new ResizeObserver(() => this.drawnHeight.set(nativeElement.offsetHeight));
      sizes.observe(nativeElement);
      // Without this the observer would go on watching after the footer is gone.
      this.destroyRef.onDestroy(() => sizes.disconnect());
    });
    const lowScreen = matchMedia(LOW_SCREEN);
    const turn = () => this.isLow.set(lowScreen.matches);
    // The change event tells of later changes alone, so the current state has to be read once by
    // hand.
    turn();
    lowScreen.addEventListener('change', turn);
    // Removal needs the very function that was added, which is why turn is kept in a constant.
    this.destroyRef.onDestroy(() => lowScreen.removeEventListener('change', turn));
    // inject() works here because the constructor is an injection context; inside the effect's
    // callback it would throw.
    const rootStyle = inject(DOCUMENT).documentElement.style;
    effect(() => {
      const { footer, miniCart } = this.heights();
      rootStyle.setProperty('--vexa-cart-footer-height', `${footer}px`);
      // The larger of the reckoned and the measured height wins. With 147 reckoned and 190 drawn,
      // the mini cart sits at 190px; before the first measurement drawnHeight is 0 and the
      // reckoned 147 holds.
      rootStyle.setProperty(
        '--vexa-mini-cart-bottom',
        `${Math.max(miniCart, this.drawnHeight())}px`,
      );
    });
  }

  /**
   * Adds the coupon to the amount. A null or undefined code is replaced, because the payload's
   * type demands a string.
   */
  protected paymentRoute(amountToAdd: number): void {
    this.handlePaymentRoute.emit({ amountToAdd, coupon: this.cartCouponCode() ?? '' });
  }

  /**
   * The click is tracked before the output is emitted. Listeners run synchronously, so in the
   * other order the parent could change the cart or start to leave before the event's attributes
   * are read.
   */
  protected addressErrorClick(): void {
    this.trackCartClick(OBJECTS.ADD_ADDRESS, EVENTS.ADD_ADDRESS);
    this.handleAddressErrorCTAClick.emit();
  }

  /**
   * The order matters most here: the event has to describe the cart as it was when pressed, with
   * the unavailable items still in it.
   */
  protected removeItemsClick(): void {
    this.trackCartClick(OBJECTS.REMOVE_ALL_ITEMS, EVENTS.REMOVE_ALL_ITEMS);
    this.handleRemoveAllErrorItemsClick.emit();
  }

  /**
   * Sent without the cart's id and attributes, as are the two address clicks below; trackCartClick
   * is for events that carry them.
   */
  protected billingDetailsClick(): void {
    this.trackClick(OBJECTS.ADD_BILLING_DETAILS_CLICK, EVENTS.ADD_BILLING_DETAILS_CLICK);
    this.handleBillingDetailsSetupCTAClick.emit();
  }

  protected selectAddressType(): void {
    this.trackClick(OBJECTS.ADD_ADDRESS_V2, EVENTS.ADD_ADDRESS_V2);
    this.handleSelectAddressType.emit();
  }

  protected gotoMapPage(): void {
    this.trackClick(OBJECTS.GOTO_MAP_PAGE, EVENTS.GOTO_MAP_PAGE);
    this.handleGotoMapPage.emit();
  }

  /**
   * The id and the instrumentation are read at the moment of the click, so the event describes the
   * current cart. One id serves both object_value and the attributes, which keeps the two in step.
   */
  private trackCartClick(object: string, event: string): void {
    const cartId = this.cartService.getCartId();
    this.trackClick(object, event, {
      object_value: cartId,
      attribute1: cartFooterAttributes({
        cartId,
        cartFooter: this.cartFooter(),
        walletSummary: this.walletSummary(),
        discountInfo: this.discountInfo(),
        skus: this.cartService.getSkuInstrumentation(),
        payment: this.cartService.getPaymentInstrumentation(),
      }),
    });
  }

  /**
   * The extra fields are spread last, so a key in them that repeats one of the three base fields
   * would replace it.
   */
  private trackClick(object: string, event: string, more: Record<string, string> = {}): void {
    this.rudderService.trackClick({
      event_type: 'click',
      object_name: object,
      event_name: event,
      ...more,
    });
  }
}
