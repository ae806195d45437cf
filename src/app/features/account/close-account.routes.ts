/*
 * Gives each step of closing an account its own path, title and screen data, while the same
 * component is shown for all of them.
 */
import type { Routes } from '@angular/router';
import { ROUTES } from '../../core/navigation/routes';
import { screenData } from '../../core/navigation/screen-data';
import { PendingPage } from '../pending/pending-page';

/**
 * The paths come from the shared route table, so a change there reaches these routes as well.
 */
const { FORM, SELECT_ISSUE, REFUND_PROCESS } = ROUTES.CLOSE_ACCOUNT.CHILDREN;

/**
 * The empty path is the entry to the flow; the other three sit beside it as siblings, not nested
 * in it.
 */
export default [
  {
    path: '',
    title: 'Close account',
    data: screenData('CLOSE_ACCOUNT_APP_INFO'),
    component: PendingPage,
  },
  {
    path: FORM.PATH,
    title: 'Close account',
    data: screenData('CLOSE_ACCOUNT_FORM'),
    component: PendingPage,
  },
  {
    path: SELECT_ISSUE.PATH,
    title: 'Why are you leaving?',
    data: screenData('CLOSE_ACCOUNT_SELECT_ISSUE'),
    component: PendingPage,
  },
  {
    path: REFUND_PROCESS.PATH,
    title: 'Refund',
    data: screenData('CLOSE_ACCOUNT_REFUND_PROCESS'),
    component: PendingPage,
  },
] satisfies Routes;
