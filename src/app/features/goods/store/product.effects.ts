/*
 * Answers the two refresh requests by asking the API for every product the store holds and
 * dispatching the records that changed. Both effects pair the request with the current dictionary,
 * pass it to `fetchChanges`, and turn the result into a setter action with `fromCron` set. When
 * there is nothing to set, or the call fails, `orNoop` supplies a harmless action instead.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import type { Action } from '@ngrx/store';
import {
  EMPTY,
  type Observable,
  catchError,
  defaultIfEmpty,
  filter,
  map,
  of,
  switchMap,
  withLatestFrom,
} from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import { DEFAULT_LOCATION_IDS } from '../../../core/constants/catalogue-refresh';
import { compareObjects, isEmpty } from '../../../core/text/records';
import type { ProductSku } from '../goods.records';
import { readItems } from '../read-items';
import {
  noopAction,
  setItemsToDictAction,
  setSkusToDictAction,
  updateItemsInItemDictRequest,
  updateSkusInSkuDictRequest,
} from './product.actions';
import { selectItemDict, selectSkuDict } from './product.selectors';

type Dict<Product> = Record<string, Product>;

const { HUB_ID: hub_id, CITY_ID: city_id, REGION_ID: region_id } = DEFAULT_LOCATION_IDS;

/** Brings prices and stock up to date behind the customer's back: a failure changes nothing. */
@Injectable()
export class ProductEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly apiService = inject(ApiService);

  /**
   * The dictionary is read at the moment of the request and serves both as the list of ids and as
   * the base of the comparison. A new request cancels one still under way.
   */
  readonly updateSkuDict$ = createEffect(() =>
    this.actions$.pipe(
      ofType(updateSkusInSkuDictRequest),
      withLatestFrom(this.store.select(selectSkuDict)),
      switchMap(([, skuDict]) =>
        this.fetchChanges<ProductSku>(skuDict, 'SKU_LIST', 'skuIds', 'skuData').pipe(
          map((skuData) => setSkusToDictAction({ skuData, fromCron: true })),
          orNoop,
        ),
      ),
    ),
  );

  /**
   * Items go through `readItems` before they are compared, as the reducer does before storing
   * them. Without it, an item sent without `variantSkus` would differ from its held form, where
   * the list is filled in, and would count as changed on each refresh.
   */
  readonly updateItemDict$ = createEffect(() =>
    this.actions$.pipe(
      ofType(updateItemsInItemDictRequest),
      withLatestFrom(this.store.select(selectItemDict)),
      switchMap(([, itemDict]) =>
        this.fetchChanges(itemDict, 'ITEM_LIST', 'itemIds', 'itemData', readItems).pipe(
          map((itemData) => setItemsToDictAction({ itemData, fromCron: true })),
          orNoop,
        ),
      ),
    ),
  );

  /** The records that differ from the held ones, so that only their tiles redraw; else nothing. */
  private fetchChanges<Product>(
    held: Dict<Product>,
    path: 'SKU_LIST' | 'ITEM_LIST',
    idsName: string,
    recordsName: string,
    read = (records: Dict<Product>) => records,
  ): Observable<Dict<Product>> {
    // Object keys are strings, while the request carries numbers: `{ 5: …, 6: … }` gives `[5, 6]`.
    const ids = Object.keys(held).map(Number);
    if (!ids.length) return EMPTY;
    return this.apiService
      .post<Dict<Dict<Product>>>({
        path,
        body: { [idsName]: ids },
        queryParams: { hub_id, city_id, region_id },
        silent: true,
      })
      .pipe(
        map(({ data }) => Object.entries(read(data?.[recordsName] ?? {}))),
        map((records) => records.filter(([id, record]) => !compareObjects(record, held[id]))),
        map((changes) => Object.fromEntries(changes)),
        filter((changes) => !isEmpty(changes)),
      );
  }
}

/**
 * Must be applied inside `switchMap`: an error that reached the outer stream would end it there.
 * An empty refresh yields the noop too, so a request is answered by an action either way.
 */
function orNoop(refresh$: Observable<Action>): Observable<Action> {
  return refresh$.pipe(
    defaultIfEmpty(noopAction()),
    catchError(() => of(noopAction())),
  );
}
