/*
 * Maps the account's own path to the overview and a child path to the edit form.
 */
import type { Routes } from '@angular/router';
import { screenData } from '../../core/navigation/screen-data';
import { ROUTES } from '../../core/navigation/routes';
import { AccountEditPage } from './account-edit-page/account-edit-page';
import { AccountPage } from './account-page/account-page';

/**
 * The satisfies check verifies the list without widening its type.
 */
export default [
  { path: '', title: 'Account', component: AccountPage },
  {
    path: ROUTES.ACCOUNT.CHILDREN.EDIT.PATH,
    title: 'Edit account',
    data: screenData('PROFILE'),
    component: AccountEditPage,
  },
] satisfies Routes;
