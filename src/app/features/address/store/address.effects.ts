/*
 * Turns request actions of the address flow into API calls and their answers into success or
 * failure actions. The requests share one helper, which maps the answer and turns an error into
 * the failure action, so the effect goes on listening. switchMap lets a newer request drop the
 * older one of its kind. Some answers are also written into AddressService, and this happens
 * before the success action goes out.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import type { Action } from '@ngrx/store';
import { type Observable, catchError, map, of, switchMap, takeUntil, tap } from 'rxjs';
import { ApiStatusError, type GetOptions } from '../../../core/api/api-request';
import { ApiService } from '../../../core/api/api.service';
import { pathSegment } from '../../../core/api/path-segment';
import { isRecord } from '../../../core/text/records';
import type {
  Address,
  ApartmentSuggestion,
  LocationStatusResponse,
  PremiseDetails,
  PremiseSearchResult,
} from '../address.records';
import { AddressService } from '../address.service';
import { getCityInfoFromLocationStatusRes, getStateInformationFromCity } from '../geocode-answers';
import * as actions from './address.actions';

/**
 * Matches the failure action creators, so one can be handed to get as it is.
 */
type Fail = (error: actions.AddressFailure) => Action;

/** What the address flow reads of the server. */
@Injectable()
export class AddressEffects {
  private readonly actions$ = inject(Actions);
  private readonly apiService = inject(ApiService);
  private readonly addressService = inject(AddressService);

  /**
   * Writes the address into the service before the success action, so whoever reacts to that
   * action finds the form data in place.
   */
  readonly fetchAddress$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.fetchAddressRequestAction),
      switchMap(() =>
        this.get<Address>(
          { path: 'ADDRESS' },
          actions.fetchAddressRequestFailureAction,
          (address) => {
            // A filled answer that is not a record, such as a text, counts as a failure: the throw
            // is caught in get. An empty answer passes this check.
            if (address && !isRecord(address)) throw new ApiStatusError();
            // An empty answer is a customer without an address, who must not be asked for again.
            const payload = address ?? {};
            this.addressService.setInitialAddressData(payload);
            this.addressService.setInitialFormData(payload);
            return actions.fetchAddressRequestSuccessAction({ payload });
          },
        ),
      ),
    ),
  );

  /**
   * An answer without premises gives an empty list. An answer of null throws on destructuring and
   * becomes the failure action.
   */
  readonly searchPremise$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.searchPremiseRequestAction),
      switchMap(({ payload }) =>
        this.get<{ premises: PremiseSearchResult[] }>(
          { path: 'PREMISE_SEARCH', queryParams: payload.data },
          actions.searchPremiseRequestFailureAction,
          ({ premises }) =>
            actions.searchPremiseRequestSuccessAction({ payload: listOf(premises) }),
        ),
      ),
    ),
  );

  /**
   * Separate from searchPremise$, so a search for societies does not cancel this one, and the
   * other way round.
   */
  readonly searchPopularPremise$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.searchPopularPremiseRequestAction),
      switchMap(({ payload }) =>
        this.get<{ premises: PremiseSearchResult[] }>(
          { path: 'PREMISE_POPULAR_SEARCH', queryParams: payload.data },
          actions.searchPopularPremiseRequestFailureAction,
          ({ premises }) =>
            actions.searchPopularPremiseRequestSuccessAction({ payload: listOf(premises) }),
        ),
      ),
    ),
  );

  /**
   * The id goes into the path, encoded by pathSegment, and not into the query.
   */
  readonly searchPremiseAddress$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.searchPremiseAddressRequestAction),
      switchMap(({ payload }) =>
        this.get<{ premise: PremiseDetails }>(
          { path: 'PREMISE_ADDRESS', urlParams: pathSegment(payload.data) },
          actions.searchPremiseAddressRequestFailureAction,
          ({ premise }) => {
            // Comes before the success action, so the service has dealt with the type by the time
            // the details reach the store.
            this.addressService.setUnknownSocietyTypeOnEmptyBuildingPremiseData(premise);
            return actions.searchPremiseAddressRequestSuccessAction({ payload: premise });
          },
        ),
      ),
    ),
  );

  /**
   * A request for places ends silently when a new society search starts: neither success nor
   * failure is dispatched. No wait is left hanging, as that same action has already moved the
   * state to SEARCHING_SOCIETIES.
   */
  readonly searchGooglePremise$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.searchGooglePremiseRequestAction),
      switchMap(({ payload }) =>
        this.get<{ suggestions: ApartmentSuggestion[] }>(
          { path: 'APARTMENTS_AUTOCOMPLETE', queryParams: payload.data },
          actions.searchGooglePremiseRequestFailureAction,
          ({ suggestions }) =>
            actions.searchGooglePremiseRequestSuccessAction({ payload: listOf(suggestions) }),
        ).pipe(
          // They add to what was found for the same term.
          takeUntil(this.actions$.pipe(ofType(actions.searchPremiseRequestAction))),
        ),
      ),
    ),
  );

  /**
   * Fetches the status only; what it means for the address is written by the next effect, which
   * listens to the success action.
   */
  readonly fetchLocationStatus$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.fetchLocationStatus),
      switchMap(({ payload }) =>
        this.get<LocationStatusResponse>(
          { path: 'LOCATION_STATUS', queryParams: payload },
          actions.fetchLocationStatusFailureAction,
          (status) => actions.fetchLocationStatusSuccessAction({ payload: status }),
        ),
      ),
    ),
  );

  /**
   * Must not dispatch: the stream carries the success action itself, and sending it out again
   * would start this effect anew without end.
   */
  readonly fetchLocationStatusSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(actions.fetchLocationStatusSuccessAction),
        tap(({ payload }) => {
          const city = getCityInfoFromLocationStatusRes(payload);
          // Spreads the stored address first, so its other fields survive and city and state are
          // replaced. The state is derived from the new city, which keeps the two in step.
          this.addressService.setAddressData(
            {
              ...this.addressService.getAddressData('formattedAddress'),
              city,
              state: getStateInformationFromCity(city),
            },
            'formattedAddress',
          );
        }),
      ),
    { dispatch: false },
  );

  /**
   * Runs one request and always answers with an action: succeed makes it from the answer, fail
   * from the error.
   */
  private get<T>(
    request: GetOptions,
    fail: Fail,
    succeed: (answer: T) => Action,
  ): Observable<Action> {
    // The catch stands after the map, so it covers errors thrown in succeed as well as those of
    // the request. It also sits inside the switchMap; further out, the first error would end the
    // effect for good.
    return this.apiService.get<T>(request).pipe(
      map(succeed),
      catchError((error: actions.AddressFailure) => of(fail(error))),
    );
  }
}

/** What nothing was found for may be left out. */
function listOf<T>(list?: T[] | null): T[] {
  // Anything but an array becomes a new empty list, so undefined, null and an object all give [].
  return Array.isArray(list) ? list : [];
}
