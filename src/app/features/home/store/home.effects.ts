/*
 * Answers a home request with one API call and turns the response into actions for several parts
 * of the store. The raw answer is read into a page, passed through the SKU service and only then
 * shared out. A new request drops the one under way, and an error in any of these steps becomes
 * the failure action.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import type { Action } from '@ngrx/store';
import { type Observable, catchError, map, of, switchMap } from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import { SkuService } from '../../product/sku.service';
import { setItemsToDictAction, setSkusToDictAction } from '../../goods/store/product.actions';
import { fetchBalanceRequestActionSuccess } from '../../wallet/store/wallet.actions';
import type { HomePageData } from '../home.records';
import { readCataloguePage } from '../../widgets/read-catalogue-page';
import type { CataloguePageResponse } from '../../widgets/widget.records';
import {
  fetchHomeRequestAction,
  fetchHomeRequestActionFailure,
  fetchHomeRequestActionSuccess,
} from './home.actions';

type HomeResponse = CataloguePageResponse<HomePageData>;

@Injectable()
export class HomeEffects {
  private readonly actions$ = inject(Actions);
  private readonly apiService = inject(ApiService);
  private readonly skuService = inject(SkuService);

  /**
   * The catch belongs to the inner stream: in the outer pipe it would replace the whole stream
   * after one error, and later requests would go unanswered.
   */
  readonly fetchHome$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchHomeRequestAction),
      switchMap(() => this.fetchHome().pipe(catchError(() => of(fetchHomeRequestActionFailure())))),
    ),
  );

  private fetchHome(): Observable<Action> {
    return this.apiService.get<unknown>({ path: 'HOME' }).pipe(
      map((answer) => readCataloguePage<HomePageData>(answer)),
      map((page) => this.skuService.filterMissingProductsFromHome(page)),
      switchMap((page) => this.share(page)),
    );
  }

  /** One answer feeds the page, the dictionaries of products and the wallet. */
  private share(page: HomeResponse): Action[] {
    const { itemData, skuData, pageData } = page;
    // Tested by type below, so a balance of 0 reaches the wallet and a missing one leaves it
    // alone.
    const balance = pageData?.wallet?.balance;
    // switchMap emits the array in order, the page's success first.
    return [
      fetchHomeRequestActionSuccess({ data: page }),
      ...(itemData ? [setItemsToDictAction({ itemData })] : []),
      ...(skuData ? [setSkusToDictAction({ skuData })] : []),
      ...(typeof balance === 'number'
        ? [fetchBalanceRequestActionSuccess({ balanceData: { online: balance } })]
        : []),
    ];
  }
}
