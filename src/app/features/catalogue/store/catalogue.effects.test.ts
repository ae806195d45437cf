/*
 * Runs the real reducers and effects of the category page and the category list against a mocked
 * API. The tests call the adapters, which set off the effects, and read the outcome back from the
 * adapters' streams. They also look at the requests that reached `get` and at the order of the
 * actions. The mocked answers come from `of` and are there at once, so the checks can follow
 * without waiting.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { ScannedActionsSubject, provideStore } from '@ngrx/store';
import { type Observable, Subject, firstValueFrom, of, throwError } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { ApiService } from '../../../core/api/api.service';
import { productReducer } from '../../goods/store/product.reducer';
import { CategoryListAdapter } from '../category-list.adapter';
import { CategoryPageAdapter } from '../category-page.adapter';
import { CategoryDetailsEffects } from './category-details.effects';
import { categoryDetailsReducer } from './category-details.reducer';
import { CategoryListEffects } from './category-list.effects';
import { categoryListReducer } from './category-list.reducer';

/**
 * One mock serves all tests, so it is reset before each: recorded calls and queued answers would
 * otherwise leak into the next test.
 */
const get = vi.fn<(options: object) => Observable<unknown>>();
const reader = {};
let category: CategoryPageAdapter;
let categoryList: CategoryListAdapter;
let dispatched: string[];
beforeEach(() => {
  get.mockReset();
  TestBed.configureTestingModule({
    providers: [
      provideStore({
        categoryDetails: categoryDetailsReducer,
        categoryList: categoryListReducer,
        product: productReducer,
      }),
      provideEffects(CategoryDetailsEffects, CategoryListEffects),
      { provide: ApiService, useValue: { get } },
    ],
  });
  category = TestBed.inject(CategoryPageAdapter);
  categoryList = TestBed.inject(CategoryListAdapter);
  dispatched = [];
  // Emits an action after the reducers have handled it, so the list shows the order in which the
  // state changed.
  TestBed.inject(ScannedActionsSubject).subscribe(({ type }) => dispatched.push(type));
});

test('a category brings its products before its page', async () => {
  const item = (entityId: number) => ({ itemType: 'itemTile', itemData: { entityId } });
  const grid = { widgetType: 'productSection', widgetData: { items: [item(1), item(2)] } };
  // Item 2 is in the grid but has no entry in itemData, so only item 1 may remain.
  get.mockReturnValue(
    of({ pageData: { id: 5 }, widgets: [grid], itemData: { 1: { itemId: 1 } }, skuData: {} }),
  );
  category.fetchCategoryPageData(reader, '5', '51');

  expect(get).toHaveBeenCalledWith({
    path: 'CATEGORY_PAGE',
    urlParams: '5/',
    queryParams: { 'l2-category-id': '51' },
  });
  // The first action is the request itself and is skipped. The dictionaries must come before the
  // page, whose items refer to them.
  expect(dispatched.slice(1)).toEqual([
    '[PRODUCT] Set items to itemdict',
    '[PRODUCT] Set skus to skudict',
    '[CATEGORY PAGE INIT] Fetch category page data completed',
  ]);
  const [widget] = (await firstValueFrom(category.widgets$)) ?? [];
  expect(widget?.widgetData.items, 'without the product that has no record').toMatchObject([
    { itemData: { entityId: 1, layoutMeta: { hideProposition: true } } },
  ]);
});

test('an id from a link can’t lead to another endpoint, and the page can be asked for again', async () => {
  get.mockReturnValue(of({ pageData: { id: 5 }, widgets: [] }));
  // For '..' the request has to fail before the API is called, and still end as an ordinary error
  // state.
  category.fetchCategoryPageData(reader, '..');
  expect(get).not.toHaveBeenCalled();
  expect(await firstValueFrom(category.isError$)).toBe(true);

  // The slash is encoded, so '../5' stays a single path segment. That this second request is
  // served at all shows that the effect outlived the first failure.
  category.fetchCategoryPageData(reader, '../5');
  expect(get).toHaveBeenCalledWith(expect.objectContaining({ urlParams: '..%2F5/' }));
  expect(await firstValueFrom(category.isError$)).toBe(false);
});

test('a category without widgets is an empty one, with its shelves', async () => {
  const pageData = { id: 5, filters: { l2Categories: [{ id: 51 }] } };
  // Widgets of null must count as an empty page, not as a failure, and the filters in pageData
  // must come through whole.
  get.mockReturnValue(of({ pageData, widgets: null }));
  category.fetchCategoryPageData(reader, '5');
  expect(await firstValueFrom(category.isError$)).toBe(false);
  expect(await firstValueFrom(category.widgets$)).toEqual([]);
  expect(await firstValueFrom(category.categoryPageData$)).toEqual(pageData);
});

test('only the newest category counts; a failure keeps the last page', async () => {
  // Answers only when told to, which lets the first request finish after the second. By then
  // switchMap has unsubscribed from it, so id 1 never reaches the store.
  const slow = new Subject();
  get.mockReturnValueOnce(slow).mockReturnValueOnce(of({ pageData: { id: 2 }, widgets: [] }));
  category.fetchCategoryPageData(reader, '1');
  category.fetchCategoryPageData(reader, '2');
  slow.next({ pageData: { id: 1 }, widgets: [] });
  expect(await firstValueFrom(category.categoryPageData$)).toEqual({ id: 2 });

  // The failure must end the loading state and leave page 2 where it was.
  get.mockReturnValueOnce(throwError(() => new Error()));
  category.fetchCategoryPageData(reader, '3');
  expect(await firstValueFrom(category.categoryPageData$)).toEqual({ id: 2 });
  expect(await firstValueFrom(category.isLoading$)).toBe(false);
});

test('the list of categories leaves out what it can’t read', async () => {
  const milk = { id: 1, name: 'Milk', l2Categories: [{ id: 11 }] };
  // One case for each rule: the null entry goes, category 2 gets an empty l2Categories, and the
  // banner is dropped as a widget of another kind.
  get.mockReturnValue(
    of({
      pageData: { title: 'All' },
      widgets: [
        { widgetType: 'l1CategoriesWidget', widgetData: [milk, null, { id: 2 }] },
        { widgetType: 'banner', widgetData: {} },
      ],
    }),
  );
  categoryList.fetchCategoryListPageData();
  expect(await firstValueFrom(categoryList.categoryListWidgets$)).toEqual([
    { widgetData: [milk, { id: 2, l2Categories: [] }] },
  ]);
});
