/*
 * Answers the map and location requests from the model of the town: geocoding, place suggestions,
 * landmarks nearby and drawn maps. Coordinates arrive as text and pass through pointIn, except for
 * the two drawing routes, which parse their own input. Suggestions come from search, which matches
 * words, and from the distance to a point. Nothing is stored between requests.
 */
import type { Api, CustomerCall } from './api.ts';
import { Refusal } from './envelope.ts';
import { centre, distanceBetween, type LatLng, toSpot } from './town/plane.ts';
import { areaAt, areaOf, findPlace, type Place, placeOn, places } from './town/places.ts';
import { nearestStreet } from './town/streets.ts';
import { drawMap, drawTile } from './town/tiles.ts';

const MAX_SUGGESTIONS = 10;
const A_DAY = 'public, max-age=86400';

/** What the maps service and the served areas say of the town. */
export function maps(api: Api): void {
  api.on('GET maps/v1/reverse-geocode', ({ query }) => {
    // The first of latlng, place_id and address that is filled in decides. A place_id that is not
    // found is refused even when an address came with it.
    const { latlng, place_id: placeId, address } = query;
    if (latlng) return placeAt(pointIn(latlng));
    if (!placeId && !address) throw new Refusal('Name a latlng, a place_id or an address.');
    const point = placeId ? findPlace(placeId) : search(address ?? '', places)[0]?.location;
    if (!point) throw new Refusal('No such place.');
    return placeAt(point);
  });

  api.on('GET accounts/v1/location-status', ({ query }) => {
    // A missing coordinate turns into the text 'undefined', which pointIn reads as NaN and
    // refuses.
    const point = pointIn(`${query['latitude']},${query['longitude']}`);
    const area = areaOf(point);
    // A place in an area that is not served still gets its city, together with the message.
    // Outside the areas there is no city to tell.
    return {
      city: area && { id: 6, name: 'Bengaluru' },
      unServiceableMessage: area?.isServed
        ? ''
        : `We don’t deliver to ${area?.name ?? 'this place'} yet.`,
    };
  });

  // Makes a handler for a fixed list of places, so that the two autocomplete routes differ just in
  // the list they search.
  const suggest =
    (found: readonly Place[]) =>
    ({ query }: CustomerCall) => {
      const near = query['location'] ? pointIn(query['location']) : centre;
      // The order of the calls matters: places are sorted by distance first, and the stable sort
      // in search then lifts name matches to the top without disturbing the distances within each
      // group.
      return {
        suggestions: search(query['input'] ?? '', nearestFirst(found, near))
          .slice(0, MAX_SUGGESTIONS)
          .map((place) => suggestion(place, near)),
      };
    };
  api.on('GET maps/v1/places-autocomplete', suggest(places));
  api.on(
    'GET maps/v1/filtered-places-autocomplete',
    suggest(places.filter(({ area }) => area.isServed)),
  );
  // Homes and landmarks alike: the landmark search asks here too.
  api.on('GET maps/v1/apartments-autocomplete', ({ query }) => {
    const near = query['location'] ? pointIn(query['location']) : centre;
    // Distance has the last word here, unlike in suggest: this sort comes after search, whose
    // ranking survives just between places equally far away. The cut to MAX_SUGGESTIONS must
    // follow the sort, or near places could be lost.
    const suggestions = search(query['input'] ?? '', places)
      .map((place) => suggestion(place, near))
      .sort((a, b) => a.distance_meters - b.distance_meters);
    return { suggestions: suggestions.slice(0, MAX_SUGGESTIONS) };
  });

  api.on('GET maps/v1/nearby-landmarks', ({ query }) => {
    // Without a location the text is empty, and pointIn refuses it.
    const near = pointIn(query['location'] ?? '');
    // A radius that is not a number becomes NaN, no distance compares as within it, and the result
    // is empty.
    const radius = Number(query['radius'] ?? 200);
    const results = places
      .map((place) => ({
        place_id: place.placeId,
        name: place.name,
        vicinity: `${place.street}, ${place.area.name}`,
        distance_meters: distanceBetween(near, place.location),
        location: place.location,
        user_ratings_total: place.name.length * 7,
      }))
      .filter(({ distance_meters: distance }) => distance <= radius)
      .sort((a, b) => a.distance_meters - b.distance_meters);
    return { results };
  });

  api.on('GET maps/v1/location-validate', ({ query }) => {
    const placeId = query['place_id'] ?? '';
    const placeCoordinates = findPlace(placeId);
    if (!placeCoordinates) throw new Refusal('No such place.');
    // Parsed after the place is looked up, so an unknown place is the refusal given when both are
    // wrong.
    const from = pointIn(`${query['latitude']},${query['longitude']}`);
    return { placeId, deviation: distanceBetween(from, placeCoordinates), placeCoordinates };
  });

  api.server.get<{ Params: { zoom: string; column: string; row: string } }>(
    '/maps/tiles/:zoom(^\\d{1,2})/:column(^\\d{1,7})/:row(^\\d{1,7}).svg',
    ({ params: { zoom, column, row } }, reply) =>
      reply
        .type('image/svg+xml')
        .header('cache-control', A_DAY)
        .send(drawTile(Number(zoom), Number(column), Number(row))),
  );

  api.server.get<{ Querystring: Record<string, string | undefined> }>(
    '/maps/api/staticmap',
    ({ query }, reply) => {
      // The whole text must look like 640x320. Otherwise exec gives null, the empty list stands in
      // and the defaults of 400 and 200 apply.
      const [, width = 400, height = 200] = /^(\d{1,4})x(\d{1,4})$/.exec(query['size'] ?? '') ?? [];
      // Both numbers need a decimal part, so "12,77" is not recognised and the map shows the town
      // centre. The pattern is not anchored, which lets markers carry other text before the
      // coordinates.
      const [, lat, lng] =
        /(-?\d+\.\d+),(-?\d+\.\d+)/.exec(query['center'] ?? query['markers'] ?? '') ?? [];
      const middle = lat && lng ? { lat: Number(lat), lng: Number(lng) } : centre;
      // A zoom that is missing, unreadable or 0 becomes 17. Others are rounded and held between 10
      // and 20: 3 gives 10 and 25 gives 20.
      const zoom = Math.min(20, Math.max(10, Math.round(Number(query['zoom']) || 17)));
      return reply
        .type('image/svg+xml')
        .header('cache-control', A_DAY)
        .send(drawMap(middle, zoom, Number(width), Number(height)));
    },
  );
}

/** What the geocoding service says of a point: it has an answer for every one on earth. */
export function placeAt(point: LatLng) {
  const spot = toSpot(point);
  const { name: street, number } = nearestStreet(spot);
  const place = placeOn(spot);
  // A point outside the areas still needs a name and a pin for its address, hence the fallback.
  const area = areaAt(spot) ?? { name: 'Outer Ring', pin: '562100' };
  const house = place?.name ?? `${number}, ${street}`;
  // A known place reads "name, street", while a bare spot already has its street in house, as in
  // "12, Some Street", and must not get it twice.
  const address = `${place ? `${house}, ${street}` : house}, ${area.name}, Bengaluru, Karnataka ${area.pin}, India`;
  const component = (name: string, ...types: string[]) => ({
    long_name: name,
    short_name: name,
    types,
  });
  const { lat, lng } = point;
  return {
    results: [
      {
        formatted_address: address,
        address_components: [
          component(house, place ? 'premise' : 'route'),
          component(area.name, 'sublocality', 'political'),
          component('Bengaluru', 'locality', 'political'),
          component('Karnataka', 'administrative_area_level_1', 'political'),
          component(area.pin, 'postal_code'),
        ],
        geometry: {
          location: { lat, lng },
          location_type: 'ROOFTOP',
          viewport: {
            northeast: { lat: lat + 0.001, lng: lng + 0.001 },
            southwest: { lat: lat - 0.001, lng: lng - 0.001 },
          },
        },
        place_id: place?.placeId ?? `spot-${lat.toFixed(5)},${lng.toFixed(5)}`,
        types: [place ? 'premise' : 'street_address'],
      },
    ],
    locationDetails: { googleAddress: address },
  };
}

/** Every word must begin one of the place's; those whose name begins with the text come first. */
export function search<Found extends Place>(text: string, found: readonly Found[]): Found[] {
  const wanted = wordsOf(text);
  // Without this, every() on an empty list would hold for each place, and an empty text would find
  // the whole town.
  if (!wanted.length) return [];
  const matches = found.filter(({ name, street, area }) => {
    const words = wordsOf(`${name} ${street} ${area.name}`);
    // The order of the words is free: "par gre" finds a place called "Green Park".
    return wanted.every((start) => words.some((word) => word.startsWith(start)));
  });
  // 0 for a name that begins with the text and 1 for the others, so the former sort first.
  // Comparing joined words makes case and punctuation irrelevant.
  const rank = ({ name }: Found) => Number(!wordsOf(name).join(' ').startsWith(wanted.join(' ')));
  // Sorting in place is fine because filter made a new list, so the caller's stays in its order.
  return matches.sort((a, b) => rank(a) - rank(b));
}

export function pointIn(text: string): LatLng {
  // Number('') is 0, so an empty part is turned into NaN explicitly. Otherwise ",77" would pass as
  // a point on the equator. Parts after the second are ignored.
  const [lat = NaN, lng = NaN] = text.split(',').map((part) => (part ? Number(part) : NaN));
  // The condition is negated as a whole because comparisons with NaN are false: this way NaN is
  // refused along with values out of range.
  if (!(Math.abs(lat) <= 85 && Math.abs(lng) <= 180)) throw new Refusal('Invalid coordinates.');
  return { lat, lng };
}

export function nearestFirst<Found extends Place>(found: readonly Found[], near: LatLng): Found[] {
  // Each distance is worked out once up front instead of at every comparison of the sort.
  const away = new Map(found.map((place) => [place, distanceBetween(near, place.location)]));
  return found.toSorted((a, b) => (away.get(a) ?? 0) - (away.get(b) ?? 0));
}

function suggestion({ placeId, name, street, area, kind, location }: Place, near: LatLng) {
  const secondary = `${street}, ${area.name}, Bengaluru`;
  return {
    description: `${name}, ${secondary}`,
    place_id: placeId,
    structured_formatting: {
      main_text: name,
      secondary_text: secondary,
      main_text_matched_substrings: [{ offset: 0, length: 0 }],
    },
    distance_meters: distanceBetween(near, location),
    types: kind === 'society' ? ['premise', 'establishment'] : ['point_of_interest'],
  };
}

/**
 * Splits at whatever is not a plain letter or digit: "St. Mark's 2" gives st, mark, s, 2. Empty
 * strings from punctuation at the ends are dropped, since every word starts with an empty string
 * and they would match anything.
 */
function wordsOf(text: string): string[] {
  return text
    .toLowerCase()
    .split(/[^a-z0-9]+/)
    .filter(Boolean);
}
