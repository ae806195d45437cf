/*
 * Defines the request, the success and the failure of loading a category page. The failure carries
 * no cause, so the state can tell only that it happened.
 */
import { createAction, props } from '@ngrx/store';
import type { CataloguePageResponse } from '../../widgets/widget.records';
import type { ListingPageData } from '../catalogue.records';

/**
 * Without a subCategory the effect sends an empty string.
 */
export const fetchCategoryPageDataAction = createAction(
  '[CATEGORY PAGE INIT] Fetch category page data',
  props<{ categoryId: string; subCategory?: string }>(),
);
export const fetchCategoryPageDataCompleteAction = createAction(
  '[CATEGORY PAGE INIT] Fetch category page data completed',
  props<{ data: CataloguePageResponse<ListingPageData> }>(),
);
export const fetchCategoryPageDataErrorAction = createAction(
  '[CATEGORY PAGE INIT] Fetch category page data error',
);
