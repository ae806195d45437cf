/*
 * Serves category and collection pages alike: the caller names the endpoint and brings the creator
 * of the completing action. The answer is read, rid of products without a record, given layout
 * props and split into three actions. Errors are not caught here, so a caller has to turn them
 * into its own error action.
 */
import { Injectable, inject } from '@angular/core';
import type { Action } from '@ngrx/store';
import { type Observable, defer, map, switchMap } from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import { pathSegment } from '../../../core/api/path-segment';
import { needs } from '../../../core/api/usable-answer';
import { SkuService } from '../../product/sku.service';
import { setItemsToDictAction, setSkusToDictAction } from '../../goods/store/product.actions';
import { readCataloguePage } from '../../widgets/read-catalogue-page';
import { WidgetType, type CataloguePageResponse } from '../../widgets/widget.records';
import type { ListingPageData } from '../catalogue.records';

type ListingPage = CataloguePageResponse<ListingPageData>;

/** Fetches a page of products: its records feed the dictionaries, the rest is the page's own. */
@Injectable({ providedIn: 'root' })
export class ListingPageLoader {
  private readonly apiService = inject(ApiService);
  private readonly skuService = inject(SkuService);

  /**
   * An id such as '..' makes pathSegment throw, and defer turns that into an error of this stream,
   * where the caller's catch sees it. The dictionaries are filled before the completing action, so
   * the records are there when the page appears.
   */
  fetch(
    path: 'CATEGORY_PAGE' | 'COLLECTION_PAGE',
    id: string,
    queryParams: Record<string, string>,
    complete: (props: { data: ListingPage }) => Action,
  ): Observable<Action> {
    // An id from a link may be none.
    return defer(() =>
      this.apiService.get<Partial<ListingPage>>({
        path,
        urlParams: `${pathSegment(id)}/`,
        queryParams,
      }),
    ).pipe(
      needs('pageData'),
      map((answer) => readCataloguePage<ListingPageData>(answer)),
      map((page) => this.skuService.filterMissingProductsFromCategory(page)),
      map((page) =>
        this.skuService.addLayoutPropsToProductGrid(page, WidgetType.PRODUCT_GRID_WITH_FILTERS),
      ),
      switchMap((data) => [
        setItemsToDictAction({ itemData: data.itemData }),
        setSkusToDictAction({ skuData: data.skuData }),
        complete({ data }),
      ]),
    );
  }
}
