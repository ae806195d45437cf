/*
 * Lists instruments as rows and relays their events unchanged. The shared inputs go to each row as
 * they are; only the option, its index and whether it is selected differ between rows.
 */
import { Component, booleanAttribute, input, output } from '@angular/core';
import type { PaymentOption } from '../wallet.records';
import { WalletPaymentLine } from './wallet-payment-line';

/**
 * Selection is matched by id, so it holds when the options are rebuilt as new objects. Ids must be
 * unique within the list: they also serve as the tracking key, and two equal ones would both
 * appear selected.
 */
@Component({
  selector: 'wallet-payment-option-line',
  imports: [WalletPaymentLine],
  template: `
    @for (option of paymentOptions(); track option.id; let index = $index) {
      <wallet-payment-line
        [paymentOption]="option"
        [position]="index"
        [isSelectedLine]="selectedLineOption()?.id === option.id"
        [selectedAmount]="selectedAmount()"
        [showCvv]="showCvv()"
        [method]="method()"
        [isCart]="isCart()"
        [paymentOngoing]="paymentOngoing()"
        (setSelectedLine)="setSelectedLine.emit($event)"
        (paymentButtonClick)="paymentClick.emit()"
      />
    }
  `,
  styles: `
    wallet-payment-line + wallet-payment-line {
      border-top: 1px solid var(--vexa-color-border);
    }
  `,
})
export class WalletPaymentOptionLine {
  readonly paymentOptions = input<readonly PaymentOption[]>([]);
  readonly selectedLineOption = input<PaymentOption>();
  readonly selectedAmount = input<number>();
  readonly showCvv = input(false, { transform: booleanAttribute });
  readonly method = input<string>();
  readonly isCart = input(false, { transform: booleanAttribute });
  readonly paymentOngoing = input(false, { transform: booleanAttribute });
  readonly setSelectedLine = output<PaymentOption>();
  readonly paymentClick = output<void>();
}
