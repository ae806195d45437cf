import type { Routes } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { PendingPage } from '../pending/pending-page';
import { CategoryDetailsEffects } from './store/category-details.effects';

export default [
  {
    path: '',
    title: 'Category',
    component: PendingPage,
    providers: [provideEffects(CategoryDetailsEffects)],
  },
] satisfies Routes;
