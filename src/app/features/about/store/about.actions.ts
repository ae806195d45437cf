/*
 * Names the events of the about store: a fetch request, answered by either success or error, and a
 * change to the accordion. The request carries no data.
 */
import { createAction, props } from '@ngrx/store';
import type { AboutPageData } from '../about.records';

export const fetchAboutDataRequestAction = createAction('[ABOUT] Fetch about data request');
export const fetchAboutDataRequestSuccessAction = createAction(
  '[ABOUT] Fetch about data request success',
  props<{ payload: AboutPageData }>(),
);
export const fetchAboutDataErrorAction = createAction(
  '[ABOUT] Fetch about data request error',
  props<{ error: unknown }>(),
);
/**
 * The id tells which item is meant; the new state is not part of the action.
 */
export const updateAccordionState = createAction(
  '[ABOUT] Update accordion state',
  props<{ id: string }>(),
);
