/*
 * Declares the store's actions for fetching and clearing the config. Each of the two fetches has
 * its own request and success, and they share one error action. The store tells actions apart by
 * their type text, so each text has to stay unique.
 */
import { createAction, props } from '@ngrx/store';
import type { LoginResponse } from '../../session/login.records';
import type { MandatoryConfig, NonMandatoryConfig } from '../config.records';

/**
 * `Record<string, never>` admits only an empty record, so a request can't carry parameters.
 */
export const fetchNonMandatoryConfigRequest = createAction(
  '[MISCELLANEOUS] Fetch non mandatory config request',
  props<{ data: Record<string, never> }>(),
);
export const fetchNonMandatoryConfigSuccess = createAction(
  '[MISCELLANEOUS] Fetch non mandatory config success',
  props<{ data: NonMandatoryConfig }>(),
);
export const fetchMandatoryConfigRequest = createAction(
  '[MISCELLANEOUS] Fetch mandatory config request',
  props<{ data: Record<string, never> }>(),
);
/**
 * The optional members let a login by code hand over its response together with the config.
 */
export const fetchMandatoryConfigSuccess = createAction(
  '[MISCELLANEOUS] Fetch mandatory config success',
  props<{ data: MandatoryConfig; fromVerifyOtp?: boolean; verifyOtpResponse?: LoginResponse }>(),
);
/**
 * Doesn't say which of the fetches failed; `blockAppGlobally` may be left out, so a reader has to
 * allow for undefined.
 */
export const fetchConfigError = createAction(
  '[MISCELLANEOUS] Fetch config error',
  props<{ data: unknown; blockAppGlobally?: boolean }>(),
);
export const clearConfig = createAction('[MISCELLANEOUS] Clear config');
export const updateIsUserNSA = createAction(
  '[MISCELLANEOUS] Update is user NSA',
  props<{ isNsaCustomer: boolean }>(),
);
