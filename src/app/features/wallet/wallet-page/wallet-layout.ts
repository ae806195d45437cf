/*
 * Frames the wallet page: the parent passes down the loading flag, payment methods, amounts,
 * balance and callout, and the outputs send help, transaction and retry requests back up. What the
 * customer picks goes to the injected PaymentRoad instead, which also supplies the visit that the
 * title and subtitle are built from. So the inputs may change during the page's life, while the
 * heading texts are settled at construction.
 */
import { Component, computed, inject, input, output, signal } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { MODAL_NAMES } from '../../../core/constants/modals';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaModal } from '../../../shared/modal/vexa-modal';
import { PageHeader } from '../../../shared/page-header/page-header';
import { VexaText } from '../../../shared/text/vexa-text';
import { WalletAddCard } from '../../checkout/card-form/wallet-add-card';
import { WalletOptionsSection } from '../payment-options/wallet-options-section';
import { WALLET_ANALYTICS } from '../wallet-analytics';
import type {
  AmountOption,
  PaymentMethodGroup,
  PaymentSelection,
  WalletCallout,
} from '../wallet.records';
import { InfoBoxModal } from './info-box-modal';
import { PaymentBreakdownModal } from './payment-breakdown-modal';
import { PaymentRoad } from '../../checkout/payment-road';
import { WalletAmountAdd } from './wallet-amount-add';
import { WalletPageHeader } from './wallet-page-header';
import { WalletSkeleton } from './wallet-skeleton';

@Component({
  selector: 'wallet-layout',
  imports: [
    InfoBoxModal,
    PageHeader,
    PaymentBreakdownModal,
    SaClick,
    VexaButton,
    VexaIcon,
    VexaModal,
    VexaText,
    WalletAddCard,
    WalletAmountAdd,
    WalletOptionsSection,
    WalletPageHeader,
    WalletSkeleton,
  ],
  templateUrl: './wallet-layout.html',
  styleUrl: './wallet-layout.css',
})
export class WalletLayout {
  protected readonly road = inject(PaymentRoad);

  readonly loader = input(true);
  readonly paymentMethods = input<readonly PaymentMethodGroup[]>([]);
  readonly amountOptions = input<readonly AmountOption[]>();
  readonly walletBalance = input<number | null>();
  readonly calloutInfo = input<WalletCallout | null>();
  /** What the whole cart costs, in rupees. */
  readonly cartAmount = input<number>();
  readonly handleHelp = output<void>();
  readonly handleTransactions = output<void>();
  readonly tryAgain = output<void>();

  protected readonly showPaymentBreakdown = signal(false);
  protected readonly help = WALLET_ANALYTICS.CLICK.HELP;
  protected readonly newCard = WALLET_ANALYTICS.IMPRESSION.NEW_CARD;
  protected readonly breakdownName = MODAL_NAMES.PAYMENT_BREAKDOWN;
  /**
   * An unset balance drops out of the JSON and gives {}, while null stays as
   * {"wallet_balance":null}. With a balance of 120 the single entry is {"wallet_balance":120}.
   */
  protected readonly helpAttributes = computed(() => [
    JSON.stringify({ wallet_balance: this.walletBalance() }),
  ]);

  protected readonly visit = this.road.visit;
  /**
   * Read once when the component is built, so road and visit must stay declared above. An amount
   * of 250 gives 'Proceed to pay' with 'Amount to add: ₹250' below; 0 counts as no amount and
   * gives 'Wallet' without a subtitle.
   */
  protected readonly walletHeader = this.visit.amount ? 'Proceed to pay' : 'Wallet';
  protected readonly subTitle = this.visit.amount
    ? `Amount to add: ₹${this.visit.amount}`
    : undefined;

  protected addNewCard(selection: PaymentSelection): void {
    // The choice is stored before the flag is raised, so code that reacts to the flag finds it
    // already there.
    this.road.select(selection);
    this.road.isAddingCard.set(true);
  }
}
