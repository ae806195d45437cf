import type { Routes } from '@angular/router';
import { PendingPage } from '../pending/pending-page';

export default [{ path: ':offerName', title: 'Offer', component: PendingPage }] satisfies Routes;
