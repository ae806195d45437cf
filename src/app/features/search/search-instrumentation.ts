import type {
  SearchEventName,
  SearchEventType,
  SearchInstrumentationEvent,
} from './search.records';

/** `objectIds` stand in for a missing SKU: a list that still grows is sent as it then is. */
export function getSearchInstrumentationData(
  skuId: number | null | undefined,
  queryId: string | undefined,
  query: string | undefined,
  eventType: SearchEventType,
  searchEventName?: SearchEventName,
  position?: number | null,
  objectIds?: string[],
): SearchInstrumentationEvent {
  return {
    queryId,
    eventType,
    query,
    searchEventName,
    clientTimestamp: Date.now(),
    searchPositions: position ? [position] : [],
    searchObjectIds: skuId ? [String(skuId)] : objectIds,
  };
}
