/*
 * Pairs each request with one completing action that covers success and failure alike.
 */
import { createAction, props } from '@ngrx/store';
import type { DeliveryProof, SentAnswer } from '../delivery-proof.records';

export const fetchDeliveryProofAction = createAction(
  '[DELIVERY PROOF] Fetch delivery proof data',
  props<{ queryParams: { delivery_date: string } }>(),
);
/** Without data the fetch has failed. */
export const fetchDeliveryProofCompleteAction = createAction(
  '[DELIVERY PROOF] Fetching delivery proof data completed ',
  props<{ data?: DeliveryProof[] }>(),
);
/**
 * The reducer notes the answer at once, before the server has replied.
 */
export const sendFeedbackAction = createAction(
  '[DELIVERY PROOF] Send feedback for delivery proof',
  props<SentAnswer>(),
);
/**
 * Must carry the same data object as the request, since the reducer finds the pending answer by
 * identity. isHeld tells whether the server took it.
 */
export const sendFeedbackCompleteAction = createAction(
  '[DELIVERY PROOF] Send feedback for delivery proof successfull',
  props<SentAnswer & { isHeld: boolean }>(),
);
