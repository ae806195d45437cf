/**
 * Makes location answers around one fixed point: reverse geocoding, place suggestions, nearby
 * landmarks and a validated place. Address parts are defined once and combined into ever longer
 * lists, which result turns into geocoding entries. Coordinates come from north and ids from
 * placeId, both of which give the same output for the same input, so a place named alike in two
 * answers gets the same id as long as the id length is the same.
 */
const FIX = { lat: 12.971598, lng: 77.594562 };
const METRES_PER_DEGREE = 111_195;

/**
 * Moves the fix along its meridian, so the distance back to it is the number of metres passed in;
 * a negative number goes south. For 421 metres the latitude grows by 421 / 111195, about 0.003786,
 * to about 12.975384. Rounding to 15 significant digits trims floating-point noise.
 */
const north = (metres: number) => ({
  lat: Number((FIX.lat + metres / METRES_PER_DEGREE).toPrecision(15)),
  lng: FIX.lng,
});

const ROUTE_ID_LENGTH = 179;
/**
 * Strips everything but word characters, then pads or cuts to the exact length. 'Heron Library'
 * becomes 16 characters with the prefix and gets 11 of padding to reach 27. Names that agree in
 * their first 23 kept characters would share an id at that length.
 */
const placeId = (name: string, length = 27) =>
  `ChIJ${name.replaceAll(/\W/g, '')}`.padEnd(length, 'Qx7').slice(0, length);

interface Part {
  long_name: string;
  short_name: string;
  types: string[];
}

/**
 * The short name falls back to the long one, also when area passes undefined on, as it does for
 * the district.
 */
const part = (name: string, types: string[], short = name): Part => ({
  long_name: name,
  short_name: short,
  types,
});
const level = (kind: string, step: number) => `${kind}_level_${step}`;
const sublocality = (name: string, step: number) =>
  part(name, ['political', 'sublocality', level('sublocality', step)]);
const area = (name: string, step: number, short?: string) =>
  part(name, [level('administrative_area', step), 'political'], short);

const COUNTRY = part('India', ['country', 'political'], 'IN');
const STATE = area('Karnataka', 1, 'KA');
const DISTRICT = area('Heron District', 3);
const CITY = part('Heronpur', ['locality', 'political']);
const POST = part('560901', ['postal_code']);
const WARD = sublocality('Lake Ward', 1);
const QUARTER = sublocality('Orchard Quarter', 2);
const BLOCK = sublocality('Third Block', 3);

/**
 * Each list runs from the smallest part to the largest and is built into the next one. In STREET
 * the postal code comes after the country.
 */
const REGION = [DISTRICT, STATE, COUNTRY];
const TOWN = [CITY, ...REGION];
const STREET = [BLOCK, QUARTER, WARD, ...TOWN, POST];
const PLUS = 'XHCV+JR';

/**
 * Builds one geocoding entry whose address text is the long names of its parts in order. reach is
 * in metres: with 100, the box runs from 100 south to 100 north of the fix and the location lies
 * 10 north of it. Bounds and plus code are left out as whole keys, not set to null.
 */
function result(
  name: string,
  parts: Part[],
  types: string[],
  reach: number,
  { type = 'APPROXIMATE', hasBounds = true, hasPlusCode = false, idLength = 27 } = {},
) {
  const box = { northeast: north(reach), southwest: north(-reach) };
  return {
    address_components: parts,
    formatted_address: parts.map(({ long_name }) => long_name).join(', '),
    geometry: {
      location: north(reach / 10),
      location_type: type,
      viewport: box,
      ...(hasBounds && { bounds: box }),
    },
    place_id: placeId(name, idLength),
    ...(hasPlusCode && {
      plus_code: {
        compound_code: `${PLUS} ${CITY.long_name}, ${STATE.long_name}, ${COUNTRY.long_name}`,
        global_code: `7J4V${PLUS}`,
      },
    }),
    types,
  };
}

const plusCode = part(PLUS, ['plus_code']);
const centre = { type: 'GEOMETRIC_CENTER' };
const establishment = ['establishment', 'point_of_interest'];

/**
 * Starts with single places and, from the postal code on, widens to the country, with the list of
 * address parts getting shorter.
 */
export const REVERSE_GEOCODE = {
  results: [
    result('Heron Library', [plusCode, ...STREET], establishment, 100, {
      ...centre,
      hasBounds: false,
    }),
    result(
      'Lake Stop',
      [part('Lake Stop', establishment), ...STREET],
      [...establishment, 'transit_station'],
      100,
      { ...centre, hasBounds: false, hasPlusCode: true },
    ),
    result('Neem House', [part('Neem House', ['premise']), ...STREET], ['premise'], 60, {
      type: 'ROOFTOP',
    }),
    result('Plus', [plusCode, ...TOWN], ['plus_code'], 20, { ...centre, hasPlusCode: true }),
    result(
      'Lake View Road',
      [part('Lake View Road', ['route'], 'Lake View Rd'), ...STREET],
      ['route'],
      300,
      { ...centre, idLength: ROUTE_ID_LENGTH },
    ),
    result('Quarter', [QUARTER, WARD, ...TOWN, POST], QUARTER.types, 900),
    result('Ward', [WARD, ...TOWN, POST], WARD.types, 2000),
    result('Block', STREET, BLOCK.types, 500),
    result('Post', [POST, ...TOWN], POST.types, 2500),
    result('Taluk', [area('Heron Taluk', 4), ...REGION], area('', 4).types, 9000),
    result('City', TOWN, CITY.types, 12_000),
    result('District', REGION, DISTRICT.types, 40_000),
    result('State', [STATE, COUNTRY], STATE.types, 300_000),
    result('Country', [COUNTRY], COUNTRY.types, 1_500_000),
  ],
  streetAddress: 'Third Block, Orchard Quarter, Lake Ward, Heronpur, Heron District',
};

/**
 * typed is the number of leading characters of main that count as matched, so main has to start
 * with the typed text: 7 covers 'Orchard'.
 */
function prediction(
  main: string,
  secondary: string,
  typed: number,
  types: string[],
  idLength = 27,
) {
  return {
    description: `${main}, ${secondary}`,
    place_id: placeId(main, idLength),
    structured_formatting: {
      main_text: main,
      main_text_matched_substrings: [{ length: typed, offset: 0 }],
      secondary_text: secondary,
    },
    types,
  };
}

const HERE = 'Heronpur, Karnataka, India';
const ELSEWHERE = 'Egretabad, Telangana, India';

export const FILTERED_PLACES_AUTOCOMPLETE = {
  suggestions: [
    prediction('Orchard Quarter', HERE, 7, [...QUARTER.types, 'geocode']),
    prediction('Orchard House', `Lake View Road, ${HERE}`, 7, ['premise', 'geocode']),
    prediction('Orchard Hospital', `Lake Ward, ${HERE}`, 7, establishment),
    prediction('Orchard Road', ELSEWHERE, 7, ['route', 'geocode'], ROUTE_ID_LENGTH),
    prediction('Orchard Museum', ELSEWHERE, 7, establishment),
  ],
};

export const APARTMENTS_AUTOCOMPLETE = {
  suggestions: [
    {
      ...prediction('Willow Court', `Lake Ward, ${HERE}`, 6, ['premise', 'geocode']),
      distance_meters: 418,
    },
    {
      ...prediction('Willow Towers', `Hill Ward, ${HERE}`, 6, establishment),
      distance_meters: 3160,
    },
  ],
};

/**
 * Sorted by number of ratings, not by distance. Only the last row gives a vicinity.
 */
const NEARBY: [name: string, metres: number, ratings: number, vicinity?: string][] = [
  ['Heron Library', 88, 812],
  ['Lake Stop', 121, 340],
  ['Banyan Park', 199, 121],
  ['Corner Bakery', 64, 58],
  ['Lake Pharmacy', 143, 58],
  ['Little Steps School', 176, 17],
  ['Quiet Yoga Hall', 97, 4],
  ['Tailor at the Lake', 132, 1],
  ['Water Tank', 46, 0],
  ['Third Block Gate', 71, 0],
  ['Post Box', 105, 0],
  ['Old Well', 118, 0],
  ['Milk Booth', 154, 0],
  ['Bus Shelter', 187, 0],
  ['City', 6420, 0, CITY.long_name],
];

/**
 * A given vicinity replaces the name as well, so the last row is shown as Heronpur while its id
 * still comes from 'City', matching the city entry in REVERSE_GEOCODE.
 */
export const NEARBY_LANDMARK = {
  results: NEARBY.map(([name, metres, ratings, city]) => ({
    place_id: placeId(name),
    name: city ?? name,
    vicinity: city ?? 'Lake View Road, Third Block',
    distance_meters: metres,
    location: north(metres),
    user_ratings_total: ratings,
  })),
};

/**
 * The deviation and the coordinates both use 421 and have to change together. The id equals that
 * of the first apartment suggestion.
 */
export const LOCATION_VALIDATE = {
  placeId: placeId('Willow Court'),
  deviation: 421,
  placeCoordinates: north(421),
};
