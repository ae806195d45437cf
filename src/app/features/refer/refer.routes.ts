/*
 * Routes the feature's two pages and sends its bare path to the referrer page. The redirect
 * matches the full path only, since an empty path would otherwise match as a prefix of every
 * address.
 */
import type { Routes } from '@angular/router';
import { ROUTES } from '../../core/navigation/routes';
import { screenData } from '../../core/navigation/screen-data';
import { RefereeClaimPage } from './referee-claim-page/referee-claim-page';
import { ReferrerPage } from './referrer-page/referrer-page';

/**
 * Invitation links are built from the same claim path, so both change together.
 */
const { REFERRER, REFEREE_CLAIM } = ROUTES.REFER.CHILDREN;

export default [
  { path: '', pathMatch: 'full', redirectTo: REFERRER.PATH },
  {
    path: REFERRER.PATH,
    title: 'Refer a friend',
    data: screenData('REFER'),
    component: ReferrerPage,
  },
  {
    path: REFEREE_CLAIM.PATH,
    title: 'Your gift',
    data: screenData('REFEREE'),
    component: RefereeClaimPage,
  },
] satisfies Routes;
