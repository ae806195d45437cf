import type { Route, Routes } from '@angular/router';
import { authGuard } from '../../core/navigation/guards';
import { ROUTES } from '../../core/navigation/routes';
import { screenData } from '../../core/navigation/screen-data';
import { PendingPage } from '../pending/pending-page';

/** The first match counts: fixed names stand before ids. */
export default [
  { path: '', title: 'How can we help?', component: PendingPage },
  page('faq/:id', 'Help', 'FAQ_L3'),
  page('self-serve/image-upload', 'Add photos', 'SELF_SERVE_IMAGES'),
  page('self-serve/other-issue-types', 'Other issues', 'SELF_SERVE_OTHER_ISSUE_TYPES'),
  page('self-serve/issue-types/:date', 'What went wrong?', 'SELF_SERVE_ISSUE_TYPES'),
  page('self-serve/:id', 'Help with an order', 'SELF_SERVE'),
  page('faq/faq-l1/:id', 'Help', 'FAQ_L1'),
  page('faq/faq-l2/:id', 'Help', 'FAQ_L2'),
  page('faq/faq-l4/:id', 'Help', 'FAQ_L4'),
  page('faq/faq-l4/:id/:couponCode', 'Help', 'FAQ_L4'),
  page('faq-exit-state', 'Chat with us', 'FAQ_EXIT_STATE'),
  {
    path: ROUTES.ORDERS.PATH,
    data: screenData('ORDERS'),
    canMatch: [authGuard],
    loadChildren: () => import('../orders/orders.routes'),
  },
] satisfies Routes;

function page(path: string, title: string, screen: Parameters<typeof screenData>[0]): Route {
  return { path, title, data: screenData(screen), component: PendingPage };
}
