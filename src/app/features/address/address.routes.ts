import type { Route, Routes } from '@angular/router';
import { ROUTES } from '../../core/navigation/routes';
import { screenData } from '../../core/navigation/screen-data';
import { PendingPage } from '../pending/pending-page';

const ADDRESS = ROUTES.ADDRESS.CHILDREN;

export default [
  { path: '', pathMatch: 'full', redirectTo: ADDRESS.MAP.PATH },
  page(ADDRESS.MAP, 'Your location', 'ADDRESS_MAP'),
  page(ADDRESS.MAP_COLLECT_LATLNG, 'Your location', 'ADDRESS_MAP_COLLECT_LATLNG'),
  page(ADDRESS.MAP_EDIT, 'Your location', 'ADDRESS_MAP_EDIT'),
  page(ADDRESS.FORM, 'Address', 'ADDRESS_FORM'),
  page(ADDRESS.ADDRESS_SEARCH, 'Search location', 'ADDRESS_SEARCH'),
  page(ADDRESS.SOCIETY_SEARCH, 'Apartment', 'SOCIETY_SEARCH'),
  page(ADDRESS.TOWER_DETAILS_SEARCH, 'Tower', 'TOWER_DETAILS_SEARCH'),
  page(ADDRESS.FLAT_DETAILS_SEARCH, 'Flat', 'FLAT_DETAILS_SEARCH'),
  page(ADDRESS.FLOOR_DETAILS_SEARCH, 'Floor', 'FLOOR_DETAILS_SEARCH'),
  page(ADDRESS.LANDMARK_SEARCH, 'Landmark', 'LANDMARK_SEARCH'),
  page(ADDRESS.DELIVERY_INSTRUCTIONS, 'Delivery instructions', 'DELIVERY_INSTRUCTIONS'),
  page(ADDRESS.DELIVERY_INSTRUCTIONS_V2, 'Delivery instructions', 'DELIVERY_INSTRUCTIONS_V2'),
  page(ADDRESS.CHOOSE_ADDRESS_TYPE, 'Address type', 'CHOOSE_ADDRESS_TYPE'),
  page(ADDRESS.REASON_TO_COLLECT_LATLONG, 'Your location', 'REASON_TO_COLLECT_LATLONG', {
    isExitPath: true,
  }),
] satisfies Routes;

function page(
  { PATH }: { PATH: string },
  title: string,
  screen: Parameters<typeof screenData>[0],
  data = {},
): Route {
  return { path: PATH, title, data: { ...screenData(screen), ...data }, component: PendingPage };
}
