/*
 * Turns the lines of an order into conversion events for search analytics, passing over lines
 * without a recorded search.
 */
import {
  SearchEventName,
  SearchEventType,
  type SearchInstrumentationEvent,
} from './search.records';

/**
 * The search details travel in tagInfo. Their values are unknown here, and purchaseEvents reads
 * them as strings without converting them.
 */
export interface BoughtLine {
  sku_id: number;
  tagInfo?: { algoliaEvents?: Record<string, unknown> };
}

/** One for each bought product that a search had led to. */
export const purchaseEvents = (
  lines: readonly BoughtLine[],
  clientTimestamp: number,
): SearchInstrumentationEvent[] =>
  lines.flatMap(({ sku_id, tagInfo }) => {
    const { query_id, query, alternate_query_id } = (tagInfo?.algoliaEvents ?? {}) as Partial<
      Record<string, string>
    >;
    // Both the query and its id are required. An empty list adds nothing to the flatMap result, so
    // three lines of which one has both give one event. The alternate id may be undefined.
    if (!query_id || !query) return [];
    return [
      {
        searchObjectIds: [String(sku_id)],
        queryId: query_id,
        searchEventName: SearchEventName.CONVERSION,
        eventType: SearchEventType.CONVERSION,
        alternateQueryId: alternate_query_id,
        query,
        clientTimestamp,
      },
    ];
  });
