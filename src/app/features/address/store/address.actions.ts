import { createAction, props } from '@ngrx/store';
import type { ApiErrorRecord } from '../../../core/api/api-error';
import type { GeoCodeInput, ReverseGeocodeResponse } from '../address.records';

export const fetchReverseGeocode = createAction(
  '[Address] Fetch reverse geocode',
  props<{ geoCodeInput: GeoCodeInput }>(),
);
export const fetchReverseGeocodeSuccessAction = createAction(
  '[Address] Fetch reverse geocode success',
  props<{ payload: ReverseGeocodeResponse }>(),
);
/** Carries the members of the request's error. */
export const fetchReverseGeocodeFailureAction = createAction(
  '[Address] Fetch reverse geocode failure',
  props<Partial<ApiErrorRecord>>(),
);
