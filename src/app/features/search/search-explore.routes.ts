import type { Routes } from '@angular/router';
import { PendingPage } from '../pending/pending-page';

export default [{ path: '', title: 'Search', component: PendingPage }] satisfies Routes;
