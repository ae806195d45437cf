export interface BoughtLine {
  sku_id: number;
  tagInfo?: { algoliaEvents?: Record<string, unknown> };
}

/** One for each bought product that a search had led to. */
export const purchaseEvents = (lines: readonly BoughtLine[], clientTimestamp: number) =>
  lines.flatMap(({ sku_id, tagInfo }) => {
    const { query_id, query, alternate_query_id } = tagInfo?.algoliaEvents ?? {};
    if (!query_id || !query) return [];
    return [
      {
        searchObjectIds: [String(sku_id)],
        queryId: query_id,
        searchEventName: 'Product Purchased',
        eventType: 'CONVERSION',
        alternateQueryId: alternate_query_id,
        query,
        clientTimestamp,
      },
    ];
  });
