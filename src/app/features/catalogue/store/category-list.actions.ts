/*
 * Defines the request, the success and the failure of loading the category list. The success
 * carries pageData and widgets directly, not wrapped in a data property.
 */
import { createAction, props } from '@ngrx/store';
import type { CategoryListPage } from '../catalogue.records';

export const fetchCategoryListPageDataAction = createAction(
  '[CATEGORY_LIST PAGE INIT] Fetch category list page data',
);
export const fetchCategoryListPageDataCompleteAction = createAction(
  '[CATEGORY_LIST PAGE INIT] Fetch category list page data completed',
  props<CategoryListPage>(),
);
export const fetchCategoryListPageDataErrorAction = createAction(
  '[CATEGORY_LIST PAGE INIT] Fetch category list page data error',
);
