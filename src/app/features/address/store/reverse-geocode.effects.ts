/*
 * Answers each reverse geocode request with one API call and turns the outcome into a success or
 * failure action. On the way, a good answer is also written to AddressService, unless the location
 * held there has changed in the meantime. The success action goes out either way.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { catchError, map, of, switchMap, tap } from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import type { ReverseGeocodeResponse } from '../address.records';
import { AddressService } from '../address.service';
import {
  getFirstAddressComponentFromGeoCodeRes,
  getFormattedAddressForMapFooter,
} from '../geocode-answers';
import {
  type AddressFailure,
  fetchReverseGeocode,
  fetchReverseGeocodeFailureAction,
  fetchReverseGeocodeSuccessAction,
} from './address.actions';

/** Apart from the other address effects, since the start of the app already needs it. */
@Injectable()
export class ReverseGeocodeEffects {
  private readonly actions$ = inject(Actions);
  private readonly apiService = inject(ApiService);
  private readonly addressService = inject(AddressService);

  /**
   * A newer request drops the answer still awaited for an older one. The error is caught inside
   * the single call, so a failure ends that call and the effect goes on listening.
   */
  readonly fetchReverseGeocode$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchReverseGeocode),
      switchMap(({ geoCodeInput: { latlng, place_id, address } }) =>
        this.apiService
          .get<ReverseGeocodeResponse>({
            path: 'REVERSE_GEOCODE',
            queryParams: { latlng, place_id, address },
          })
          .pipe(
            tap((answer) => {
              if (this.isStillThere(latlng)) this.keep(answer);
            }),
            map((payload) => fetchReverseGeocodeSuccessAction({ payload })),
            catchError((error: AddressFailure) => of(fetchReverseGeocodeFailureAction(error))),
          ),
      ),
    ),
  );

  /** The customer may have moved the pin since. */
  private isStillThere(latlng?: string): boolean {
    // Compared as text: lat 12.5 and lng 77.6 match '12.5,77.6' but not '12.50,77.6'. A request by
    // place or address has no latlng and passes.
    const location = this.addressService.getAddressData('location');
    return !latlng || !location || latlng === `${location.lat},${location.lng}`;
  }

  /**
   * Spreads the old formattedAddress first, so its other fields survive.
   */
  private keep(answer: ReverseGeocodeResponse): void {
    this.addressService.setAddressData(answer.results, 'reverseGeocode');
    this.addressService.setAddressData(
      {
        ...this.addressService.getAddressData('formattedAddress'),
        addressText: getFormattedAddressForMapFooter(answer),
        firstAddressComponent: getFirstAddressComponentFromGeoCodeRes(answer),
      },
      'formattedAddress',
    );
  }
}
