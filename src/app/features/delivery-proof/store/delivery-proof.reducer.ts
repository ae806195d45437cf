import { createReducer, on } from '@ngrx/store';
import type { DeliveryProofState } from '../delivery-proof.records';
import {
  fetchDeliveryProofAction,
  fetchDeliveryProofCompleteAction,
  sendFeedbackAction,
  sendFeedbackCompleteAction,
} from './delivery-proof.actions';

export const initialDeliveryProofState: DeliveryProofState = {
  loading: false,
  deliveryProof: null,
  answers: {},
  heldAnswers: {},
};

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
    answers: { ...state.answers, [imageUrl]: data.answer.key },
  })),
  on(sendFeedbackCompleteAction, (state, { answer: { key, imageUrl }, isHeld }) => {
    const { answers, heldAnswers } = state;
    if (isHeld) return { ...state, heldAnswers: { ...heldAnswers, [imageUrl]: key } };
    // The customer may have changed their mind meanwhile.
    if (answers[imageUrl] !== key) return state;
    return { ...state, answers: { ...answers, [imageUrl]: heldAnswers[imageUrl] } };
  }),
);
