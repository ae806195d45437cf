import type { Widget } from '../widgets/widget.records';

export interface SearchExploreState {
  widgets: Widget[];
  loadingWidgets: boolean;
}

/** How the customer came to a search. */
export const SearchReferenceType = {
  RECENTS: 'recents',
  SHOW_ALL: 'show_all',
  TRENDING: 'trending',
  AUTO_SUGGESTION: 'auto_suggestion',
} as const;
export type SearchReferenceType = (typeof SearchReferenceType)[keyof typeof SearchReferenceType];

/** What customers do with search results, as the search engine counts it. */
export const SearchEventType = {
  CLICK: 'CLICK',
  SCROLL: 'SCROLL',
  CONVERSION: 'CONVERSION',
  CUSTOM_CLICK: 'CUSTOM_CLICK',
  VIEW: 'VIEW',
} as const;
export type SearchEventType = (typeof SearchEventType)[keyof typeof SearchEventType];

export const SearchEventName = {
  ...SearchReferenceType,
  CLICK: 'Product Added to Cart',
  CONVERSION: 'Product Purchased',
  CLEAR_SEARCH: 'Cleared Search Term',
  SCROLL: 'Scrolled Through Search Results',
  PRODUCT_ADDED_FROM_PDP: 'Product added from PDP',
  PRODUCT_VIEWED: 'Product Detail Page Viewed',
} as const;
export type SearchEventName = (typeof SearchEventName)[keyof typeof SearchEventName];

export interface SearchInstrumentationEvent {
  /** The server's id of the query that the results answered. */
  queryId?: string;
  eventType: SearchEventType;
  query?: string;
  searchEventName?: SearchEventName;
  /** Epoch milliseconds. */
  clientTimestamp: number;
  /** From 1; empty without one. */
  searchPositions?: number[];
  searchObjectIds?: string[];
  alternateQueryId?: string;
}

export interface SearchResultsPageData {
  count?: number;
  searchTerm?: string;
  queryId?: string;
  /** Present when the server answered with what another term finds. */
  alternateQueryId?: string;
  alternateSearchTerm?: string;
}

export interface SearchResultsData {
  widgets: Widget[];
  pageData: SearchResultsPageData;
}
