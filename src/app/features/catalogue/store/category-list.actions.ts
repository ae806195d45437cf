import { createAction, props } from '@ngrx/store';
import type { CataloguePageResponse } from '../../widgets/widget.records';

export const fetchCategoryListPageDataAction = createAction(
  '[CATEGORY_LIST PAGE INIT] Fetch category list page data',
);
export const fetchCategoryListPageDataCompleteAction = createAction(
  '[CATEGORY_LIST PAGE INIT] Fetch category list page data completed',
  props<Pick<CataloguePageResponse<{ title?: string }>, 'pageData' | 'widgets'>>(),
);
export const fetchCategoryListPageDataErrorAction = createAction(
  '[CATEGORY_LIST PAGE INIT] Fetch category list page data error',
);
