/*
 * Maps the support URLs to their pages. The default export is a parent without a component: it
 * lets signed-in customers through, registers the effects and holds the pages as children. The
 * home page is part of this bundle, while the others are fetched when first opened.
 */
import type { Type } from '@angular/core';
import type { Route, Routes } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { authGuard, signedInGuard } from '../../core/navigation/guards';
import { ROUTES } from '../../core/navigation/routes';
import { screenData } from '../../core/navigation/screen-data';
import { ComplaintEffects } from '../complaints/store/complaint.effects';
import { SelfServeEffects } from './store/self-serve.effects';
import { SupportHomePage } from './support-home-page/support-home-page';

type Page = () => Promise<Type<unknown>>;

/**
 * Shared by the two routes that differ in the coupon code. As a const it has to stand above the
 * list that reads it.
 */
const faqL4: Page = () => import('./faq/faq-l4-page/faq-l4-page').then((m) => m.FaqL4Page);

/** The first match counts: fixed names stand before ids. */
const pages: Routes = [
  { path: '', title: 'How can we help?', component: SupportHomePage },
  page('faq/:id', 'Help', 'FAQ_L3', () =>
    import('./faq/faq-l3-page/faq-l3-page').then((m) => m.FaqL3Page),
  ),
  page('self-serve/image-upload', 'Add photos', 'SELF_SERVE_IMAGES', () =>
    import('./self-serve/image-upload-page/image-upload-page').then((m) => m.ImageUploadPage),
  ),
  page('self-serve/other-issue-types', 'Other issues', 'SELF_SERVE_OTHER_ISSUE_TYPES', () =>
    import('./self-serve/other-issues-page/other-issues-page').then((m) => m.OtherIssuesPage),
  ),
  page('self-serve/issue-types/:date', 'What went wrong?', 'SELF_SERVE_ISSUE_TYPES', () =>
    import('./self-serve/issue-types-page/issue-types-page').then((m) => m.IssueTypesPage),
  ),
  page('self-serve/:id', 'Help with an order', 'SELF_SERVE', () =>
    import('./self-serve/self-serve-page/self-serve-page').then((m) => m.SelfServePage),
  ),
  page('faq/faq-l1/:id', 'Help', 'FAQ_L1', () =>
    import('./faq/faq-l1-page/faq-l1-page').then((m) => m.FaqL1Page),
  ),
  page('faq/faq-l2/:id', 'Help', 'FAQ_L2', () =>
    import('./faq/faq-l2-page/faq-l2-page').then((m) => m.FaqL2Page),
  ),
  page('faq/faq-l4/:id', 'Help', 'FAQ_L4', faqL4),
  page('faq/faq-l4/:id/:couponCode', 'Help', 'FAQ_L4', faqL4),
  page('faq-exit-state', 'Chat with us', 'FAQ_EXIT_STATE', () =>
    import('./faq/faq-exit-state-page/faq-exit-state-page').then((m) => m.FaqExitStatePage),
  ),
  {
    path: ROUTES.ORDERS.PATH,
    data: screenData('ORDERS'),
    canMatch: [authGuard],
    // The router takes the default export of the imported module. As canMatch runs before loading,
    // a refused customer doesn't fetch the orders code.
    loadChildren: () => import('../orders/orders.routes'),
  },
];

/**
 * The effects hang on the parent so that each page below finds them running, whichever is opened
 * first.
 */
export default [
  {
    path: '',
    canActivate: [signedInGuard],
    providers: [provideEffects(ComplaintEffects, SelfServeEffects)],
    children: pages,
  },
] satisfies Routes;

/**
 * Has to stay a function declaration: the list above calls it while the module loads, and a const
 * arrow down here would not be set yet. The screen's type is taken from screenData, so a name that
 * it doesn't accept fails to compile.
 */
function page(
  path: string,
  title: string,
  screen: Parameters<typeof screenData>[0],
  loadComponent: Page,
): Route {
  return { path, title, data: screenData(screen), loadComponent };
}
