import { createReducer, on } from '@ngrx/store';
import type { DeliveryProofState } from '../delivery-proof.records';
import {
  fetchDeliveryProofAction,
  fetchDeliveryProofCompleteAction,
} from './delivery-proof.actions';

export const initialDeliveryProofState: DeliveryProofState = {
  loading: false,
  deliveryProof: null,
};

export const deliveryProofReducer = createReducer(
  initialDeliveryProofState,
  // The photos of another date must not stand in for those that are asked for.
  on(fetchDeliveryProofAction, () => ({ loading: true, deliveryProof: null })),
  on(fetchDeliveryProofCompleteAction, (_state, { data }) => ({
    loading: false,
    deliveryProof: data,
  })),
);
