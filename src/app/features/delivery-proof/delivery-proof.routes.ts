import type { Routes } from '@angular/router';
import { PendingPage } from '../pending/pending-page';

export default [{ path: '', title: 'Delivery photo', component: PendingPage }] satisfies Routes;
