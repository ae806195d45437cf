import type { Routes } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { PendingPage } from '../pending/pending-page';
import { CollectionEffects } from './store/collection.effects';

export default [
  {
    path: '',
    title: 'Collection',
    component: PendingPage,
    providers: [provideEffects(CollectionEffects)],
  },
] satisfies Routes;
