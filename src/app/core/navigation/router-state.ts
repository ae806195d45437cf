/*
 * Turns the router's snapshot into a plain record for the NgRx store and offers selectors that
 * read the parameters back. Serializing lists the routes from the root down, merges their records
 * and reduces parameters to text, while data is passed on unconverted.
 */
import { Injectable } from '@angular/core';
import type { ActivatedRouteSnapshot, Data, RouterStateSnapshot } from '@angular/router';
import type { RouterReducerState, RouterStateSerializer } from '@ngrx/router-store';
import { createFeatureSelector, createSelector } from '@ngrx/store';
import { textParams } from './route-params';
import type { RouteParams } from './route-params';

export interface SerializedRouterState {
  url: string;
  params: RouteParams;
  queryParams: RouteParams;
  data: Data;
}

/** Keeps of the router's state what can be stored: each record merged down the active routes. */
@Injectable()
export class CustomRouterSerializer implements RouterStateSerializer<SerializedRouterState> {
  serialize({ url, root }: RouterStateSnapshot): SerializedRouterState {
    const routes = activeRoutes(root);
    return {
      url,
      params: textParams(merge(routes.map(({ params }) => params))),
      queryParams: textParams(merge(routes.map(({ queryParams }) => queryParams))),
      data: merge(routes.map(({ data }) => data)),
    };
  }
}

const selectRouter = createFeatureSelector<RouterReducerState<SerializedRouterState> | undefined>(
  'router',
);

/**
 * One shared object, so the selectors give the same reference whenever they fall back to it; a new
 * one could look like a change to code that compares by reference.
 */
const NO_PARAMS: RouteParams = {};

export const selectQueryParams = createSelector(
  selectRouter,
  (router) => router?.state?.queryParams ?? NO_PARAMS,
);

export const selectRouteParams = createSelector(
  selectRouter,
  (router) => router?.state?.params ?? NO_PARAMS,
);

/**
 * Follows the primary child, or the first child where none is primary, until a route has no
 * children. The parent comes before its child, which merge relies on.
 */
function activeRoutes(route: ActivatedRouteSnapshot): ActivatedRouteSnapshot[] {
  const next = route.children.find(({ outlet }) => outlet === 'primary') ?? route.firstChild;
  return [route, ...(next ? activeRoutes(next) : [])];
}

/**
 * Later records win, so an id of parent followed by an id of child gives child. The fresh target
 * keeps the snapshot's own records unchanged.
 */
function merge<T extends object>(records: T[]): T {
  return Object.assign({}, ...records) as T;
}
