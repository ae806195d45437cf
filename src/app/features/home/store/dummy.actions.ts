/*
 * Declares the actions that the dummy reducer handles: edits to a list of items, and one for its
 * error flag.
 */
import { createAction, props } from '@ngrx/store';
import type { DummyState } from '../home.records';

/**
 * Taken from the state, so payloads follow its item type.
 */
type DummyItem = DummyState['dummyList'][number];

export const addItem = createAction('[DUMMY] Add item', props<{ item: DummyItem }>());
export const clearItemList = createAction('[DUMMY] Clear item list');
export const updateDummyList = createAction(
  '[DUMMY] Update dummy list',
  props<{ dummyList: DummyItem[] }>(),
);
export const removeDummy = createAction('[DUMMY] Remove dummy', props<{ id: DummyItem['id'] }>());
export const toggleHasError = createAction('[DUMMY] Toggle has error');
