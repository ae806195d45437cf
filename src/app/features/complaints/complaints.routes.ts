import type { Routes } from '@angular/router';
import { ROUTES } from '../../core/navigation/routes';
import { screenData } from '../../core/navigation/screen-data';
import { PendingPage } from '../pending/pending-page';

export default [
  { path: '', title: 'All issues', component: PendingPage },
  {
    path: ROUTES.COMPLAINTS.CHILDREN.REFUND_DETAILS.PATH,
    title: 'Refund details',
    data: screenData('COMPLAINT_REFUND_DETAILS'),
    component: PendingPage,
  },
] satisfies Routes;
