/*
 * Draws the cart from its inputs and sends the customer's choices upwards as outputs; slot changes
 * and payments are only emitted here, while address navigation and impressions are carried out
 * directly. Two signals, openSheet and feeInfo, hold which sheet is open. One effect reports each
 * checkout status. The other waits until the cart state is NO_ACTION, then may ask for the address
 * type and passes a mini cart coupon to CouponResult. The address question is also asked through
 * whileInFront, because what it depends on can change while another page is shown.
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
import { RudderService } from '../../../core/analytics/rudder.service';
import { RouterService } from '../../../core/navigation/router.service';
import { whileInFront } from '../../../core/ui/while-in-front';
import { CategoryHeader } from '../../../shared/category-header/category-header';
import { VexaButton } from '../../../shared/button/vexa-button';
import { CentralModal } from '../../../shared/central-modal/central-modal';
import { VexaModal } from '../../../shared/modal/vexa-modal';
import { VexaNavigationLoader } from '../../../shared/navigation-loader/vexa-navigation-loader';
import { VexaText } from '../../../shared/text/vexa-text';
import { AddressService } from '../../address/address.service';
import { AddressOrigin, AddressType } from '../../address/constants/address';
import { ReferDelightContainer } from '../../refer/refer-delight/refer-delight-container';
import { WalletPageService } from '../../checkout/wallet-page.service';
import type { CartHeaderInfo, CartMeta, SlotId } from '../cart-meta.records';
import { CartCurrentState, type CheckoutStatus, type MiniCartMeta } from '../cart.records';
import { OrderOutcome } from '../../checkout/payment-status/order-outcome';
import { CartService } from '../cart.service';
import { billAmounts } from './bill/bill-amounts';
import { CartBillDetails, type FeeInfoSheet } from './bill/cart-bill-details';
import { CartBanner } from './cart-banner';
import { CartEvents } from './cart-events';
import { CartShimmer } from './cart-shimmer';
import { CouponResult, MINI_CART_COUPON_SUCCESS_ID } from './coupon-result';
import { CartFooterContainer } from './footer/cart-footer-container';
import { CartProductTileContainer } from './item-list/cart-product-tile-container';
import { CartOfferContainer } from './offer/cart-offer-container';
import { CartBenefitModalData } from './sheets/cart-benefit-modal-data';
import { DeliveryDetailModal } from './sheets/delivery-detail-modal';
import { DeliverySlotSelectionModal } from './sheets/delivery-slot-selection-modal';
import { MiniCartCouponSuccessModalContent } from './sheets/mini-cart-coupon-success-modal-content';
import { SelectAddressTypeModal } from './sheets/select-address-type-modal';
import { sheetAttributes } from './sheets/sheet-attributes';

/**
 * One signal holds one of these names, so no two of these sheets are open together; undefined
 * stands for none.
 */
type Sheet = 'deliveryDetail' | 'slots' | 'addressType';

/**
 * CouponResult is provided by the component itself, so it lives and ends with one layout instead
 * of being shared across the app.
 */
@Component({
  selector: 'cart-layout',
  imports: [
    CartBanner,
    CartBenefitModalData,
    CartBillDetails,
    CartFooterContainer,
    CartOfferContainer,
    CartProductTileContainer,
    CartShimmer,
    CategoryHeader,
    CentralModal,
    DeliveryDetailModal,
    DeliverySlotSelectionModal,
    MiniCartCouponSuccessModalContent,
    OrderOutcome,
    ReferDelightContainer,
    SelectAddressTypeModal,
    VexaButton,
    VexaModal,
    VexaNavigationLoader,
    VexaText,
  ],
  providers: [CouponResult],
  templateUrl: './cart-layout.html',
  styleUrl: './cart-layout.css',
})
export class CartLayout {
  private readonly addressService = inject(AddressService);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly cartEvents = inject(CartEvents);
  private readonly cartService = inject(CartService);
  private readonly couponResult = inject(CouponResult);
  private readonly rudderService = inject(RudderService);
  private readonly walletPageService = inject(WalletPageService);
  protected readonly routerService = inject(RouterService);

  readonly cartMeta = input<CartMeta | null>();
  readonly isCartEmpty = input(false, { transform: booleanAttribute });
  /** The server hasn't priced the cart yet. */
  readonly isLoading = input(false, { transform: booleanAttribute });
  /**
   * Required, so reading it before the parent has bound it throws. The computed signals and
   * effects below are safe from that, since they first run once the inputs are set.
   */
  readonly cartCurrentState = input.required<CartCurrentState>();
  readonly cartModified = input(false, { transform: booleanAttribute });
  readonly isCouponAppliedViaMiniCart = input(false, { transform: booleanAttribute });
  readonly miniCartMeta = input<MiniCartMeta | null>();
  readonly cartItemDateChangeHeader = input<CartHeaderInfo | null>();
  readonly cartCheckoutStatus = input<CheckoutStatus | null>();
  readonly selectedDeliverySlotId = input<SlotId | null>();
  /**
   * Has three answers: undefined means not known yet, and only a definite false may open the
   * address sheet.
   */
  readonly hasAddress = input<boolean>();

  readonly closeCheckout = output<'success' | 'failure'>();
  readonly closeMiniCartModal = output<void>();
  readonly handleDeliverySlotChange = output<SlotId>();
  readonly handlePayFromWallet = output<void>();
  readonly handlePaymentRoute = output<{ amountToAdd: number; couponCode?: string | null }>();

  protected readonly miniCartCouponSuccessId = MINI_CART_COUPON_SUCCESS_ID;

  protected readonly openSheet = signal<Sheet | undefined>(undefined);
  /**
   * Keeps the sheet's name and data, not just an open flag, because the report sent on closing is
   * built from them.
   */
  protected readonly feeInfo = signal<FeeInfoSheet | undefined>(undefined);
  protected readonly hasError = computed(
    () => this.cartCurrentState() === CartCurrentState.VALIDATION_FAILED,
  );
  /**
   * As a computed boolean it changes only when the answer flips: going from one waiting state to
   * another leaves it false and wakes no effect that depends on it alone.
   */
  private readonly isAnswered = computed(
    () => this.cartCurrentState() === CartCurrentState.NO_ACTION,
  );
  protected readonly amounts = computed(() => this.cartMeta()?.payment_summary?.instrumentation);
  protected readonly slotConfig = computed(() => this.cartMeta()?.slotConfig);

  constructor() {
    whileInFront(() => {
      // A page that comes back learns only then what has changed meanwhile.
      const asking = setTimeout(() => this.askForAddressType());
      // Drops a question that is still pending when the clean-up runs, so it can't open a sheet
      // afterwards.
      return () => clearTimeout(asking);
    });
    // Only the status is tracked. The report runs untracked, so signals read inside the services
    // can't send it twice, and a cleared status reports nothing.
    effect(() => {
      const status = this.cartCheckoutStatus();
      if (status) untracked(() => this.reportCheckout(status));
    });
    // With the cart answered, this runs again for a new cartMeta or a change of the mini cart
    // flag. The mini cart's own data is read untracked, so a change there alone doesn't show the
    // coupon result again.
    effect(() => {
      const meta = this.cartMeta();
      if (!this.isAnswered()) return;
      untracked(() => this.askForAddressType());
      if (this.isCouponAppliedViaMiniCart())
        untracked(() => this.couponResult.show(meta, this.miniCartMeta()));
    });
  }

  /**
   * The event matters as much as the closing: CartPage answers it by setting the applied flag to
   * false. With the flag still up, the next cartMeta would bring the modal back.
   */
  protected closeMiniCartCouponSuccessModal(): void {
    this.couponResult.close();
    this.closeMiniCartModal.emit();
  }

  protected closeSheet(): void {
    this.openSheet.set(undefined);
  }

  protected closeFeeInfoModal(): void {
    // Read before the signal is emptied, since the report below needs the name and data. A second
    // close finds undefined and returns without reporting.
    const sheet = this.feeInfo();
    this.feeInfo.set(undefined);
    if (!sheet) return;
    this.rudderService.trackImpression({
      event_type: 'modal_view',
      object_name: `${sheet.activeModalName}_modal_close`,
      event_name: `${sheet.activeModalName}_modal_view`,
      object_value: this.cartService.getCartId(),
      attribute1: sheetAttributes(
        this.cartEvents,
        sheet.modalData,
        billAmounts(this.cartMeta()?.payment_summary),
      ),
    });
  }

  protected changeSlot(slotId: SlotId): void {
    // The flag goes up before the slot is passed on, because CartPage shows its overlay only while
    // this flag and a running validation coincide. CartPage lowers it when the validation ends or
    // the page is left.
    this.cartService.enableLoadingViaCartATC();
    this.handleDeliverySlotChange.emit(slotId);
  }

  protected goToAddressMapPage(): void {
    const queryParams = { from: AddressOrigin.CART };
    void this.routerService.goToAddressMapPage({ queryParams });
  }

  protected gotoAddressFormPage(type: AddressType): void {
    // Closed before leaving, because openSheet is component state and would still name the sheet
    // if this instance is shown again.
    this.closeSheet();
    // There are two forms only: INDIVIDUAL_HOUSE leads to individual_house_form, and whatever
    // other type is passed falls to apartment_form.
    const isHouse = type === AddressType.INDIVIDUAL_HOUSE;
    void this.routerService.goToAddressFormPage({
      queryParams: {
        address_flow: 'create',
        address_type_object_name: isHouse ? 'individual_house_form' : 'apartment_form',
        from: AddressOrigin.CART,
      },
    });
  }

  protected slotSheetAttributes(): string[] {
    // Without a slot configuration the list is empty, so the joined options become an empty text
    // instead of failing. Slots with the ids 4 and 7 are reported as "4,7".
    const options = this.slotConfig()?.slotSelectionOptions ?? [];
    return [
      this.cartEvents.attributes({
        referal_object: 'delivery_slot_selection_button',
        heading: this.slotConfig()?.heading,
        selected_slot_id: this.selectedDeliverySlotId(),
        options: options.map(({ slotId }) => slotId).join(),
      }),
    ];
  }

  protected deliverySheetAttributes(): string[] {
    return [
      this.cartEvents.attributes({
        referal_object: 'delivery_timeline_component',
        body_text:
          'This is a contactless delivery, and our delivery executive won’t call (and disturb) you. Phew!',
        body_subtext: 'Wake up to your Quellfair order delivered to your doorstep.',
        title: 'Know more about our delivery',
      }),
    ];
  }

  /** For who comes back from the address form without an address. */
  private askForAddressType(): void {
    // All four conditions have to hold. An unknown address (undefined) doesn't count as missing,
    // and a missing previous URL ends as false. The URL is matched by a part of it, so
    // "/address/form?from=x" counts too.
    const isMissing =
      this.isAnswered() &&
      this.hasAddress() === false &&
      !!this.addressService.getAddressData('formAddressType') &&
      !!this.routerService.getPreviousUrl()?.includes('address/form');
    if (isMissing) this.openSheet.set('addressType');
  }

  private reportCheckout(status: CheckoutStatus): void {
    // The status becomes part of both names: "success" is reported as cart_checkout_success with
    // the event cart_checkout_success_impression. Renaming a status therefore renames the events.
    this.analyticsService.trackExplicitImpression({
      object_name: `cart_checkout_${status}`,
      event_name: `cart_checkout_${status}_impression`,
      object_tag: this.walletPageService.getTransactionId(),
    });
  }
}
