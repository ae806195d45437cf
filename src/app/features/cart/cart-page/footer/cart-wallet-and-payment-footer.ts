/*
 * Drives the footer of a payable cart, where one button serves three purposes. The same order of
 * tests sets its label and its action: a missing slot first, then a sufficient wallet, then a
 * payment of the rest. A press emits one output for the parent to act on and afterwards sends one
 * click event. The wallet and slot parts take their visibility and analytics values from the same
 * inputs.
 */
import { Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { RudderService } from '../../../../core/analytics/rudder.service';
import { SaClick } from '../../../../core/analytics/sa-click';
import { SaImpression } from '../../../../core/analytics/sa-impression';
import { VexaButton } from '../../../../shared/button/vexa-button';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaText } from '../../../../shared/text/vexa-text';
import { CART_ANALYTICS_EVENTS, CART_ANALYTICS_OBJECTS } from '../../cart-analytics';
import { cartFooterAttributes } from '../../cart-footer-attributes';
import {
  SlotSelectionType,
  type CartFooterInfo,
  type DiscountInfo,
  type SlotConfig,
  type WalletInfo,
  type WalletSummary,
} from '../../cart-meta.records';
import { CartService } from '../../cart.service';
import { CartEvents } from '../cart-events';

/** The footer of a cart that can be paid: slot, wallet, sum and the one button. */
@Component({
  selector: 'cart-wallet-and-payment-footer',
  imports: [SaClick, SaImpression, VexaButton, VexaIcon, VexaText],
  templateUrl: './cart-wallet-and-payment-footer.html',
  styleUrl: './cart-wallet-and-payment-footer.css',
})
export class CartWalletAndPaymentFooter {
  private readonly cartService = inject(CartService);
  private readonly cartEvents = inject(CartEvents);
  private readonly rudderService = inject(RudderService);

  readonly cartWalletInfo = input<WalletInfo | null>();
  readonly cartFooter = input<CartFooterInfo | null>();
  readonly walletSummary = input<WalletSummary | null>();
  readonly discountInfo = input<DiscountInfo | null>();
  readonly slotConfig = input<SlotConfig | null>();
  /** No payment can start while the cart is being checked. */
  readonly isBusy = input(false, { transform: booleanAttribute });

  readonly handlePayFromWallet = output<void>();
  readonly handlePaymentRoute = output<number>();
  readonly handleDeliverySlotOpen = output<void>();
  readonly handleDeliveryInfoOpen = output<void>();

  protected readonly names = {
    slot: CART_ANALYTICS_OBJECTS.IMPRESSION.SELECTED_DELIVERY_SLOT_STRIP,
    wallet: CART_ANALYTICS_OBJECTS.IMPRESSION.SPLIT_CART,
  };
  /**
   * False as well while there is no slot configuration, so a slot is not asked for before the
   * configuration arrives.
   */
  protected readonly isSlotChangeAllowed = computed(
    () => this.slotConfig()?.selectionType === SlotSelectionType.MULTI_SLOT,
  );
  /**
   * A missing slot holds up payment just when the user may choose one; with another selection type
   * the button goes straight to paying.
   */
  private readonly isSlotMissing = computed(
    () => this.isSlotChangeAllowed() && !this.slotConfig()?.selectedSlot,
  );
  /**
   * What the wallet lacks for this order, or 0 while the wallet record is absent.
   */
  private readonly extraRequired = computed(() => this.cartWalletInfo()?.extra_required ?? 0);
  /**
   * Must keep the same order of cases as handleFooterCtaClick, or the button would promise one
   * thing and do another. With a slot settled, an insufficient wallet and extra_required at 120,
   * it reads 'Proceed to Pay ₹120'.
   */
  protected readonly ctaTitle = computed(() => {
    if (this.isSlotMissing()) return 'Select Delivery Slot';
    if (this.cartWalletInfo()?.is_sufficient) return 'Pay from Wallet';
    return `Proceed to Pay ₹${this.extraRequired()}`;
  });
  /**
   * Compared with false strictly, so a missing summary or flag leaves the wallet visible.
   * CartFooter reckons its heights by the same rule.
   */
  protected readonly isWalletShown = computed(
    () => this.walletSummary()?.show_wallet_info !== false,
  );
  /** Read again after each validation, which brings new records. */
  protected readonly cartId = computed(() => {
    // The value is dropped on purpose: reading the input registers it as a dependency, so a new
    // footer record makes the id be read again. Do not remove the line as unused.
    this.cartFooter();
    return this.cartService.getCartId();
  });

  protected handleFooterCtaClick(): void {
    // The label is taken before anything is emitted. Listeners run synchronously and may change
    // the inputs, and the event has to report the text that was pressed.
    const buttonText = this.ctaTitle();
    let object_name = buttonText;
    if (this.isSlotMissing()) this.handleDeliverySlotOpen.emit();
    else if (this.cartWalletInfo()?.is_sufficient) this.handlePayFromWallet.emit();
    else {
      // The amount is left out of the object name, so payments of ₹120 and ₹300 are both reported
      // as 'Proceed to Pay'. The full label still goes out in attribute1.
      object_name = 'Proceed to Pay';
      this.handlePaymentRoute.emit(this.extraRequired());
    }
    this.rudderService.trackClick({
      event_type: 'click',
      event_name: CART_ANALYTICS_EVENTS.CLICK.CART_PAYMENT_CTA,
      object_name,
      object_value: this.cartService.getCartId(),
      attribute1: this.attributes(buttonText, this.cartService.getPaymentInstrumentation()),
    });
  }

  protected getSelectedSlotImpressionAttributes(): string[] {
    return [
      this.cartEvents.attributes({
        is_slot_change_allowed: this.isSlotChangeAllowed(),
        flow_type: this.slotConfig()?.selectionType,
      }),
    ];
  }

  /**
   * The click handler passes the payment instrumentation; a caller that omits it hands on
   * undefined. The inputs are read at call time, so the result matches the current records.
   */
  protected attributes(buttonText: string, payment?: Record<string, unknown>): string {
    return cartFooterAttributes({
      cartId: this.cartService.getCartId(),
      cartFooter: this.cartFooter(),
      walletSummary: this.walletSummary(),
      discountInfo: this.discountInfo(),
      buttonText,
      skus: this.cartService.getSkuInstrumentation(),
      payment,
    });
  }
}
