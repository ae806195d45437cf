/*
 * Places the complaints list and the refund details under one parent with an empty path. The
 * parent provides the adapter and registers the effects, so both pages share a single adapter and
 * find the effects in place when they dispatch.
 */
import type { Routes } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { ROUTES } from '../../core/navigation/routes';
import { screenData } from '../../core/navigation/screen-data';
import { VexaComplaintsContainer } from './all-issues-page/vexa-complaints-container';
import { ComplaintPageAdapter } from './complaints.adapter';
import { VexaComplaintRefundDetailsContainer } from './refund-details-page/vexa-complaint-refund-details-container';
import { ComplaintEffects } from './store/complaint.effects';

/**
 * `satisfies` checks the entries against Routes while keeping their exact type.
 */
export default [
  {
    path: '',
    providers: [ComplaintPageAdapter, provideEffects(ComplaintEffects)],
    children: [
      { path: '', title: 'All issues', component: VexaComplaintsContainer },
      {
        path: ROUTES.COMPLAINTS.CHILDREN.REFUND_DETAILS.PATH,
        title: 'Refund details',
        data: screenData('COMPLAINT_REFUND_DETAILS'),
        component: VexaComplaintRefundDetailsContainer,
      },
    ],
  },
] satisfies Routes;
