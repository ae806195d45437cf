import type { Routes } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { signedInGuard } from '../../core/navigation/guards';
import { OffersListPage } from './offers-list-page/offers-list-page';
import { OffersEffects } from './store/offers.effects';

export default [
  {
    path: '',
    title: 'Offers',
    canActivate: [signedInGuard],
    providers: [provideEffects(OffersEffects)],
    component: OffersListPage,
  },
] satisfies Routes;
