/*
 * Lists the cart amount, the wallet balance and the amount to add as rupee rows above one button
 * that asks the parent to close. The rows and the analytics attributes are computed from the same
 * three inputs, so both follow the parent's values.
 */
import { Component, computed, input, output } from '@angular/core';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaText } from '../../../shared/text/vexa-text';

/** Why the cart needs just this much. */
@Component({
  selector: 'payment-breakdown-modal',
  imports: [SaImpression, VexaButton, VexaText],
  template: `
    <div
      class="breakdown"
      saImpression
      saObjectName="cart_total"
      saEventName="cart_total_modal"
      [saAttributeList]="attributes()"
    >
      <vexa-text type="h4Black" role="heading" aria-level="2">Amount to Add</vexa-text>
      <dl class="b2Regular">
        @for (row of rows(); track row.label) {
          <div>
            <dt>{{ row.label }}</dt>
            <dd>₹{{ row.value }}</dd>
          </div>
        }
      </dl>
      <vexa-button
        class="mainButton"
        textType="bt2"
        text="Got it!"
        saObjectName="cart_total_modal_click"
        saEventName="cart_total_modal_confirm_click"
        saObjectValue="-"
        (handleClick)="closePaymentBreakdownModal.emit()"
      />
    </div>
  `,
  styles: `
    .breakdown {
      display: grid;
      gap: var(--vexa-space-medium);
      padding: var(--vexa-space-medium);
    }
    dl {
      margin: 0;
    }
    dl > div {
      display: flex;
      justify-content: space-between;
      padding-block: var(--vexa-space-small);
    }
    dd {
      margin: 0;
    }
    dl > div:last-child {
      border-top: 1px dashed var(--vexa-color-border-strong);
      font-weight: var(--vexa-font-weight-bold);
    }
  `,
})
export class PaymentBreakdownModal {
  readonly cartAmount = input<number>();
  /**
   * Null and undefined both leave the row out. Zero is a real balance and gets its row, which is
   * why the filter doesn't simply test for truth.
   */
  readonly walletBalance = input<number | null>();
  /**
   * Its row has to stay last in the list, because the styles give the last row the dashed line and
   * bold weight of a total.
   */
  readonly amountToAdd = input<number>();
  /**
   * Nothing is hidden here on a click; the parent has to take the component away.
   */
  readonly closePaymentBreakdownModal = output<void>();

  /** After a reload the cart's price isn't known yet. */
  protected readonly rows = computed(() =>
    [
      { label: 'Cart Amount', value: this.cartAmount() },
      { label: 'Wallet Balance', value: this.walletBalance() },
      { label: 'Amount to Add', value: this.amountToAdd() },
    ].filter(({ value }) => value !== undefined && value !== null),
  );
  /**
   * Keeps a null that the rows leave out, while stringify drops undefined. With a cart amount of
   * 250, a null balance and 250 to add, two rows are shown but the balance is still sent as null.
   */
  protected readonly attributes = computed(() => [
    JSON.stringify({
      cart_amount: this.cartAmount(),
      wallet_balance: this.walletBalance(),
      amount_to_add: this.amountToAdd(),
    }),
  ]);
}
