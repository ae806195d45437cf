/*
 * Stands between the components and the store: state is read as streams, and each method
 * dispatches one action. Neither method returns a result; the outcome shows up in the streams once
 * the effects and the reducer have run.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import type { DeliveryProofFeedback } from './delivery-proof.records';
import { fetchDeliveryProofAction, sendFeedbackAction } from './store/delivery-proof.actions';
import {
  selectDeliveryProof,
  selectDeliveryProofAnswers,
  selectDeliveryProofLoading,
} from './store/delivery-proof.selectors';

@Injectable({ providedIn: 'root' })
export class DeliveryProofAdapter {
  private readonly store = inject(Store);

  readonly loading$ = this.store.select(selectDeliveryProofLoading);
  readonly deliveryProof$ = this.store.select(selectDeliveryProof);
  readonly answers$ = this.store.select(selectDeliveryProofAnswers);

  fetchDeliveryProof(queryParams: { delivery_date: string }): void {
    this.store.dispatch(fetchDeliveryProofAction({ queryParams }));
  }

  /**
   * The effect posts data alone; imageUrl is there for the reducer to file the answer under.
   */
  sendDeliveryProofFeedback(data: DeliveryProofFeedback, imageUrl: string): void {
    this.store.dispatch(sendFeedbackAction({ data, imageUrl }));
  }
}
