/*
 * Holds the event and object names that are reported for taps while closing an account. Several
 * entries share an event name, and the object name tells them apart. The map at the end finds an
 * entry by the exact label of a slide's button, so a label with other wording or capitals yields
 * undefined.
 */
import type { AnalyticsTraits } from '../../core/analytics/analytics.records';

const BUTTON_CLICK = 'button_click';
const TEXT_CLICK = 'account_closure_form_text_click';
/**
 * Serves as both event and object name of the submit entry.
 */
const SUBMIT_CLICK = 'account_closure_submit_button_click';

/**
 * Kept as const, so that the names stay literal types and can't be reassigned through this object.
 */
export const CLOSE_ACCOUNT_ANALYTICS = {
  NEXT_BUTTON: { event_name: BUTTON_CLICK, object_name: 'next_button' },
  UNLOCK_EXCLUSIVE_COUPON_CLICK: {
    event_name: BUTTON_CLICK,
    object_name: 'unlock_exclusive_coupon_click',
  },
  EXPLORE_QUELLFAIR: { event_name: BUTTON_CLICK, object_name: 'explore_quellfair' },
  CONTINUE_TO_GET_REFUND: { event_name: BUTTON_CLICK, object_name: 'continue_to_get_refund' },
  CONFIRM_TO_GET_REFUND: { event_name: BUTTON_CLICK, object_name: 'confirm_to_get_refund' },
  SELECT_ISSUE: { event_name: TEXT_CLICK, object_name: 'select_issue' },
  ADD_COMMENT: { event_name: TEXT_CLICK, object_name: 'add_comment' },
  ACCOUNT_CLOSURE_SUBMIT_BUTTON_CLICK: { event_name: SUBMIT_CLICK, object_name: SUBMIT_CLICK },
} as const;

/** By the label that the server gives a slide's button. */
export const CLOSE_ACCOUNT_SLIDE_CLICKS = new Map<string, AnalyticsTraits>([
  ['Explore Quellfair', CLOSE_ACCOUNT_ANALYTICS.EXPLORE_QUELLFAIR],
  ['Next', CLOSE_ACCOUNT_ANALYTICS.NEXT_BUTTON],
  ['Unlock Exclusive Coupon', CLOSE_ACCOUNT_ANALYTICS.UNLOCK_EXCLUSIVE_COUPON_CLICK],
]);
