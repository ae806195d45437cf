import { Injectable, inject, signal } from '@angular/core';
import { Observable } from 'rxjs';
import { NewPaymentInstrument } from '../../wallet/constants/payment';
import { GatewayScripts } from '../gateway/gateway-scripts';
import type {
  CardFormData,
  CardFormField,
  CardFormMeta,
  PaymentDetails,
} from '../../wallet/payment.records';
import type { PaymentOption } from '../../wallet/wallet.records';
import { cvvLengthOf, readNewCard } from './card-data';
import { formatCardFields, type CardFields } from './card-formatter';

/**
 * The one place that holds card data, from the keys to the payment. It is never stored, reported
 * or put into the store, and cleared as soon as the payment has gone its way.
 */
@Injectable({ providedIn: 'root' })
export class CardFormService {
  private readonly scripts = inject(GatewayScripts);

  private newCardFormData: CardFormData = {};
  private readonly typedCvv = signal('');
  /** As typed for the saved card that is chosen. */
  readonly savedCardCvv = this.typedCvv.asReadonly();

  setNewCardFormData(field: CardFormField, value: unknown): void {
    this.newCardFormData = { ...this.newCardFormData, [field]: value };
  }

  /** Nothing is saved unless the customer ticks the box. */
  resetNewCardFormData(): void {
    this.newCardFormData = { save: 0, validateExpiryAndCvv: true };
  }

  getNewCardFormData(): PaymentDetails {
    return readNewCard(this.newCardFormData);
  }

  handleFormCVVChange(cvv: string): void {
    this.typedCvv.set(cvv);
  }

  validateCvvLengthBasedOnNetwork(cvv: string, network?: string): boolean {
    return cvv.length === cvvLengthOf(network);
  }

  getCardFormData(option: PaymentOption): PaymentDetails {
    if (option.id === NewPaymentInstrument.NEW_CARD) return this.getNewCardFormData();
    const cvv = this.typedCvv();
    const isComplete = this.validateCvvLengthBasedOnNetwork(cvv, option.network);
    return { ...option.payment_info, 'card[cvv]': isComplete ? cvv : null };
  }

  clear(): void {
    this.newCardFormData = {};
    this.typedCvv.set('');
  }

  /** Reports on number and expiry while they are typed; ending it lets go of the fields. */
  formatAddNewCardForm(fields: CardFields): Observable<CardFormMeta> {
    return new Observable((reports) => {
      let end: (() => void) | undefined;
      void this.scripts.loadCustomGateway().then((gateway) => {
        if (!gateway) reports.error(new Error('The payment gateway cannot be reached'));
        else if (!reports.closed) {
          end = formatCardFields(gateway, fields, (meta) => reports.next(meta));
        }
      });
      return () => end?.();
    });
  }
}
