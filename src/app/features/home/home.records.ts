import type { Widget } from '../widgets/widget.records';

export interface HomePageData {
  wallet?: { balance?: number };
  /** The gift stands in the header while the customer has one to claim. */
  referral?: { showGiftIcon?: boolean };
}

export interface HomeState {
  widgets?: Widget[];
  pageData?: HomePageData;
  /** Nothing to show yet. */
  loader: boolean;
}

export interface DummyState {
  loading: boolean;
  hasError: boolean;
  dummyList: { id: number | string }[];
}
