import type { Routes } from '@angular/router';
import { PendingPage } from '../pending/pending-page';

export default [{ path: '', title: 'Onboarding', component: PendingPage }] satisfies Routes;
