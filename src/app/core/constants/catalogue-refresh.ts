import { ROUTES } from '../navigation/routes';

export const SKU_REFRESH_INTERVAL_MS = 300_000;

/** Pages that say with a short spinner that their prices were refreshed. */
export const SKU_REFRESH_ROUTES: readonly string[] = [
  '',
  ...[
    ROUTES.HOME,
    ROUTES.CATEGORY_LIST,
    ROUTES.CATEGORY_DETAILS,
    ROUTES.COLLECTION,
    ROUTES.SEARCH_RESULTS,
  ].map(({ PATH }) => `/${PATH}`),
];

export const DEFAULT_LOCATION_IDS = { REGION_ID: 3, CITY_ID: 6, HUB_ID: 101 } as const;
