/*
 * Builds the traits of a screen view event: the event's name, the screen's name as its object, and
 * for some screens a detail from the route or the cart. The details are functions and just the one
 * for the given screen runs, so `cartId` is called for `cart` alone.
 */
import type { ActivatedRouteSnapshot } from '@angular/router';
import type { AnalyticsTraits } from './analytics.records';
import { EVENT_TYPES } from './event-types';

/** Which of its many pages a screen shows. */
export function screenViewTraits(
  screen: string | null,
  { params, queryParams }: ActivatedRouteSnapshot,
  cartId: () => string | undefined,
): AnalyticsTraits {
  const detail: Record<string, () => AnalyticsTraits> = {
    sub_category: () => ({ object_value: queryParams['subCategoryId'] }),
    collection_details: () => ({ object_value: params['collectionId'] }),
    cart: () => ({ object_value: cartId() }),
    login: () => ({ object_value: 'mobile_number' }),
    otp_verify: () => ({ object_value: 'otp' }),
    address_map_view: () => ({ object_value: queryParams['address_flow'] }),
    address_form: () => ({ current_screen: queryParams['address_type_object_name'] }),
  };
  return {
    event_name: EVENT_TYPES.SCREEN_VIEW_EVENT,
    object_name: screen ?? undefined,
    ...detail[screen ?? '']?.(),
  };
}
