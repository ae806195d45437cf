import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { DeliveryProofState } from '../delivery-proof.records';

const selectFeature = createFeatureSelector<DeliveryProofState>('deliveryProof');

export const selectDeliveryProof = createSelector(selectFeature, (state) => state.deliveryProof);
