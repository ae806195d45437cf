/*
 * Lays out the routes of the address flow: an empty path leads to the map, and the other pages
 * hang beside it under one parent that provides the store effects. `map` and `page` build the
 * route records, and `opensAfter` wraps those pages that need what an earlier page has left in
 * memory. Opened without that, they redirect to the map or to the form, which carry no such guard
 * themselves, so the redirect can't loop.
 */
import { type Type, inject } from '@angular/core';
import { type Route, Router, type Routes } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { ROUTES } from '../../core/navigation/routes';
import { screenData } from '../../core/navigation/screen-data';
import { SelectLocationPage } from './select-location-page/select-location-page';
import { AddressEffects } from './store/address.effects';
import { SaveAddressEffects } from './store/save-address.effects';

const ADDRESS = ROUTES.ADDRESS.CHILDREN;

/**
 * Tower, flat and floor share this one page. The import sits inside the function, so it runs when
 * one of those routes is opened, not when this module loads.
 */
const pickList = () => import('./pick-list-page/pick-list-page').then((m) => m.PickListPage);

/** What the map leads to, and then the form. */
const mapPages: Routes = [
  page(ADDRESS.ADDRESS_SEARCH, 'Search location', 'ADDRESS_SEARCH', () =>
    import('./place-search-page/place-search-page').then((m) => m.PlaceSearchPage),
  ),
  page(ADDRESS.CHOOSE_ADDRESS_TYPE, 'Address type', 'CHOOSE_ADDRESS_TYPE', () =>
    import('./address-type-page/address-type-page').then((m) => m.AddressTypePage),
  ),
];

/**
 * Pages that work on the form's data. A page added here gets the guard that leads back to the
 * form.
 */
const formPages: Routes = [
  page(ADDRESS.SOCIETY_SEARCH, 'Apartment', 'SOCIETY_SEARCH', () =>
    import('./society-search-page/society-search-page').then((m) => m.SocietySearchPage),
  ),
  page(ADDRESS.TOWER_DETAILS_SEARCH, 'Tower', 'TOWER_DETAILS_SEARCH', pickList),
  page(ADDRESS.FLAT_DETAILS_SEARCH, 'Flat', 'FLAT_DETAILS_SEARCH', pickList),
  page(ADDRESS.FLOOR_DETAILS_SEARCH, 'Floor', 'FLOOR_DETAILS_SEARCH', pickList),
  page(ADDRESS.LANDMARK_SEARCH, 'Landmark', 'LANDMARK_SEARCH', () =>
    import('./landmark-search-page/landmark-search-page').then((m) => m.LandmarkSearchPage),
  ),
  page(ADDRESS.DELIVERY_INSTRUCTIONS, 'Delivery instructions', 'DELIVERY_INSTRUCTIONS', () =>
    import('./delivery-instructions-page/delivery-instructions-page').then(
      (m) => m.DeliveryInstructionsPage,
    ),
  ),
];

/** The flow begins on the map; every later page is loaded when it is opened. */
const pages: Routes = [
  { path: '', pathMatch: 'full', redirectTo: ADDRESS.MAP.PATH },
  map(ADDRESS.MAP, 'ADDRESS_MAP'),
  map(ADDRESS.MAP_COLLECT_LATLNG, 'ADDRESS_MAP_COLLECT_LATLNG'),
  map(ADDRESS.MAP_EDIT, 'ADDRESS_MAP_EDIT'),
  page(ADDRESS.FORM, 'Address', 'ADDRESS_FORM', () =>
    import('./address-details-page/address-details-page').then((m) => m.AddressDetailsPage),
  ),
  ...mapPages.map(opensAfter(ADDRESS.MAP)),
  ...formPages.map(opensAfter(ADDRESS.FORM)),
  page(ADDRESS.DELIVERY_INSTRUCTIONS_V2, 'Delivery instructions', 'DELIVERY_INSTRUCTIONS_V2', () =>
    import('./door-photos-page/door-photos-page').then((m) => m.DoorPhotosPage),
  ),
  page(
    ADDRESS.REASON_TO_COLLECT_LATLONG,
    'Your location',
    'REASON_TO_COLLECT_LATLONG',
    () => import('./location-reason-page/location-reason-page').then((m) => m.LocationReasonPage),
    { isExitPath: true },
  ),
];

/**
 * The parent's empty path adds nothing to the URL. It exists to hold the effects, which start when
 * the flow is first entered and serve all the child pages.
 */
export default [
  { path: '', providers: [provideEffects(AddressEffects, SaveAddressEffects)], children: pages },
] satisfies Routes;

/**
 * Taken from the parameter of `screenData`, so the names accepted here follow that function.
 */
type Screen = Parameters<typeof screenData>[0];

/** One page under three paths, which it tells apart by its URL. */
function map({ PATH }: { PATH: string }, screen: Screen): Route {
  // `component` rather than `loadComponent`: the map page is imported above and arrives together
  // with these routes.
  return {
    path: PATH,
    title: 'Your location',
    data: screenData(screen),
    component: SelectLocationPage,
  };
}

function page(
  { PATH }: { PATH: string },
  title: string,
  screen: Screen,
  loadComponent: () => Promise<Type<unknown>>,
  data = {},
): Route {
  // `data` is spread last, so an extra such as `isExitPath` joins the screen's data and would win
  // over an entry of the same name.
  return { path: PATH, title, data: { ...screenData(screen), ...data }, loadComponent };
}

/** A reload takes away what the page before has left: the customer starts over from that one. */
function opensAfter({ PATH }: { PATH: string }): (route: Route) => Route {
  // Runs as a guard, inside Angular's injection context, which is why `inject` works here.
  const isContinued = () => {
    const router = inject(Router);
    // `navigated` is still false while the first navigation after a load is being checked.
    // Reloading the tower page therefore yields a `UrlTree` to the form, and the router goes there
    // instead; later navigations get `true` and pass.
    return router.navigated || router.createUrlTree(['/', ROUTES.ADDRESS.PATH, PATH]);
  };
  // Returns a copy, and the guard list replaces any `canActivate` the route had.
  return (route) => ({ ...route, canActivate: [isContinued] });
}
