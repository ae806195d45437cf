/*
 * Declares the messages that pass between the home adapter, effects and reducer. A request ends in
 * a success with the whole page or in a failure, unless a newer request replaces it.
 */
import { createAction, props } from '@ngrx/store';
import type { HomePageData } from '../home.records';
import type { CataloguePageResponse } from '../../widgets/widget.records';

export const fetchHomeRequestAction = createAction('[HOME] Fetch home page request');
export const fetchHomeRequestActionSuccess = createAction(
  '[HOME] Fetch home page request success',
  props<{ data: CataloguePageResponse<HomePageData> }>(),
);
/** Not the no-op below: the wallet's failures travel under that text too. */
export const fetchHomeRequestActionFailure = createAction('[HOME] Fetch home page request failure');
export const noopAction = createAction('[HOME] Noop action');
/**
 * The payload is the new value, not an order to flip it.
 */
export const toggleGiftIcon = createAction('[HOME] Toggle gift icon', props<{ data: boolean }>());
