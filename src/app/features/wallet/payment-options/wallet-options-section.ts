/*
 * Shows one payment group as an accordion and tells its parent which instrument was picked. The
 * parent owns the selection and passes it back in; the section itself holds only whether it is
 * open. Both choosing an existing option and asking for a new card emit the option together with
 * its section.
 */
import {
  Component,
  type OnInit,
  booleanAttribute,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaText } from '../../../shared/text/vexa-text';
import {
  NewPaymentInstrument,
  PaymentGateway,
  PaymentMethod,
  PaymentOptionLayout,
} from '../constants/payment';
import { WALLET_ANALYTICS } from '../wallet-analytics';
import type { PaymentMethodGroup, PaymentOption, PaymentSelection } from '../wallet.records';
import { paymentOptionAttributes } from './payment-option-attributes';
import { WalletPaymentOptionLine } from './wallet-payment-option-line';
import { WalletPaymentOptionTile } from './wallet-payment-option-tile';

/**
 * Stands in for an instrument that does not exist yet, hence the null payment_info. Its id is what
 * sets it apart from a saved card, which has the same method.
 */
const NEW_CARD: PaymentOption = {
  id: NewPaymentInstrument.NEW_CARD,
  method: PaymentMethod.CARD,
  payment_info: null,
  gateway_partner: PaymentGateway.RAZORPAY,
};

/** One group of payment methods that opens and closes. */
@Component({
  selector: 'wallet-options-section',
  imports: [
    SaClick,
    SaImpression,
    VexaIcon,
    VexaImage,
    VexaText,
    WalletPaymentOptionLine,
    WalletPaymentOptionTile,
  ],
  templateUrl: './wallet-options-section.html',
  styleUrl: './wallet-options-section.css',
})
export class WalletOptionsSection implements OnInit {
  private readonly analyticsService = inject(AnalyticsService);
  private readonly buildAttributes = paymentOptionAttributes();

  readonly paymentSection = input.required<PaymentMethodGroup>();
  readonly selectedPaymentOption = input<PaymentSelection>();
  readonly selectedAmount = input<number>();
  readonly isCart = input(false, { transform: booleanAttribute });
  readonly paymentOngoing = input(false, { transform: booleanAttribute });
  readonly setSelectedPaymentOption = output<PaymentSelection>();
  readonly setAddNewCardPaymentOption = output<PaymentSelection>();
  readonly paymentClick = output<void>();

  protected readonly analytics = WALLET_ANALYTICS;
  protected readonly layouts = PaymentOptionLayout;
  protected readonly toggle = signal(false);
  protected readonly isCardGroup = computed(
    () => this.paymentSection().group === PaymentMethod.CARD,
  );
  /**
   * Compares group keys, not objects, so the match survives a rebuilt list of sections. With
   * nothing selected the left side is undefined and the result is false.
   */
  protected readonly isSelectedGroup = computed(
    () => this.selectedPaymentOption()?.selectedSection.group === this.paymentSection().group,
  );
  protected readonly attributes = computed(() =>
    this.buildAttributes.ofSection(this.paymentSection(), this.toggle(), this.isCart()),
  );

  /**
   * A required input cannot be read while the fields are being initialised, so the opening state
   * is set here. This runs once: a later change of the section does not reopen or close it.
   */
  ngOnInit(): void {
    const { group, desc } = this.paymentSection();
    // Preferred opens whatever its description says. Other groups open only on an explicit
    // collapsed: false; a missing flag or description leaves them closed.
    this.toggle.set(group === PaymentMethod.PREFERRED || desc?.collapsed === false);
  }

  protected toogleAccordion(): void {
    const { OBJECT_NAME, EVENT_NAME } = WALLET_ANALYTICS.CLICK.PAYMENT_SECTION_ACCORDION;
    // Tracking comes before the flip, so the click describes the state it was made in: an open
    // section reports 'collapse' with widget_status true. After the flip both would be reversed.
    this.analyticsService.trackClick({
      object_name: OBJECT_NAME,
      event_name: EVENT_NAME,
      object_value: this.toggle() ? 'collapse' : 'expand',
      ...this.analyticsService.getAttributeMap(this.attributes()),
    });
    this.toggle.update((isExpanded) => !isExpanded);
  }

  protected selectedGroup(selectedOption: PaymentOption): void {
    this.setSelectedPaymentOption.emit({ selectedOption, selectedSection: this.paymentSection() });
  }

  protected addCardSelect(): void {
    this.setAddNewCardPaymentOption.emit({
      selectedOption: NEW_CARD,
      selectedSection: this.paymentSection(),
    });
  }
}
