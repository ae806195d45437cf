/*
 * Turns each request for product details into an API call and its answer into store actions.
 * Requests are grouped by item id as a string, so 5 and '5' share a group: a newer request drops
 * the older one for the same item, while other items load side by side. Products go to the shared
 * goods store, the rest of the answer to this feature's reducer.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import {
  type Observable,
  catchError,
  defer,
  groupBy,
  mergeMap,
  of,
  switchMap,
  withLatestFrom,
} from 'rxjs';
import { ApiStatusError } from '../../../core/api/api-request';
import { ApiService } from '../../../core/api/api.service';
import { pathSegment } from '../../../core/api/path-segment';
import { PageErrors } from '../../../core/api/page-errors';
import { needs } from '../../../core/api/usable-answer';
import { isEmpty } from '../../../core/text/records';
import type { ProductDetailsResponse } from '../product-details.records';
import { setItemsToDictAction } from '../../goods/store/product.actions';
import {
  fetchProductDetailsErrorAction,
  fetchProductDetailsRequestAction,
  fetchProductDetailsRequestSuccessAction,
} from './product-details.actions';
import { selectItemById } from '../../goods/store/product.selectors';

@Injectable()
export class ProductDetailsEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly apiService = inject(ApiService);
  private readonly pageErrors = inject(PageErrors);

  /** Several product pages may be open, each waiting for its own answer. */
  readonly fetchProductDetails$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchProductDetailsRequestAction),
      groupBy(({ itemId }) => String(itemId)),
      mergeMap((requests$) =>
        requests$.pipe(switchMap(({ itemId, skuId }) => this.fetch(itemId, skuId))),
      ),
    ),
  );

  private fetch(itemId: number | string, skuId?: number | string): Observable<Action> {
    // `defer` builds the request on subscription, so an error thrown while building it also ends
    // in `catchError` below.
    return defer(() =>
      this.apiService.get<ProductDetailsResponse>({
        path: 'PRODUCT_DETAILS',
        urlParams: pathSegment(itemId),
        queryParams: { 'selected-sku-id': skuId },
      }),
    ).pipe(
      needs(),
      withLatestFrom(this.store.select(selectItemById(itemId))),
      switchMap(([payload, held]) => {
        // `held` is the product as the store has it when the answer arrives. If neither it nor the
        // answer brings variant data, there is nothing to show, and the throw leads to the error
        // action.
        const { itemData } = payload;
        // An answer that leaves the product out is enough for who knows it already.
        if (isEmpty((itemData?.[itemId] ?? held)?.skuData)) throw new ApiStatusError();
        // The products go first, so they are in the store by the time the success is handled.
        return [
          setItemsToDictAction({ itemData }),
          fetchProductDetailsRequestSuccessAction({ itemId: String(itemId), payload }),
        ];
      }),
      catchError((error: unknown) => {
        // Caught inside this one request: an error reaching the outer stream would end its
        // grouping, and open pages would lose their pending answers.
        this.pageErrors.tellRefusal('PRODUCT_DETAILS', error);
        return of(fetchProductDetailsErrorAction({ error }));
      }),
    );
  }
}
