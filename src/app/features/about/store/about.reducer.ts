/*
 * Keeps the About page's state and changes it in reply to four actions. A fetch sets
 * FETCHING_DATA, and its success or error sets IDLE again. A success payload is spread over the
 * state, so a key it lacks keeps its old value. Opening a question runs every widget through
 * openOnly.
 */
import { createReducer, on } from '@ngrx/store';
import { AboutCurrentState, type AboutState, type AboutWidget } from '../about.records';
import * as actions from './about.actions';

export const initialAboutState: AboutState = {
  currentState: AboutCurrentState.IDLE,
  bannerImage: '',
  widgets: [],
};

export const aboutReducer = createReducer(
  initialAboutState,
  on(actions.fetchAboutDataRequestAction, (state) => ({
    ...state,
    currentState: AboutCurrentState.FETCHING_DATA,
  })),
  on(actions.fetchAboutDataRequestSuccessAction, (state, { payload }) => ({
    ...state,
    ...payload,
    currentState: AboutCurrentState.IDLE,
  })),
  on(actions.fetchAboutDataErrorAction, (state, { error }) => ({
    ...state,
    currentState: AboutCurrentState.IDLE,
    error,
  })),
  on(actions.updateAccordionState, (state, { id }) => ({
    ...state,
    widgets: state.widgets.map((widget) => openOnly(widget, id)),
  })),
);

/** Opens one question and closes the others. Widgets without questions stay the same objects. */
function openOnly(widget: AboutWidget, id: string): AboutWidget {
  const items = widget.widgetData?.items;
  if (widget.widgetType !== 'faqSection' || !items) return widget;
  // With items a and b and the id b, a gets collapse true and b gets false. An id found in no item
  // closes them all.
  const asked = items.map((item) => ({ ...item, collapse: item.id !== id }));
  return { ...widget, widgetData: { ...widget.widgetData, items: asked } };
}
