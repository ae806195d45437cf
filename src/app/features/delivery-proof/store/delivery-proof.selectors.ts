import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { DeliveryProofState } from '../delivery-proof.records';

const selectFeature = createFeatureSelector<DeliveryProofState>('deliveryProof');

export const selectDeliveryProofLoading = createSelector(selectFeature, (state) => state.loading);
export const selectDeliveryProof = createSelector(selectFeature, (state) => state.deliveryProof);
export const selectDeliveryProofAnswers = createSelector(selectFeature, (state) => state.answers);
