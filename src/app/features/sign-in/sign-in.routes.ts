import type { Routes } from '@angular/router';
import { ROUTES } from '../../core/navigation/routes';
import { screenData } from '../../core/navigation/screen-data';
import { PendingPage } from '../pending/pending-page';

export default [
  { path: '', title: 'Sign in', component: PendingPage },
  {
    path: ROUTES.LOGIN.CHILDREN.VERIFY.PATH,
    title: 'Enter the code',
    data: { ...screenData('OTP_VERIFY'), isExitPath: false },
    component: PendingPage,
  },
] satisfies Routes;
