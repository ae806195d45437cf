import type { Routes } from '@angular/router';
import { PendingPage } from '../pending/pending-page';

export default [{ path: '', title: 'What’s new', component: PendingPage }] satisfies Routes;
