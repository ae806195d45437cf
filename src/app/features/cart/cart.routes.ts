import type { Routes } from '@angular/router';
import { PendingPage } from '../pending/pending-page';

export default [{ path: '', title: 'Cart', component: PendingPage }] satisfies Routes;
