/*
 * Shows one wallet transaction and prepares what is reported when the card is seen. The
 * transaction comes in as an input and feeds three things: the template, the analytics attributes
 * and the style variables set on the host element.
 */
import { DatePipe } from '@angular/common';
import { Component, ElementRef, type OnInit, computed, inject, input } from '@angular/core';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { setStyles } from '../../../core/ui/element-styles';
import { VexaText } from '../../../shared/text/vexa-text';
import { TRANSACTION_CARD_STYLE_VARIABLES, TRANSACTION_TEXTS } from '../constants/transactions';
import { WALLET_ANALYTICS } from '../wallet-analytics';
import type { WalletTransaction } from '../wallet.records';

/** One movement of the wallet, in the server's words and colours. */
@Component({
  selector: 'transaction-card',
  imports: [DatePipe, SaImpression, VexaText],
  templateUrl: './transaction-card.html',
  styleUrl: './transaction-card.css',
  host: { '[class.framed]': '!!transaction().borderColor' },
})
export class TransactionCard implements OnInit {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly transaction = input.required<WalletTransaction>();
  /** From 0. */
  readonly position = input(0);

  protected readonly updatedBalance = TRANSACTION_TEXTS.UPDATED_BALANCE;
  protected readonly names = WALLET_ANALYTICS.IMPRESSION.TRANSACTION_CARD;
  /**
   * Computed, so it follows both the transaction and the position.
   */
  protected readonly attributes = computed(() => {
    const { title, description, amountInfo, transactionDate, balanceAmountInfo, paymentId } =
      this.transaction();
    // A list with a single JSON text. Missing values leave no trace in it: without amountInfo,
    // transaction_amount is undefined and JSON.stringify drops the key.
    return [
      JSON.stringify({
        transaction_detail: description,
        transaction_amount: amountInfo?.amount,
        transaction_date: transactionDate,
        updated_balance: balanceAmountInfo?.amount,
        payment_id: paymentId,
        card_position: this.position(),
        title,
        description,
      }),
    ];
  });

  /**
   * A required input can't be read in the constructor, where Angular throws; by ngOnInit it is
   * set. The styles go on the host element itself, not on something inside the template.
   */
  ngOnInit(): void {
    setStyles(this.transaction(), TRANSACTION_CARD_STYLE_VARIABLES, this.element);
  }
}
