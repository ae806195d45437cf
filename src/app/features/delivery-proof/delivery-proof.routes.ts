/*
 * Binds the container to the empty path and starts the effects with the route, so they listen
 * before its first fetch.
 */
import type { Routes } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { DeliveryProofContainer } from './delivery-proof-container';
import { DeliveryProofEffects } from './store/delivery-proof.effects';

export default [
  {
    path: '',
    title: 'Delivery photo',
    component: DeliveryProofContainer,
    providers: [provideEffects(DeliveryProofEffects)],
  },
] satisfies Routes;
