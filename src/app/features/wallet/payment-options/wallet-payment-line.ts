/*
 * Backs one payment instrument row: it works out whether a CVV is needed and valid, and emits the
 * option when the row is chosen. Selection comes from the parent, while the CVV lives in
 * CardFormService, so the row has no state of its own to reset.
 */
import { Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaInput } from '../../../shared/input/vexa-input';
import { VexaText } from '../../../shared/text/vexa-text';
import { cvvLengthOf } from '../../checkout/card-form/card-data';
import { CardFormService } from '../../checkout/card-form/card-form.service';
import { PaymentMethod } from '../constants/payment';
import { WALLET_ANALYTICS } from '../wallet-analytics';
import type { PaymentOption } from '../wallet.records';
import { paymentOptionAttributes } from './payment-option-attributes';
import { WalletPayButton } from './wallet-pay-button';

/** One instrument in a row; the chosen one can be paid with right there. */
@Component({
  selector: 'wallet-payment-line',
  imports: [SaClick, SaImpression, VexaIcon, VexaImage, VexaInput, VexaText, WalletPayButton],
  templateUrl: './wallet-payment-line.html',
  styleUrl: './wallet-payment-line.css',
})
export class WalletPaymentLine {
  private readonly cardForm = inject(CardFormService);
  private readonly buildAttributes = paymentOptionAttributes();

  readonly paymentOption = input.required<PaymentOption>();
  readonly selectedAmount = input<number>();
  readonly isSelectedLine = input(false, { transform: booleanAttribute });
  readonly showCvv = input(false, { transform: booleanAttribute });
  readonly method = input<string>();
  /** From 0. */
  readonly position = input(0);
  readonly isCart = input(false, { transform: booleanAttribute });
  readonly paymentOngoing = input(false, { transform: booleanAttribute });
  readonly setSelectedLine = output<PaymentOption>();
  readonly paymentButtonClick = output<void>();

  protected readonly analytics = WALLET_ANALYTICS;
  /**
   * This is the service's own signal, not a copy, so rows that share the service read the same
   * CVV.
   */
  protected readonly cvv = this.cardForm.savedCardCvv;
  protected readonly cvvLength = computed(() => cvvLengthOf(this.paymentOption().network));
  /**
   * A card sitting in a mixed group still asks for its CVV, because its own method counts even
   * when showCvv is false.
   */
  protected readonly needsCvv = computed(
    () => this.showCvv() || this.paymentOption().method === PaymentMethod.CARD,
  );
  /**
   * Depends on the network as well as the text, so the verdict is renewed when either changes.
   */
  protected readonly isCVVValid = computed(() =>
    this.cardForm.validateCvvLengthBasedOnNetwork(this.cvv(), this.paymentOption().network),
  );
  protected readonly attributes = computed(() =>
    this.buildAttributes.ofOption(
      this.paymentOption(),
      this.position(),
      this.selectedAmount(),
      this.isCart(),
    ),
  );

  protected selectOptions(): void {
    const option = this.paymentOption();
    // The check belongs here because the parent receives no second hint that the option is
    // disabled. A missing description counts as enabled.
    if (!option.desc?.disabled) this.setSelectedLine.emit(option);
  }

  /**
   * The typed text goes to the service as it is; nothing is trimmed or stored here.
   */
  protected handleCvvChange(text: string): void {
    this.cardForm.handleFormCVVChange(text);
  }
}
