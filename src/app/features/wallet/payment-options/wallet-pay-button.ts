/*
 * Draws the pay button for a chosen instrument and passes its click upward. It keeps no state and
 * starts no payment itself: amount, option and method come in as inputs and decide the label.
 */
import { Component, booleanAttribute, computed, input, output } from '@angular/core';
import { VexaButton } from '../../../shared/button/vexa-button';
import { RupeePipe } from '../../../shared/rupee/rupee.pipe';
import { getButtonText } from '../button-text';
import { WALLET_ANALYTICS } from '../wallet-analytics';
import type { PaymentOption } from '../wallet.records';

/**
 * A pipe binds more loosely than ??, so a missing amount becomes 0 before rupee formats it.
 */
@Component({
  selector: 'wallet-pay-button',
  imports: [RupeePipe, VexaButton],
  template: `
    <vexa-button
      class="mainButton"
      textType="bt4Bold"
      [text]="text()"
      [disabled]="disabled()"
      [loading]="paymentOngoing()"
      [saObjectName]="names.OBJECT_NAME"
      [saEventName]="names.EVENT_NAME"
      [saObjectValue]="'PAY  ' + (selectedAmount() ?? 0 | rupee) + ' WITH UPI'"
      [saAttributeList]="attributes()"
      (handleClick)="paymentClick.emit()"
    />
  `,
})
export class WalletPayButton {
  readonly selectedAmount = input<number>();
  readonly option = input<PaymentOption>();
  readonly method = input<string>();
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly paymentOngoing = input(false, { transform: booleanAttribute });
  readonly attributes = input<string[]>([]);
  readonly paymentClick = output<void>();

  protected readonly names = WALLET_ANALYTICS.IMPRESSION.PAY_BUTTON;
  /**
   * Recomputed when any of the three inputs changes. An amount of 500 with a upi option gives 'PAY
   * ₹500 WITH UPI'; with no amount the label shows ₹0.
   */
  protected readonly text = computed(() =>
    getButtonText(this.selectedAmount(), this.option(), this.method()),
  );
}
