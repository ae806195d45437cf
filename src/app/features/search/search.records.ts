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
