/*
 * Serves the explore page and registers its effects along with the route, so that a dispatched
 * fetch finds its handler there.
 */
import type { Routes } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { SearchExplorePage } from './explore-page/search-explore-page';
import { SearchExploreEffects } from './store/search-explore.effects';

export default [
  {
    path: '',
    title: 'Search',
    component: SearchExplorePage,
    providers: [provideEffects(SearchExploreEffects)],
  },
] satisfies Routes;
