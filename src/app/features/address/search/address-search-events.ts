/*
 * Turns the outcome of a search into an analytics impression. The public methods differ in the
 * attributes they build and in the entry they pick; all of them end in `send`, which packs the
 * attributes into one JSON string. The context is spread first, so a key set here wins over the
 * same key in the context.
 */
import { Injectable, inject } from '@angular/core';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { ADDRESS_ANALYTICS } from '../constants/address-analytics';

const { SEARCH_RESULTS, DEFAULT_SEARCH_RESULTS } = ADDRESS_ANALYTICS.IMPRESSION;

/** Reports what a search found; `context` tells whether a first address is made. */
@Injectable({ providedIn: 'root' })
export class AddressSearchEvents {
  private readonly analyticsService = inject(AnalyticsService);

  /**
   * Passes no third argument to `send`, so the term travels in the attributes but not as the
   * object value.
   */
  sendSocietySearchResultEvent(count: number, term: string, context: object): void {
    this.send(SEARCH_RESULTS, {
      ...context,
      search_result_count: count,
      search_term: term,
      search_result_type: 'apartment',
    });
  }

  sendSocietyDefaultResultsEvent(
    count: number,
    resultType: 'nearby' | 'popular',
    context: object,
  ): void {
    this.send(DEFAULT_SEARCH_RESULTS, {
      ...context,
      search_result_type: resultType,
      search_result_count: count,
      search_term: '',
    });
  }

  sendLandmarkSearchResultEvent(count: number, term: string, context: object, text: string): void {
    const attributes = {
      ...context,
      search_result_count: count,
      search_term: term,
      search_result_type: 'landmark',
      text,
    };
    this.send(SEARCH_RESULTS, attributes, term);
  }

  /**
   * The text follows the count: 0 gives "No results found", 3 gives "Search results".
   */
  sendPlaceSearchResultEvent(count: number, term: string, context: object): void {
    const attributes = {
      ...context,
      search_term: term,
      search_result_count: count,
      search_completed: true,
      text: count ? 'Search results' : 'No results found',
      search_result_type: 'nearby_place',
    };
    this.send(SEARCH_RESULTS, attributes, term);
  }

  private send(
    { OBJECT_NAME, EVENT_NAME }: { OBJECT_NAME: string; EVENT_NAME: string },
    attributes: object,
    value?: string,
  ): void {
    // Spreading `false` adds no key, so `object_value` is absent when no value was passed. The
    // test is against undefined, so an empty term is still sent.
    this.analyticsService.trackImpression({
      object_name: OBJECT_NAME,
      event_name: EVENT_NAME,
      ...(value !== undefined && { object_value: value }),
      attribute1: JSON.stringify(attributes),
    });
  }
}
