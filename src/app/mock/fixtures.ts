/*
 * Gathers the samples of the sibling modules into one read-only map from endpoint key to answer,
 * exported as the default. The map is partial, so a lookup for an endpoint without a sample gives
 * undefined. Values are typed unknown, so the compiler does not compare a sample's shape with what
 * callers expect.
 */
import type { ApiPathKey } from '../core/api/api-paths';
import { CART } from './cart-sample';
import {
  CATEGORY_LIST,
  CATEGORY_PAGE,
  COLLECTION_PAGE,
  PRODUCT_DETAILS,
  SEARCH_AUTO_SUGGESTIONS,
  SEARCH_FEEDBACK,
  SEARCH_HOME,
  SEARCH_RESULTS,
  SKU,
} from './catalogue-samples';
import { COMPLAINT_LIST_V2, SELF_SERVE_COMPLAINT_REFUND_DETAILS } from './complaint-samples';
import { HOME } from './home-sample';
import {
  APARTMENTS_AUTOCOMPLETE,
  FILTERED_PLACES_AUTOCOMPLETE,
  LOCATION_VALIDATE,
  NEARBY_LANDMARK,
  REVERSE_GEOCODE,
} from './location-samples';
import { MINI_CART, OFFER_DETAILS, OFFER_DISCOVERY } from './offers-samples';
import { ORDER_HISTORY } from './order-history-sample';
import { ACCOUNT, ORDERS } from './orders-samples';

/** Sample answers by endpoint, as the API client would hand them to its caller. */
export type MockApiFixtures = Readonly<Partial<Record<ApiPathKey | 'OFFER_DISCOVERY', unknown>>>;

/**
 * Shorthand properties make each constant's name its endpoint key, so renaming a sample means
 * writing its key out here.
 */
const fixtures: MockApiFixtures = {
  HOME,
  SKU,
  PRODUCT_DETAILS,
  COLLECTION_PAGE,
  SEARCH_HOME,
  SEARCH_RESULTS,
  SEARCH_AUTO_SUGGESTIONS,
  SEARCH_FEEDBACK,
  CATEGORY_PAGE,
  CATEGORY_LIST,
  REVERSE_GEOCODE,
  FILTERED_PLACES_AUTOCOMPLETE,
  APARTMENTS_AUTOCOMPLETE,
  NEARBY_LANDMARK,
  LOCATION_VALIDATE,
  ACCOUNT,
  ORDERS,
  CART,
  MINI_CART,
  OFFER_DETAILS,
  OFFER_DISCOVERY,
  SELF_SERVE_COMPLAINT_REFUND_DETAILS,
  COMPLAINT_LIST_V2,
  ORDER_HISTORY,
};

export default fixtures;
