import type { Routes } from '@angular/router';
import { ROUTES } from '../../core/navigation/routes';
import { screenData } from '../../core/navigation/screen-data';
import { PendingPage } from '../pending/pending-page';

const { REFERRER, REFEREE_CLAIM } = ROUTES.REFER.CHILDREN;

export default [
  { path: '', pathMatch: 'full', redirectTo: REFERRER.PATH },
  {
    path: REFERRER.PATH,
    title: 'Refer a friend',
    data: screenData('REFER'),
    component: PendingPage,
  },
  {
    path: REFEREE_CLAIM.PATH,
    title: 'Your gift',
    data: screenData('REFEREE'),
    component: PendingPage,
  },
] satisfies Routes;
