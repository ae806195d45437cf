/** What a page of the help topics learns from the page before it. */
export interface FaqNavigationState {
  /** The level that was tapped on: "L1", "L2" or "L3". */
  pageName: string;
  faqName: string;
  pageType: string;
  searchQuery: string;
  isNavigatedFromFAQSearch: boolean;
  node_id: number;
}
