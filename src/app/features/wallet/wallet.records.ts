import type { PaymentGateway, PaymentMethod, PaymentOptionLayout } from './constants/payment';

export interface PaymentOption {
  /** The saved instrument, or the entry that adds a new one. */
  id: string;
  method: PaymentMethod;
  gateway_partner: PaymentGateway;
  /** The gateway's own fields; null for the new-card entry. */
  payment_info: ({ standardCheckout?: boolean } & Record<string, unknown>) | null;
  network?: string;
  desc?: {
    title?: string;
    subtitle?: string;
    image?: string;
    info_text?: string;
    show_info_icon?: boolean;
    disabled?: boolean;
  };
}

export interface PaymentMethodGroup {
  group: PaymentMethod;
  type?: PaymentOptionLayout;
  options: PaymentOption[];
  desc?: {
    title?: string;
    subtitle?: string;
    icon?: string;
    info_text?: string;
    /** Starts closed unless this is false. */
    collapsed?: boolean;
  };
  /** Overrides the method of the options. */
  method?: PaymentMethod;
  validate?: boolean;
}

/** What the customer has chosen to pay with. */
export interface PaymentSelection {
  selectedSection: PaymentMethodGroup;
  selectedOption: PaymentOption;
}

export interface AmountOption {
  /** Whole rupees. */
  amount: number;
  defaultSelected?: boolean;
  subtitle?: string;
}

export interface AddMoneyOptions {
  options?: AmountOption[];
}

export interface WalletCallout {
  title: string;
  description: string[];
}

export interface WalletDiscoveryResponse {
  /** By group, in the order of the screen. */
  'payment-methods'?: Record<
    string,
    Omit<PaymentMethodGroup, 'group' | 'type' | 'options'> & { options?: PaymentOption[] | null }
  > | null;
  addMoneyOptions?: AddMoneyOptions;
  calloutInfo?: WalletCallout | null;
}

export interface WalletBalanceResponse {
  /** Rupees to spend. */
  online?: number;
}

export interface WalletTransaction {
  tagInfo?: { text?: string; color?: string; textColor?: string };
  amountInfo?: { amount?: string; color?: string };
  title?: string;
  description?: string;
  transactionDate?: string | number;
  balanceAmountInfo?: { amount?: string; color?: string };
  paymentId?: string;
  borderColor?: string;
  bgColor?: string;
}

export interface TransactionsPage {
  transactionList?: WalletTransaction[];
  loadMoreFlag?: boolean;
  pageOffset?: number;
}

export interface WalletState {
  loader: boolean;
  paymentMethods: PaymentMethodGroup[];
  amountToAdd: AddMoneyOptions;
  calloutInfo: WalletCallout | null;
  transactionsData: TransactionsPage;
  transactionLoader: boolean;
  transactionPaginationLoader: boolean;
  isFirstPage: boolean | null;
  balanceAmount: number | null;
  captureLoader: boolean;
  captureStatus: 'success' | 'failure' | null;
}
