import type { Routes } from '@angular/router';
import { screenData } from '../../core/navigation/screen-data';
import { PendingPage } from '../pending/pending-page';

export default [
  { path: '', title: 'My orders', component: PendingPage },
  {
    path: 'upcoming',
    title: 'Active orders',
    data: screenData('UPCOMING_ORDERS'),
    component: PendingPage,
  },
] satisfies Routes;
