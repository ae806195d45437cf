/*
 * Maps the empty path to the category list page and provides its effects on that route, so they
 * are registered when the route is first used.
 */
import type { Routes } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { CategoryListPage } from './category-list-page/category-list-page';
import { CategoryListEffects } from './store/category-list.effects';

export default [
  {
    path: '',
    title: 'Categories',
    component: CategoryListPage,
    providers: [provideEffects(CategoryListEffects)],
  },
] satisfies Routes;
