/*
 * Puts the billing page at the root of these routes, for signed-in customers only.
 */
import type { Routes } from '@angular/router';
import { signedInGuard } from '../../core/navigation/guards';
import { BillingDetailsPage } from './billing-details-page';

export default [
  {
    path: '',
    title: 'Billing details',
    canActivate: [signedInGuard],
    component: BillingDetailsPage,
  },
] satisfies Routes;
