import type { Routes } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { signedInGuard } from '../../core/navigation/guards';
import { ROUTES } from '../../core/navigation/routes';
import { OfferDetailsPage } from './offer-details-page/offer-details-page';
import { OffersEffects } from './store/offers.effects';

export default [
  // A link that was cut short names no offer.
  { path: '', pathMatch: 'full', redirectTo: `/${ROUTES.OFFERS.PATH}` },
  {
    path: ':offerName',
    title: 'Offer',
    canActivate: [signedInGuard],
    providers: [provideEffects(OffersEffects)],
    component: OfferDetailsPage,
  },
] satisfies Routes;
