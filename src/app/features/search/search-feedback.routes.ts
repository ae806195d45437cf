/*
 * Serves the product request page at the path where these routes are mounted.
 */
import type { Routes } from '@angular/router';
import { SearchNoResultFeedbackPage } from './feedback-page/search-no-result-feedback-page';

export default [
  { path: '', title: 'Request products', component: SearchNoResultFeedbackPage },
] satisfies Routes;
