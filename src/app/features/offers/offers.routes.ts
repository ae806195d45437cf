import type { Routes } from '@angular/router';
import { PendingPage } from '../pending/pending-page';

export default [{ path: '', title: 'Offers', component: PendingPage }] satisfies Routes;
