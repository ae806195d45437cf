/*
 * Defines the request, the success and the failure of loading a collection page. The success holds
 * the whole page under data, the shape in which the listing page loader hands it over.
 */
import { createAction, props } from '@ngrx/store';
import type { CataloguePageResponse } from '../../widgets/widget.records';
import type { ListingPageData } from '../catalogue.records';

export const fetchCollectionPageDataAction = createAction(
  '[COLLECTION PAGE INIT] Fetch collection page data',
  props<{ collectionId: string; subCategory?: string }>(),
);
export const fetchCollectionPageDataCompleteAction = createAction(
  '[COLLECTION PAGE INIT] Fetch collection page data completed',
  props<{ data: CataloguePageResponse<ListingPageData> }>(),
);
export const fetchCollectionPageDataErrorAction = createAction(
  '[COLLECTION PAGE INIT] Fetch collection page data error',
);
