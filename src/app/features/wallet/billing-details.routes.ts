/*
 * Puts the shared pending page at this route's root.
 */
import type { Routes } from '@angular/router';
import { PendingPage } from '../pending/pending-page';

export default [{ path: '', title: 'Billing details', component: PendingPage }] satisfies Routes;
