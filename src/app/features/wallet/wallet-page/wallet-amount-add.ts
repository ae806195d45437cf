/*
 * Lets the customer choose a ready amount or type one, and tells the parent of each choice. Both
 * ways run through the same handler, which first sets the message for the amount and then emits
 * it. The chosen amount comes back in as an input and isn't stored here. The analytics attributes
 * are built beside this, partly once at the start and partly as computed values.
 */
import {
  Component,
  booleanAttribute,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import type { OnInit } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaInput } from '../../../shared/input/vexa-input';
import { RupeePipe } from '../../../shared/rupee/rupee.pipe';
import { VexaText } from '../../../shared/text/vexa-text';
import { CartService } from '../../cart/cart.service';
import { AMOUNT_INPUT_MAX_LENGTH, AMOUNT_INPUT_TYPE } from '../constants/wallet-amounts';
import { WALLET_ANALYTICS } from '../wallet-analytics';
import type { AmountOption } from '../wallet.records';
import { amountMessage, readAmount } from '../../checkout/amount';

/** How much there is, and how much comes to it. The page keeps the amount and judges it again. */
@Component({
  selector: 'wallet-amount-add',
  imports: [RupeePipe, SaClick, SaImpression, VexaIcon, VexaInput, VexaText],
  templateUrl: './wallet-amount-add.html',
  styleUrl: './wallet-amount-add.css',
})
export class WalletAmountAdd implements OnInit {
  private readonly cartService = inject(CartService);

  readonly amountOptions = input<readonly AmountOption[]>([]);
  readonly selectedAmount = input<number>();
  readonly cartAmount = input<number>();
  readonly isCart = input(false, { transform: booleanAttribute });
  readonly walletBalance = input<number | null>();
  readonly setSelectedAmount = output<number>();
  readonly goTotransactions = output<void>();

  protected readonly analytics = WALLET_ANALYTICS;
  protected readonly inputType = AMOUNT_INPUT_TYPE;
  protected readonly maxLength = AMOUNT_INPUT_MAX_LENGTH;
  protected readonly message = signal('');
  /**
   * Built once in ngOnInit, when the inputs are there, so it describes the choice as first
   * offered. The balance attributes, by contrast, follow their inputs.
   */
  protected cardAttributes: string[] = [];
  protected readonly balanceAttributes = computed(() => [JSON.stringify(this.balanceFields())]);

  ngOnInit(): void {
    const options = this.amountOptions();
    // For options of 100, 200 and 500 with the second as default, the tab values are
    // "100,200,500", the popular value is 200 and its position is 1, counted from 0. Without a
    // default the index is -1, and both popular fields are empty.
    const popular = options.findIndex(({ defaultSelected }) => defaultSelected);
    this.cardAttributes = [
      JSON.stringify({
        amount_tab_count: options.length,
        amount_to_add: this.selectedAmount(),
        amount_tab_value: options.map(({ amount }) => amount).join(),
        most_popular_tab_value: options[popular]?.amount ?? '',
        most_popular_tab_position: popular < 0 ? '' : popular,
        ...this.balanceFields(),
      }),
    ];
  }

  protected onAmountOptionClick(amount: number): void {
    this.message.set(amountMessage(amount, this.cartAmount()));
    // Emitted even when there is a message, so the parent's amount doesn't stay at an older
    // choice.
    this.setSelectedAmount.emit(amount);
  }

  protected amountChange(text: string): void {
    // Typed text is turned into a number first and then treated like a tapped option.
    this.onAmountOptionClick(readAmount(text));
  }

  protected getChipAttributes(option: AmountOption): string[] {
    return [JSON.stringify({ ...option, wallet_balance: this.walletBalance() })];
  }

  private balanceFields() {
    // The cart's id is asked for only on a visit with a cart; otherwise the field is sent empty.
    return {
      wallet_balance: this.walletBalance(),
      cart_flag: this.isCart() ? 1 : 0,
      cart_id: this.isCart() ? this.cartService.getCartId() : '',
    };
  }
}
