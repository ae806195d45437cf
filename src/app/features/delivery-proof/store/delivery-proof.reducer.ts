import { createReducer } from '@ngrx/store';
import type { DeliveryProofState } from '../delivery-proof.records';

export const initialDeliveryProofState: DeliveryProofState = {
  loading: false,
  deliveryProof: null,
};

export const deliveryProofReducer = createReducer(initialDeliveryProofState);
