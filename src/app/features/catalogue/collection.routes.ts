/*
 * Maps the empty path to CollectionPage and provides CollectionEffects on that route, next to the
 * page that it opens.
 */
import type { Routes } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { CollectionPage } from './collection-page/collection-page';
import { CollectionEffects } from './store/collection.effects';

export default [
  {
    path: '',
    title: 'Collection',
    component: CollectionPage,
    providers: [provideEffects(CollectionEffects)],
  },
] satisfies Routes;
