/*
 * Keeps the photos and two layers of answers: those the server has taken and those still on their
 * way. An answer enters the pending list when sent, and on completion leaves it, moving to the
 * held ones if it was accepted.
 */
import { createReducer, on } from '@ngrx/store';
import type { DeliveryProofState } from '../delivery-proof.records';
import {
  fetchDeliveryProofAction,
  fetchDeliveryProofCompleteAction,
  sendFeedbackAction,
  sendFeedbackCompleteAction,
} from './delivery-proof.actions';

/**
 * Photos are null before any fetch, and undefined after one that failed.
 */
export const initialDeliveryProofState: DeliveryProofState = {
  loading: false,
  deliveryProof: null,
  heldAnswers: {},
  sentAnswers: [],
};

/**
 * Pending answers are removed by object identity, so of two equal answers to one photo just the
 * completed one goes. If 'positive' is held and 'negative' is refused, heldAnswers is untouched
 * and 'positive' shows again.
 */
export const deliveryProofReducer = createReducer(
  initialDeliveryProofState,
  // The photos of another date must not stand in for those that are asked for.
  on(fetchDeliveryProofAction, () => ({ ...initialDeliveryProofState, loading: true })),
  on(fetchDeliveryProofCompleteAction, (state, { data }) => ({
    ...state,
    loading: false,
    deliveryProof: data,
  })),

  on(sendFeedbackAction, (state, { data, imageUrl }) => ({
    ...state,
    sentAnswers: [...state.sentAnswers, { data, imageUrl }],
  })),
  on(sendFeedbackCompleteAction, (state, { data, imageUrl, isHeld }) => ({
    ...state,
    heldAnswers: isHeld ? { ...state.heldAnswers, [imageUrl]: data.answer.key } : state.heldAnswers,
    sentAnswers: state.sentAnswers.filter((one) => one.data !== data),
  })),
);
