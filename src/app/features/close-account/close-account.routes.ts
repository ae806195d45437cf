/*
 * Lays out the pages for closing an account: the introduction at the empty path, then the form,
 * the choice of a reason and the refund. They sit under one parent route that provides the adapter
 * and the service. Each page carries a title and its own screen data.
 */
import type { Routes } from '@angular/router';
import { ROUTES } from '../../core/navigation/routes';
import { screenData } from '../../core/navigation/screen-data';
import { CloseAccountAdapter } from './close-account.adapter';
import { CloseAccountService } from './close-account.service';
import { CloseAccountFormContainer } from './form-page/close-account-form-container';
import { CloseAccountAppInfoContainer } from './info-page/close-account-app-info-container';
import { CloseAccountRefundProcessContainer } from './refund-process-page/close-account-refund-process-container';
import { CloseAccountFormSelectIssueLayout } from './select-issue-page/close-account-form-select-issue-layout';

/**
 * Paths come from the shared route table, so that links and routes can't drift apart.
 */
const { FORM, SELECT_ISSUE, REFUND_PROCESS } = ROUTES.CLOSE_ACCOUNT.CHILDREN;

/**
 * The parent has no component; it exists to hold the providers, so its children share one instance
 * of each. Neither class is provided in root, so injecting them outside these routes fails.
 */
export default [
  {
    path: '',
    providers: [CloseAccountAdapter, CloseAccountService],
    children: [
      {
        path: '',
        title: 'Close account',
        data: screenData('CLOSE_ACCOUNT_APP_INFO'),
        component: CloseAccountAppInfoContainer,
      },
      {
        path: FORM.PATH,
        title: 'Close account',
        data: screenData('CLOSE_ACCOUNT_FORM'),
        component: CloseAccountFormContainer,
      },
      {
        path: SELECT_ISSUE.PATH,
        title: 'Why are you leaving?',
        data: screenData('CLOSE_ACCOUNT_SELECT_ISSUE'),
        component: CloseAccountFormSelectIssueLayout,
      },
      {
        path: REFUND_PROCESS.PATH,
        title: 'Refund',
        data: screenData('CLOSE_ACCOUNT_REFUND_PROCESS'),
        component: CloseAccountRefundProcessContainer,
      },
    ],
  },
] satisfies Routes;
