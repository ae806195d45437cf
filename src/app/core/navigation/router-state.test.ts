/*
 * Checks the serializer and its selectors on route trees built by hand, without a running router.
 */
import type { ActivatedRouteSnapshot, RouterStateSnapshot } from '@angular/router';
import { expect, test } from 'vitest';
import { CustomRouterSerializer, selectQueryParams, selectRouteParams } from './router-state';

/**
 * Fills in just the fields that the serializer reads. The values in own replace the empty
 * defaults, and without children firstChild is null, which ends the walk down.
 */
function route(own: object, ...children: ActivatedRouteSnapshot[]): ActivatedRouteSnapshot {
  const empty = { params: {}, queryParams: {}, data: {}, outlet: 'primary' };
  return { ...empty, ...own, children, firstChild: children[0] ?? null } as ActivatedRouteSnapshot;
}

test('keeps what the primary routes say, the deeper one last', () => {
  // The aside route comes first among the children and is still passed over. Of the primary ones
  // the child's id replaces the parent's, while tab, which only the parent has, stays.
  const root = route(
    { queryParams: { a: ['1', '2'] } },
    route({ outlet: 'aside', params: { id: 'aside' } }),
    route(
      { params: { id: 'parent', tab: 'x' } },
      route({ params: { id: 'child' }, data: { d: 1 } }),
    ),
  );
  const state = new CustomRouterSerializer().serialize({ url: '/u', root } as RouterStateSnapshot);
  expect(state).toEqual({
    url: '/u',
    params: { id: 'child', tab: 'x' },
    queryParams: { a: '2' },
    data: { d: 1 },
  });
  const store = { router: { state, navigationId: 1 } };
  expect(selectRouteParams(store)).toBe(state.params);
  expect(selectQueryParams(store)).toBe(state.queryParams);
});

test('has empty records before the first navigation', () => {
  expect(selectRouteParams({})).toEqual({});
  expect(selectQueryParams({ router: undefined })).toEqual({});
});
