import type { Routes } from '@angular/router';
import { PendingPage } from '../pending/pending-page';

export default [{ path: '', title: 'Collection', component: PendingPage }] satisfies Routes;
