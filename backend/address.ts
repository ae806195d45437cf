/*
 * Keeps one address per customer and answers searches among the listed societies. A save settles
 * the point first, from the society or from the pin, then checks that the area is served, and only
 * then replaces the old address. Photos are stored as paths and become links when an address is
 * read. Other modules use `shown` for that and `isOutsideServedArea` to tell who is out of reach.
 */
import type { Api } from './api.ts';
import { Refusal } from './envelope.ts';
import { nearestFirst, placeAt, pointIn, search } from './maps.ts';
import { distanceBetween, type LatLng } from './town/plane.ts';
import { areaOf, societies, type Society } from './town/places.ts';
import type { Account, Customer } from './world.ts';

const MAX_PREMISES = 15;
/**
 * Members whose value is the path of an uploaded file. `photographed` checks them on the way in
 * and `shown` turns them into links on the way out; a new kind of upload must be named here to get
 * both.
 */
const media = ['voiceInstruction', 'doorImage1', 'doorImage2'];
type Instruction = Partial<Record<string, string | null>>;

/**
 * The three ids count for `knownSociety`, the location for the other types. Further members are
 * kept in the address as they were sent.
 */
interface AddressBody {
  type: 'individualHouse' | 'knownSociety' | 'unknownSociety' | 'skip';
  location?: { latLong?: { latitude: number; longitude: number } };
  societyId?: number;
  buildingId?: number;
  doorId?: number;
  instruction?: Instruction;
  [member: string]: unknown;
}

/**
 * Societies with an id of 0 or less can be neither found nor chosen, as both the searches and
 * `societyOf` use this list.
 */
const listed = societies.filter(({ id }) => id > 0);

/** The one address of each customer, and the societies that the platform knows. */
export function address(api: Api): void {
  const { world } = api;

  api.on('GET address/v1/address', ({ account, origin }) => shown(account.customer, origin));

  api.on<AddressBody>(
    'POST address/v1/address',
    ({ account, body, origin }) => {
      // The instruction is taken out here and comes back through `photographed`, whose members lie
      // flat in the address.
      const { instruction, ...entered } = body;
      const place = body.type === 'knownSociety' ? listedDoor(body) : pinned(body);
      const point = { lat: place.latLong.latitude, lng: place.latLong.longitude };
      const area = areaOf(point);
      // A point outside every area gives no area and is refused like an unserved one; "skip" may
      // stand anywhere.
      if (!area?.isServed && body.type !== 'skip') {
        throw new Refusal('We don’t deliver to this address yet.');
      }
      const { customer } = account;
      const hasAddress = body.type !== 'skip';
      // The order of the spreads matters: the society's own names replace those that were sent,
      // and the settled point replaces the one in the location. The first save derives the id, 42
      // giving 420, and later saves keep it. Nothing else is carried over, so photos must be sent
      // again. If `photographed` throws, the old address stays.
      customer.address = {
        id: customer.address['id'] ?? customer.id * 10,
        customerId: customer.id,
        hasAddress,
        skipAddressLocation: hasAddress ? null : point,
        enableInitialLatLngCollection: false,
        city: { id: 6, name: 'Bengaluru', cityId: 6 },
        hub: { id: area?.hub ?? 0 },
        ...entered,
        ...place.names,
        location: { ...body.location, latLong: place.latLong },
        ...photographed(instruction),
      };
      return shown(customer, origin);
    },
    {
      type: 'object',
      required: ['type'],
      properties: {
        type: { enum: ['individualHouse', 'knownSociety', 'unknownSociety', 'skip'] },
        location: { type: 'object' },
        instruction: { type: 'object' },
      },
    },
  );

  api.on<Instruction>(
    'POST address/v1/delivery-instructions',
    ({ account, body }) => {
      // Merges into the present address: what is not sent stays, and a null takes a photo away.
      Object.assign(account.customer.address, photographed(body));
      return null;
    },
    { type: 'object' },
  );

  api.on('GET address/v1/premise/search/popular', () => ({
    premises: listed
      .filter(({ buildings }) => buildings.length > 3)
      .slice(0, MAX_PREMISES)
      .map((society) => premise(society)),
  }));

  api.on('GET address/v1/premise/search', ({ query }) => {
    const { searchTerm = '', latitude, longitude } = query;
    const near = latitude && longitude ? pointIn(`${latitude},${longitude}`) : undefined;
    const found = searchTerm ? search(searchTerm, listed) : listed;
    // Sorted before the cut, or a near society far down the list would be lost. Without a point
    // the order stays as found and no distance is given.
    const premises = (near ? nearestFirst(found, near) : found).slice(0, MAX_PREMISES);
    return { premises: premises.map((society) => premise(society, near)) };
  });

  api.on('GET address/v1/premise/:id', ({ params }) => {
    // An id that is no number becomes NaN, equals nothing and is refused as unknown.
    const { id, name, buildings } = societyOf(Number(params['id']));
    return { premise: { id, name, buildings } };
  });

  /** A society is known well enough when it stands on the map near the pin. */
  api.on('GET address/v1/unverified-society/confidence', ({ query }) => {
    // A missing deviation becomes -1 and fails the range below: with the type `premise`, 499 is
    // confident, 500 and a missing value are not.
    const deviation = Number(query['deviation'] ?? -1);
    const isHome = (query['place_types'] ?? '').split(',').includes('premise');
    return { confident_society: isHome && deviation >= 0 && deviation < 500 };
  });

  function photographed(instruction: Instruction = {}): Record<string, unknown> {
    const paths = media.flatMap((name) => {
      const path = instruction[name];
      // A member that was not sent is left alone, while null passes without a file check so that a
      // photo can be removed.
      if (path === undefined) return [];
      if (path && !world.files.get(path)) throw new Refusal('This photo was never uploaded.');
      return [[name, path]];
    });
    return { ...instruction, ...Object.fromEntries(paths) };
  }
}

/** Whether the customer gave a place that nobody delivers to. */
export function isOutsideServedArea({ customer: { address } }: Account): boolean {
  const { skipAddressLocation: point, hasAddress } = address;
  // A saved address has `hasAddress` true and is not outside. After a "skip" the kept point
  // decides, also when it lies in no area at all.
  return !hasAddress && point !== null && !areaOf(point)?.isServed;
}

/** Photos are kept by their path; whoever reads the address gets one to look at. */
export function shown({ address }: Customer, origin: string): Record<string, unknown> {
  // The links go into a copy, since they depend on the origin of the caller; the stored address
  // keeps the bare path. Null stays null.
  const links = media.flatMap((name) => {
    const path = address[name];
    if (typeof path !== 'string') return [];
    return [[name, { signed_url: `${origin}/storage/${path}`, reference_path: path }]];
  });
  return { ...address, ...Object.fromEntries(links) };
}

/**
 * Each id is sought inside the one before it, so a door of another tower is refused.
 */
function listedDoor({ societyId, buildingId, doorId }: AddressBody) {
  const society = societyOf(societyId);
  const building = society.buildings.find(({ id }) => id === buildingId);
  const door = building?.doors.find(({ id }) => id === doorId);
  if (!building || !door) throw new Refusal('Choose your tower and flat.');
  return {
    latLong: { latitude: society.location.lat, longitude: society.location.lng },
    names: {
      premiseId: society.id,
      societyName: society.name,
      buildingName: building.name,
      doorNumber: door.name,
      streetAddress: placeAt(society.location).results[0]?.formatted_address,
    },
  };
}

function pinned({ location }: AddressBody) {
  const { latitude, longitude } = location?.latLong ?? {};
  // The result is not used. A missing location arrives here as the text 'undefined,undefined'.
  pointIn(`${latitude},${longitude}`);
  return { latLong: { latitude: Number(latitude), longitude: Number(longitude) }, names: {} };
}

function societyOf(id: number | undefined): Society {
  const society = listed.find((one) => one.id === id);
  if (!society) throw new Refusal('No such society.');
  return society;
}

/**
 * `distance` is present only when there is a point to measure from.
 */
function premise({ id, name, street, area, location }: Society, near?: LatLng) {
  return {
    id,
    name,
    streetAddress: `${street}, ${area.name}`,
    ...(near && { distance: distanceBetween(near, location) }),
  };
}
