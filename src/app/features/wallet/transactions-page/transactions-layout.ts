/*
 * Lays out the transactions page from its inputs alone: the cards, the skeleton, the loader and
 * the way to ask for more. It knows neither store nor server, and leaves fetching to its parent.
 */
import { Component, booleanAttribute, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaLoader } from '../../../shared/loader/vexa-loader';
import { PageHeader } from '../../../shared/page-header/page-header';
import { VexaText } from '../../../shared/text/vexa-text';
import { WALLET_ANALYTICS } from '../wallet-analytics';
import type { TransactionsPage } from '../wallet.records';
import { TransactionCard } from './transaction-card';
import { TransactionsSkeleton } from './transactions-skeleton';

@Component({
  selector: 'transactions-layout',
  imports: [
    PageHeader,
    SaClick,
    TransactionCard,
    TransactionsSkeleton,
    VexaIcon,
    VexaImage,
    VexaLoader,
    VexaText,
  ],
  templateUrl: './transactions-layout.html',
  styleUrl: './transactions-layout.css',
})
export class TransactionsLayout {
  /**
   * Starts as true, so a layout without a bound value shows as loading rather than empty.
   */
  readonly transactionLoader = input(true, { transform: booleanAttribute });
  readonly transactionPaginationLoader = input(false, { transform: booleanAttribute });
  readonly transactionsData = input<TransactionsPage>({});
  /**
   * Carries no page number, since the store's held offset decides which page comes next.
   */
  readonly loadMore = output<void>();

  protected readonly viewMore = WALLET_ANALYTICS.IMPRESSION.TRANSACTION_VIEW_MORE;
}
