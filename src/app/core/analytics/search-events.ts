/**
 * Event names for a search that begins and one that completes.
 */
export const SEARCH_EVENTS = {
  SEARCH_INITIATED: 'search-initiated',
  SEARCH_COMPLETED: 'search-completed',
} as const;
