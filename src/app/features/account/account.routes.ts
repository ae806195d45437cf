import type { Routes } from '@angular/router';
import { screenData } from '../../core/navigation/screen-data';
import { ROUTES } from '../../core/navigation/routes';
import { PendingPage } from '../pending/pending-page';

export default [
  { path: '', title: 'Account', component: PendingPage },
  {
    path: ROUTES.ACCOUNT.CHILDREN.EDIT.PATH,
    title: 'Edit account',
    data: screenData('PROFILE'),
    component: PendingPage,
  },
] satisfies Routes;
