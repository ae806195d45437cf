/*
 * Names the stages of fetching the explore widgets: the start turns the loading flag on, and
 * either of the two ends turns it off again.
 */
import { createAction, props } from '@ngrx/store';
import type { CataloguePageResponse } from '../../widgets/widget.records';

export const fetchSearchExploreWidgetsAction = createAction(
  '[SEARCH EXPLORE] Fetch search explore page widgets',
);
export const fetchSearchExploreWidgetsCompleteAction = createAction(
  '[SEARCH EXPLORE] Fetching search explore page widgets completed ',
  props<{ data: CataloguePageResponse }>(),
);
/** Ends a fetch that brought nothing. */
export const noopAction = createAction('[SEARCH EXPLORE]  Noop action');
