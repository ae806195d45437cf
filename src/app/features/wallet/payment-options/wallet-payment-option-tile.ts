/*
 * Lays instruments out as tiles with one shared pay button beneath them. A tile click goes up to
 * the parent, which returns the selected option and section flag; these mark the tile and bring up
 * the button.
 */
import { Component, booleanAttribute, computed, input, output } from '@angular/core';
import type { PaymentOption } from '../wallet.records';
import { WalletPayButton } from './wallet-pay-button';
import { WalletPaymentTile } from './wallet-payment-tile';

/**
 * The button follows isSelectedSection, not the presence of an option. In the grid, minmax(0, 1fr)
 * lets the four columns shrink below their content, so a long title cannot widen its column.
 */
@Component({
  selector: 'wallet-payment-option-tile',
  imports: [WalletPayButton, WalletPaymentTile],
  template: `
    <div class="tiles">
      @for (option of paymentOptions(); track option.id; let index = $index) {
        <wallet-payment-tile
          [paymentOption]="option"
          [position]="index"
          [selectedTile]="selectedTileOption()?.id === option.id"
          [selectedAmount]="selectedAmount()"
          [isCart]="isCart()"
          (tileClick)="setSelectedTile.emit($event)"
        />
      }
    </div>
    @if (isSelectedSection()) {
      <wallet-pay-button
        [selectedAmount]="selectedAmount()"
        [option]="selectedTileOption()"
        [method]="method()"
        [paymentOngoing]="paymentOngoing()"
        [attributes]="attributes()"
        (paymentClick)="paymentClick.emit()"
      />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--vexa-space-medium);
      padding-block: var(--vexa-space-medium);
    }
    .tiles {
      display: grid;
      grid-template-columns: repeat(4, minmax(0, 1fr));
      gap: var(--vexa-space-medium) var(--vexa-space-small);
    }
    wallet-pay-button {
      display: grid;
    }
  `,
})
export class WalletPaymentOptionTile {
  readonly paymentOptions = input<readonly PaymentOption[]>([]);
  /**
   * Undefined marks no tile, and the attributes then come out as '{}', since spreading undefined
   * adds nothing. With an option, payment_info must stay after the spread to override it;
   * JSON.stringify then drops the undefined key.
   */
  readonly selectedTileOption = input<PaymentOption>();
  readonly isSelectedSection = input(false, { transform: booleanAttribute });
  readonly selectedAmount = input<number>();
  readonly method = input<string>();
  readonly isCart = input(false, { transform: booleanAttribute });
  readonly paymentOngoing = input(false, { transform: booleanAttribute });
  readonly setSelectedTile = output<PaymentOption>();
  readonly paymentClick = output<void>();

  /** Without the gateway's own fields, which can name an instrument. */
  protected readonly attributes = computed(() => [
    JSON.stringify({ ...this.selectedTileOption(), payment_info: undefined }),
  ]);
}
