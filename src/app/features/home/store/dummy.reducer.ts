/*
 * Keeps a list of items and an error flag. Clearing an empty list or removing an unknown id
 * returns the same state object, so selectors see no change.
 */
import { createReducer, on } from '@ngrx/store';
import type { DummyState } from '../home.records';
import {
  addItem,
  clearItemList,
  removeDummy,
  toggleHasError,
  updateDummyList,
} from './dummy.actions';

export const initialDummyState: DummyState = { loading: false, hasError: false, dummyList: [] };

export const dummyReducer = createReducer(
  initialDummyState,
  on(addItem, (state, { item }) => ({ ...state, dummyList: [...state.dummyList, item] })),
  on(clearItemList, (state) => (state.dummyList.length ? { ...state, dummyList: [] } : state)),
  on(updateDummyList, (state, { dummyList }) => ({ ...state, dummyList })),
  on(removeDummy, (state, { id }) => {
    // Drops all items with this id; the comparison is strict, so 1 doesn't remove '1'.
    const dummyList = state.dummyList.filter((item) => item.id !== id);
    return dummyList.length === state.dummyList.length ? state : { ...state, dummyList };
  }),
  on(toggleHasError, (state) => (state.hasError ? state : { ...state, hasError: true })),
);
