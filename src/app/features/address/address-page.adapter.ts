/*
 * Stands between the address pages and the NgRx store, so that pages need neither selectors nor
 * actions. State goes out through the observables, while each method wraps its arguments in one
 * action and dispatches it. Results are not returned by the methods but show up in the observed
 * state. updateAddress alone returns something: a number by which a page can tell its own save
 * from others in saves$.
 */
import { Injectable, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { concat, NEVER, of } from 'rxjs';
import type { ApiRequestOptions } from '../../core/api/api-request';
import { selectQueryParams } from '../../core/navigation/router-state';
import { selectUserHasAddress } from '../user/store/user.selectors';
import type { AddressRequestBody, GeoCodeInput } from './address.records';
import * as actions from './store/address.actions';
import * as selectors from './store/address.selectors';

/**
 * Derived from the request options, so the search arguments follow what the API layer accepts as
 * query parameters.
 */
type Query = NonNullable<ApiRequestOptions['queryParams']>;

/** What the pages of the address flow read of the store and ask of the server. */
@Injectable({ providedIn: 'root' })
export class AddressPageAdapter {
  private readonly store = inject(Store);

  readonly urlParams$ = this.store.select(selectQueryParams);
  readonly address$ = this.store.select(selectors.selectSelectedAddress);
  readonly addressState$ = this.store.select(selectors.selectAddressState);
  readonly saves$ = this.store.select(selectors.selectAddressSaves);
  /**
   * A signal on the same state, so that updateAddress can read it without subscribing. requireSync
   * throws if the source has no value at once; a store selection emits on subscription. Field
   * initialisers run from top to bottom, so this must stay below saves$.
   */
  private readonly saves = toSignal(this.saves$, { requireSync: true });
  readonly reverseGeocodeData$ = this.store.select(selectors.selectReverseGeocodeData);
  readonly errorMsg$ = this.store.select(selectors.selectErrorMsg);
  readonly premise$ = this.store.select(selectors.selectPremise);
  readonly popularPremise$ = this.store.select(selectors.selectPopularPremise);
  readonly premiseAddress$ = this.store.select(selectors.selectPremiseAddress);
  readonly buildings$ = this.store.select(selectors.selectBuildings);
  readonly googlePremise$ = this.store.select(selectors.selectGooglePremise);
  readonly isFetchingPremiseList$ = this.store.select(selectors.selectIsFetchingPremiseList);
  readonly isFetchingGooglePremiseList$ = this.store.select(
    selectors.selectIsFetchingGooglePremiseList,
  );
  /** True or nothing, never false. */
  readonly hasAddress$ = this.store.select(selectUserHasAddress);
  /**
   * Gives each subscriber true at once and then stays open: NEVER keeps the stream from
   * completing.
   */
  readonly appLaunchDone$ = concat(of(true), NEVER);

  fetchAddress(): void {
    this.store.dispatch(actions.fetchAddressRequestAction());
  }

  fetchReverseGeoCode(geoCodeInput: GeoCodeInput): void {
    this.store.dispatch(actions.fetchReverseGeocode({ geoCodeInput }));
  }

  fetchLocationStatus(payload: { latitude: number; longitude: number }): void {
    this.store.dispatch(actions.fetchLocationStatus({ payload }));
  }

  /** Gives the save's number, by which its page knows the answer. */
  updateAddress(data: AddressRequestBody, meta: Query): number {
    // The store freezes what it is given, and the pages go on working on theirs.
    const payload = { data: structuredClone(data), meta };
    this.store.dispatch(actions.createAddressRequestAction({ payload }));
    // Must directly follow the dispatch. NgRx runs the reducers synchronously when no other
    // dispatch is in progress, so the signal already reflects this save. Read later, the number
    // could belong to another save.
    return this.saves().sent;
  }

  /**
   * Photos are passed as strings here, not as the media objects that the form holds.
   */
  updateDeliveryInstructions(data: { doorImage1?: string; doorImage2?: string }): void {
    this.store.dispatch(actions.createDeliveryInstructionRequestAction({ payload: { data } }));
  }

  searchPremise(data: Query): void {
    this.store.dispatch(actions.searchPremiseRequestAction({ payload: { data } }));
  }

  searchPopularPremise(data: Query): void {
    this.store.dispatch(actions.searchPopularPremiseRequestAction({ payload: { data } }));
  }

  searchPremiseAddress(data: number | string): void {
    this.store.dispatch(actions.searchPremiseAddressRequestAction({ payload: { data } }));
  }

  searchGooglePremise(data: Query): void {
    this.store.dispatch(actions.searchGooglePremiseRequestAction({ payload: { data } }));
  }
}
