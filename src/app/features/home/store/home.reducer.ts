/*
 * Holds the widgets, page data and loading flag of the home page. A request keeps what is shown
 * and raises the flag only when there are no widgets; either outcome lowers it.
 */
import { createReducer, on } from '@ngrx/store';
import { compareObjects } from '../../../core/text/records';
import type { HomeState } from '../home.records';
import type { Widget } from '../../widgets/widget.records';
import {
  fetchHomeRequestAction,
  fetchHomeRequestActionFailure,
  fetchHomeRequestActionSuccess,
  toggleGiftIcon,
} from './home.actions';

export const initialHomeState: HomeState = { widgets: [], pageData: {}, loader: true };

export const homeReducer = createReducer(
  initialHomeState,
  on(fetchHomeRequestAction, (state) => ({ ...state, loader: !state.widgets?.length })),
  on(fetchHomeRequestActionSuccess, (state, { data }) => ({
    ...state,
    widgets: keepUnchanged(state.widgets, data.widgets),
    pageData: data.pageData,
    loader: false,
  })),
  on(fetchHomeRequestActionFailure, (state) => ({ ...state, loader: false })),
  on(toggleGiftIcon, (state, { data }) => ({
    ...state,
    pageData: {
      ...state.pageData,
      referral: { ...state.pageData?.referral, showGiftIcon: data },
    },
  })),
);

/** A widget that comes again as it was keeps its record, and with it its place on the screen. */
function keepUnchanged(held: Widget[] = [], fetched?: Widget[]): Widget[] | undefined {
  // Matches by content but returns the held object, in the fetched order: held [A, B] and fetched
  // [copy of B, C] give [B, C]. An answer without a list gives undefined.
  return fetched?.map((widget) => held.find((one) => compareObjects(one, widget)) ?? widget);
}
