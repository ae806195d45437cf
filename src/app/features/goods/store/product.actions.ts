/*
 * Declares the actions that fill and refresh the product store. The two setters carry records, and
 * `fromCron` marks those a refresh brought, which the reducer counts. The two requests carry no
 * payload, because the effects take the ids to ask for from the store itself.
 */
import { createAction, props } from '@ngrx/store';
import type { ItemDict, SkuDict } from '../goods.records';

export const setSkusToDictAction = createAction(
  '[PRODUCT] Set skus to skudict',
  props<{ skuData?: SkuDict; fromCron?: boolean }>(),
);
export const setItemsToDictAction = createAction(
  '[PRODUCT] Set items to itemdict',
  props<{ itemData?: ItemDict | null; fromCron?: boolean }>(),
);
export const setVariantModalItemId = createAction(
  '[PRODUCT] Set active item id for Variant Modal',
  props<{ itemId: number }>(),
);
export const resetVariantModalItemId = createAction(
  '[PRODUCT] Reset active item id for Variant Modal',
);
export const updateSkusInSkuDictRequest = createAction('[PRODUCT] Update skus in skudict request');
export const updateItemsInItemDictRequest = createAction(
  '[PRODUCT] Update items in itemdict request',
);
export const noopAction = createAction('[PRODUCT] Noop action');
