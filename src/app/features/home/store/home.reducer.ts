import { createReducer, on } from '@ngrx/store';
import type { HomeState } from '../home.records';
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
    widgets: data.widgets,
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
