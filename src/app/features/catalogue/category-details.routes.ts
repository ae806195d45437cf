/*
 * Maps the empty child path to the category page and provides that page's effects along with the
 * route.
 */
import type { Routes } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { CategoryDetailsPage } from './category-page/category-details-page';
import { CategoryDetailsEffects } from './store/category-details.effects';

export default [
  {
    path: '',
    title: 'Category',
    component: CategoryDetailsPage,
    providers: [provideEffects(CategoryDetailsEffects)],
  },
] satisfies Routes;
