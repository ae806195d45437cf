/*
 * Lets the customer choose a delivery slot and then pay for the cart from the same sheet. The
 * active slot is kept in a local signal, filled from the parent's selectedDeliverySlotId or,
 * failing that, from the option marked as default; slots picked here are emitted to the parent.
 * Checkout needs an active slot and takes one of two ways, depending on whether the wallet is
 * sufficient. Either way it emits the payment event, reports the click and then asks to be closed.
 */
import {
  Component,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { RudderService } from '../../../../core/analytics/rudder.service';
import { SaClick } from '../../../../core/analytics/sa-click';
import { SaImpression } from '../../../../core/analytics/sa-impression';
import { VexaButton } from '../../../../shared/button/vexa-button';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaText } from '../../../../shared/text/vexa-text';
import { CART_ANALYTICS_EVENTS } from '../../cart-analytics';
import { cartFooterAttributes } from '../../cart-footer-attributes';
import type {
  CartFooterInfo,
  DiscountInfo,
  SlotConfig,
  SlotId,
  SlotOption,
  WalletInfo,
  WalletSummary,
} from '../../cart-meta.records';
import { CartService } from '../../cart.service';
import { CartEvents } from '../cart-events';
import { isSafeAddress } from './web-address';

/** The choice of a delivery slot, and the payment that it was opened for. */
@Component({
  selector: 'delivery-slot-selection-modal',
  imports: [SaClick, SaImpression, VexaButton, VexaIcon, VexaText],
  templateUrl: './delivery-slot-selection-modal.html',
  styleUrl: './delivery-slot-selection-modal.css',
})
export class DeliverySlotSelectionModal {
  private readonly cartService = inject(CartService);
  private readonly cartEvents = inject(CartEvents);
  private readonly rudderService = inject(RudderService);

  readonly selectedDeliverySlotId = input<SlotId | null>();
  readonly slotConfig = input<SlotConfig | null>();
  readonly cartWalletInfo = input<WalletInfo | null>();
  readonly cartFooter = input<CartFooterInfo | null>();
  readonly walletSummary = input<WalletSummary | null>();
  readonly discountInfo = input<DiscountInfo | null>();

  readonly handleDeliverySlotChange = output<SlotId>();
  readonly handlePayFromWallet = output<void>();
  readonly handlePaymentRoute = output<{ amountToAdd: number; couponCode?: string | null }>();
  readonly handleDeliverySlotSelectionModalClose = output<void>();

  /**
   * Undefined means that no slot is chosen yet, which blocks checkout. The id keeps the type it
   * came with, number or text.
   */
  protected readonly activeSlot = signal<SlotId | undefined>(undefined);
  protected readonly isSafeAddress = isSafeAddress;
  /**
   * With 5 still required the button reads "Proceed To Pay ₹5". While there is no wallet info it
   * shows ₹0.
   */
  protected readonly ctaTitle = computed(() =>
    this.cartWalletInfo()?.is_sufficient
      ? 'Pay from Wallet'
      : `Proceed To Pay ₹${this.cartWalletInfo()?.extra_required ?? 0}`,
  );

  constructor() {
    // The customer's own choice comes before the server's proposal.
    effect(() => {
      // Both inputs are read here, outside untracked, so that a change in either reruns the
      // effect.
      const chosen = this.selectedDeliverySlotId();
      const options = this.slotConfig()?.slotSelectionOptions;
      // setActiveSlot reads activeSlot. If that were tracked, a click could rerun the effect: with
      // slot 1 from the parent and a click on 2, the signal would become 2 and at once be set back
      // to 1.
      untracked(() => {
        // A choice from the parent is stored without an event, as the parent already has it.
        if (chosen) this.activeSlot.set(chosen);
        else this.setActiveSlot(options);
      });
    });
  }

  /** The same slot may come as a number and as a text. */
  protected isActive({ slotId }: SlotOption): boolean {
    // Compared as text, so 1 and '1' match. The undefined check comes first because an option
    // without an id would otherwise equal a sheet without a choice: both turn into the text
    // "undefined".
    return slotId !== undefined && String(slotId) === String(this.activeSlot());
  }

  protected handleSlotClick(option: SlotOption): void {
    const { slotId, isDisabled } = option;
    // Disabled slots, options without an id and the slot already active are ignored, so the parent
    // hears of real changes only.
    if (isDisabled || !slotId || this.isActive(option)) return;
    this.activeSlot.set(slotId);
    this.handleDeliverySlotChange.emit(slotId);
  }

  protected handleCheckoutFromSlot(): void {
    // Without a slot nothing happens: no payment, no report and no closing.
    if (this.activeSlot() === undefined) return;
    const wallet = this.cartWalletInfo();
    // Missing wallet info takes the other branch, with an amount of 0.
    if (wallet?.is_sufficient) {
      this.handlePayFromWallet.emit();
      this.sendPaymentCtaAnalyticsInstrumentation('Pay from Wallet');
    } else {
      this.handlePaymentRoute.emit({
        amountToAdd: wallet?.extra_required ?? 0,
        couponCode: this.discountInfo()?.coupon_code,
      });
      this.sendPaymentCtaAnalyticsInstrumentation('Proceed to Pay');
    }
    // Comes last in both branches, so the parent has the payment event before it is asked to close
    // the sheet.
    this.handleDeliverySlotSelectionModalClose.emit();
  }

  protected getDeliverySlotAttributes(option: SlotOption): string[] {
    return [
      this.cartEvents.attributes({
        modal_heading: this.slotConfig()?.heading,
        selected_slot_id: this.activeSlot(),
        is_disabled: option.isDisabled,
        default_selected: option.defaultSelected,
        title: option.title,
      }),
    ];
  }

  private setActiveSlot(options: readonly SlotOption[] | undefined): void {
    // Keeps the present slot when the options arrive again, so a refreshed config can't undo the
    // customer's pick.
    if (this.activeSlot() !== undefined) return;
    // Takes the first option that has an id and is marked as default. If there is none, the sheet
    // stays without a choice.
    const proposed = options?.find(({ slotId, defaultSelected }) => slotId && defaultSelected);
    // Goes the way of a click so that the parent is told of the proposed slot too.
    if (proposed) this.handleSlotClick({ slotId: proposed.slotId });
  }

  /**
   * Collects the cart, footer, wallet and discount as they stand at the click, together with the
   * button text that the customer saw.
   */
  private sendPaymentCtaAnalyticsInstrumentation(object_name: string): void {
    const cartId = this.cartService.getCartId();
    this.rudderService.trackClick({
      event_type: 'click',
      event_name: CART_ANALYTICS_EVENTS.CLICK.CART_PAYMENT_CTA,
      object_name,
      object_value: cartId,
      attribute1: cartFooterAttributes({
        cartId,
        cartFooter: this.cartFooter(),
        walletSummary: this.walletSummary(),
        discountInfo: this.discountInfo(),
        buttonText: this.ctaTitle(),
        skus: this.cartService.getSkuInstrumentation(),
        payment: this.cartService.getPaymentInstrumentation(),
      }),
    });
  }
}
