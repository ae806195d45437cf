import type { Routes } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { signedInGuard } from '../../core/navigation/guards';
import { OfferDetailsPage } from './offer-details-page/offer-details-page';
import { OffersEffects } from './store/offers.effects';

export default [
  {
    path: ':offerName',
    title: 'Offer',
    canActivate: [signedInGuard],
    providers: [provideEffects(OffersEffects)],
    component: OfferDetailsPage,
  },
] satisfies Routes;
