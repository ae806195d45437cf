import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { DeliveryProofAnswers, DeliveryProofState } from '../delivery-proof.records';

const selectFeature = createFeatureSelector<DeliveryProofState>('deliveryProof');

export const selectDeliveryProofLoading = createSelector(selectFeature, (state) => state.loading);
export const selectDeliveryProof = createSelector(selectFeature, (state) => state.deliveryProof);
/** As the customer gave them; one that is refused gives way to what the server has. */
export const selectDeliveryProofAnswers = createSelector(
  selectFeature,
  ({ heldAnswers, sentAnswers }): DeliveryProofAnswers => ({
    ...heldAnswers,
    ...Object.fromEntries(sentAnswers.map(({ data, imageUrl }) => [imageUrl, data.answer.key])),
  }),
);
