/*
 * Serves the results page together with a SearchResultsService that belongs to this route and what
 * lies below it.
 */
import type { Routes } from '@angular/router';
import { SearchResultsPage } from './results-page/search-results-page';
import { SearchResultsService } from './results-page/search-results.service';

export default [
  {
    path: '',
    title: 'Search results',
    component: SearchResultsPage,
    providers: [SearchResultsService],
  },
] satisfies Routes;
