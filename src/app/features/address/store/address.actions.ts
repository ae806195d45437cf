/*
 * Defines the messages between the address pages, the effects and the reducer. Most come in
 * threes: a request starts the wait, and a success with its payload or a failure with the error's
 * members ends it. Each type string has to be unique, since NgRx matches actions by it. The groups
 * cover the saved address, the society searches, places on the map and a modal that is shown or
 * hidden.
 */
import { createAction, props } from '@ngrx/store';
import type { ApiErrorRecord } from '../../../core/api/api-error';
import type { ApiRequestOptions } from '../../../core/api/api-request';
import type {
  Address,
  AddressCurrentState,
  AddressRequestBody,
  ApartmentSuggestion,
  GeoCodeInput,
  LocationStatusResponse,
  PremiseDetails,
  PremiseSearchResult,
  ReverseGeocodeResponse,
} from '../address.records';

/**
 * The query parameters a request accepts, without undefined, so a search always carries an object.
 */
type Query = NonNullable<ApiRequestOptions['queryParams']>;
/** The members of the request's error. */
export type AddressFailure = Partial<ApiErrorRecord> & { message?: string };

// The saved address

export const fetchAddressRequestAction = createAction('[Address] Fetch address request');
/**
 * The payload may be an empty object, which stands for a customer without an address. The reducer
 * merges it into the address it holds.
 */
export const fetchAddressRequestSuccessAction = createAction(
  '[Address] Fetch address request success',
  props<{ payload: Address }>(),
);
/**
 * Ends the wait, but the reducer does not keep this error, unlike that of a failed save.
 */
export const fetchAddressRequestFailureAction = createAction(
  '[Address] Fetch address request failure',
  props<AddressFailure>(),
);

/**
 * Counted by the reducer as a sent save; the success or the failure below counts it as answered.
 */
export const createAddressRequestAction = createAction(
  '[Address] Create address request',
  props<{ payload: { data: AddressRequestBody; meta?: Query } }>(),
);
/**
 * The sender chooses the state that follows: payload.state becomes the current state in place of
 * NO_ACTION. The address replaces the selected one as a whole.
 */
export const createAddressRequestSuccessAction = createAction(
  '[Address] Create address request success',
  props<{ payload: { address: Address; state: AddressCurrentState } }>(),
);
/**
 * The error is kept in the state until a later request or a finished save clears it.
 */
export const createAddressRequestFailureAction = createAction(
  '[Address] Create address request failure',
  props<AddressFailure>(),
);
/**
 * Puts the state into REFRESHING_ON_HUB_CHANGE, which lasts until another action changes it;
 * refreshDataAfterCreateAddressDone is the one meant to end it.
 */
export const refreshSkuAfterCreateAddress = createAction('[Address] Refreshing the sku data');
export const refreshDataAfterCreateAddressDone = createAction(
  '[Address] Refreshing the data success',
);

/**
 * Both images are optional, so one door picture or none also fits the type.
 */
export const createDeliveryInstructionRequestAction = createAction(
  '[Address] Create delivery instructions request',
  props<{ payload: { data: { doorImage1?: string; doorImage2?: string } } }>(),
);
/**
 * As with a created address, the state to go on with comes in the payload.
 */
export const createDeliveryInstructionRequestSuccessAction = createAction(
  '[Address] Create delivery instructions request success',
  props<{ payload: { state: AddressCurrentState } }>(),
);
export const createDeliveryInstructionRequestFailureAction = createAction(
  '[Address] Create delivery instructions request failure',
  props<AddressFailure>(),
);

// Apartment societies

export const searchPremiseRequestAction = createAction(
  '[Search Premise] Search Premise request',
  props<{ payload: { data: Query } }>(),
);
/**
 * Replaces the list of societies, also with an empty one. The page takes a new array as the sign
 * of an answer, so each answer should bring its own.
 */
export const searchPremiseRequestSuccessAction = createAction(
  '[Search Premise] Search Premise request success',
  props<{ payload: PremiseSearchResult[] }>(),
);
/**
 * Ends the wait and leaves the list found before as it was; the error is not stored.
 */
export const searchPremiseRequestFailureAction = createAction(
  '[Search Premise] Search Premise request failure',
  props<AddressFailure>(),
);

/**
 * Popular societies have their own list and their own waiting state, so this search can run beside
 * the one for a term.
 */
export const searchPopularPremiseRequestAction = createAction(
  '[Search Popular Premise] Search Popular Premise request',
  props<{ payload: { data: Query } }>(),
);
export const searchPopularPremiseRequestSuccessAction = createAction(
  '[Search Popular Premise] Search Popular Premise request success',
  props<{ payload: PremiseSearchResult[] }>(),
);
export const searchPopularPremiseRequestFailureAction = createAction(
  '[Search Popular Premise] Search Popular Premise request failure',
  props<AddressFailure>(),
);

/**
 * The data is the id of the society and not a query: it goes into the path of the request. The
 * reducer drops the details of the previous society at once.
 */
export const searchPremiseAddressRequestAction = createAction(
  '[Search Premise Address] Search Premise Address request',
  props<{ payload: { data: number | string } }>(),
);
export const searchPremiseAddressRequestSuccessAction = createAction(
  '[Search Premise Address] Search Premise Address request success',
  props<{ payload: PremiseDetails }>(),
);
export const searchPremiseAddressRequestFailureAction = createAction(
  '[Search Premise Address] Search Premise Address request failure',
  props<AddressFailure>(),
);

/**
 * The words after the bracket are the same as for the society search; only the tag [Search Google
 * Premise] keeps the two types apart.
 */
export const searchGooglePremiseRequestAction = createAction(
  '[Search Google Premise] Search Premise request',
  props<{ payload: { data: Query } }>(),
);
/**
 * Not dispatched for a request that a newer society search has cut off.
 */
export const searchGooglePremiseRequestSuccessAction = createAction(
  '[Search Google Premise] Search Premise request success',
  props<{ payload: ApartmentSuggestion[] }>(),
);
export const searchGooglePremiseRequestFailureAction = createAction(
  '[Search Google Premise] Search Premise request failure',
  props<AddressFailure>(),
);

// Places on the map

export const fetchReverseGeocode = createAction(
  '[Address] Fetch reverse geocode',
  props<{ geoCodeInput: GeoCodeInput }>(),
);
/**
 * The answer goes into reverseGeocodeData. Its wait is tracked apart from the address searches, so
 * neither ends the other.
 */
export const fetchReverseGeocodeSuccessAction = createAction(
  '[Address] Fetch reverse geocode success',
  props<{ payload: ReverseGeocodeResponse }>(),
);
export const fetchReverseGeocodeFailureAction = createAction(
  '[Address] Fetch reverse geocode failure',
  props<AddressFailure>(),
);

/**
 * The payload is sent as the query parameters as it stands, so renaming latitude or longitude here
 * changes the request.
 */
export const fetchLocationStatus = createAction(
  '[Address] Fetch location status',
  props<{ payload: { latitude: number; longitude: number } }>(),
);
/**
 * Handled twice: the reducer ends the wait, and an effect writes the city and state into the
 * formatted address.
 */
export const fetchLocationStatusSuccessAction = createAction(
  '[Address] Fetch location status success',
  props<{ payload: LocationStatusResponse }>(),
);
export const fetchLocationStatusFailureAction = createAction(
  '[Address] Fetch location status failure',
  props<AddressFailure>(),
);

export const showAddressRetroModal = createAction('[Address] Show Retro Modal');
export const hideAddressRetroModal = createAction('[Address] Hide Retro Modal');
