/*
 * Builds a whole town once, when the module loads, and answers questions about it afterwards. The
 * loop walks the blocks, asks for each one's area and kind, and fills the two lists that the
 * lookups use. Names and ids of societies depend on how many came before, so the order of the walk
 * is part of the result. Areas are not stored but worked out from a spot each time.
 */
import { chance, pick } from '../chance.ts';
import { type LatLng, type Spot, toLatLng, toSpot } from './plane.ts';
import { BLOCK, nearestStreet, spotInBlock } from './streets.ts';

/** The town reaches this many blocks from the clock tower to each side. */
const REACH = 30;
/**
 * 60 blocks from edge to edge make 6 areas each way, which matches the 6 names in each list and
 * the bounds in areaAt.
 */
const BLOCKS_PER_AREA = 10;

export interface Area {
  name: string;
  pin: string;
  isServed: boolean;
  /** The warehouse that delivers here. */
  hub: number;
}

export interface Place {
  placeId: string;
  column: number;
  row: number;
  kind: 'society' | 'landmark' | 'park' | 'lake' | 'chawl';
  name: string;
  spot: Spot;
  location: LatLng;
  area: Area;
  street: string;
}

export interface Society extends Place {
  /** The platform lists it by this id; 0 for one that only the maps service knows. */
  id: number;
  buildings: { id: number; name: string; doors: { id: number; name: string }[] }[];
}

const areaNames = [
  ['Kestrel', 'Marigold', 'Tamarind', 'Heron', 'Banyan', 'Silk Mill'],
  ['Layout', 'Nagar', 'Gardens', 'Park', 'Extension', 'Colony'],
] as const;
/** Column and row, counted from the south-west. */
const unserved = new Set(['0/0', '5/0', '0/5', '5/5', '5/4', '4/3']);

export function areaAt(spot: Spot): Area | undefined {
  // Shifts the origin to the south-west corner before dividing. The spot 0, 0 gives column 3 and
  // row 3, hence 'Heron Layout', pin 560022 and hub 4.
  const [column, row] = [spot.x, spot.y].map((metres) =>
    Math.floor((metres / BLOCK + REACH) / BLOCKS_PER_AREA),
  ) as [number, number];
  const first = areaNames[0][column];
  const second = areaNames[1][(row + column) % 6];
  // Columns outside 0 to 5 find no first name; rows need their own check because the second name
  // is picked from a remainder.
  if (!first || !second || row < 0 || row > 5) return undefined;
  return {
    name: `${first} ${second}`,
    pin: String(560_001 + row * 6 + column),
    isServed: !unserved.has(`${column}/${row}`),
    hub: 1 + (column > 2 ? 1 : 0) + (row > 2 ? 2 : 0),
  };
}

const homes = [
  [
    ...['Neem', 'Ashoka', 'Willow', 'Saffron', 'Monsoon', 'Coral', 'Sparrow', 'Cedar', 'Lotus'],
    ...['Amber', 'Indigo', 'Maple', 'Orchid', 'Pearl', 'Quartz', 'Rosewood', 'Sandal', 'Topaz'],
    ...['Umbra', 'Velvet', 'Walnut', 'Yarrow', 'Zephyr', 'Acacia', 'Birch', 'Cinnamon', 'Dahlia'],
    ...['Ember', 'Fern', 'Ginger', 'Hazel', 'Iris', 'Juniper', 'Linden', 'Mulberry', 'Nutmeg'],
  ],
  ['Residency', 'Heights', 'Grove', 'Enclave', 'Terraces', 'Courtyard', 'Meadows', 'Towers'],
] as const;
const sights = [
  ['Clock Tower', 'Old Fort', 'Riverbank', 'Sunrise', 'Blue Gate', 'Founders', 'Market', 'Garden'],
  ['Mall', 'School', 'Hospital', 'Bakery', 'Library', 'Bus Stand', 'Cinema', 'Post Office'],
] as const;

const blocks = range(-REACH, REACH).flatMap((column) =>
  range(-REACH, REACH).map((row) => ({ column, row })),
);

export const places: (Place | Society)[] = [];
export const societies: Society[] = [];

// Runs after the name lists and both arrays are set up, because nameOf reads them during the walk.
for (const { column, row } of blocks) {
  const spot = spotInBlock(column, row, 0.5, 0.5);
  const area = areaAt(spot);
  const kind = kindOf(column, row);
  if (!area || !kind) continue;
  const place: Place = {
    placeId: `${kind}-${column}.${row}`,
    column,
    row,
    kind,
    name: nameOf(kind, column, row),
    spot,
    location: toLatLng(spot),
    area,
    street: nearestStreet(spot).name,
  };
  if (kind !== 'society') {
    places.push(place);
    continue;
  }
  const isListed = area.isServed && chance('listed', column, row) < 0.8;
  // Unlisted societies count too, so listed ids can have gaps: the third society gets 1003 even if
  // the second has 0.
  const id = isListed ? 1001 + societies.length : 0;
  const society = { ...place, id, buildings: isListed ? towersOf(id) : [] };
  societies.push(society);
  places.push(society);
}

/**
 * Filled once from the finished list; a place added to places later would not be found by its
 * block.
 */
const byBlock = new Map(places.map((place) => [`${place.column}/${place.row}`, place]));

export function placeOnBlock(column: number, row: number): Place | undefined {
  return byBlock.get(`${column}/${row}`);
}

/** What stands where the spot is; streets belong to the block beside them. */
export function placeOn({ x, y }: Spot): Place | undefined {
  // Rounds down rather than towards zero, so a spot just west of the clock tower falls in column
  // -1 and not in 0.
  return placeOnBlock(Math.floor(x / BLOCK), Math.floor(y / BLOCK));
}

/** An id of a place, or of any spot on the map. */
export function findPlace(placeId: string): LatLng | undefined {
  const place = places.find((one) => one.placeId === placeId);
  if (place) return place.location;
  // Reads ids such as 'spot-12.97,77.59'. The parts are tested as text, so a coordinate of 0 still
  // counts; any other form gives undefined.
  const [, lat, lng] = /^spot-(-?[\d.]+),(-?[\d.]+)$/.exec(placeId) ?? [];
  return lat && lng ? { lat: Number(lat), lng: Number(lng) } : undefined;
}

export function areaOf(point: LatLng): Area | undefined {
  return areaAt(toSpot(point));
}

function kindOf(column: number, row: number): Place['kind'] | undefined {
  if (column === 3 && row === -4) return 'chawl';
  // One roll decides, against rising limits: 0.07 is a society, 0.1 a landmark, 0.15 a park, 0.19
  // a lake, and from 0.195 on the block stays empty.
  const roll = chance('block', column, row);
  if (roll < 0.08) return 'society';
  if (roll < 0.14) return 'landmark';
  if (roll < 0.18) return 'park';
  return roll < 0.195 ? 'lake' : undefined;
}

function nameOf(kind: Place['kind'], column: number, row: number): string {
  if (kind === 'chawl') return 'Weavers Chawl';
  if (kind === 'park' || kind === 'lake') {
    return `${pick(homes[0], kind, column, row)} ${kind === 'park' ? 'Park' : 'Lake'}`;
  }
  if (kind === 'landmark') {
    return `${pick(sights[0], 'first', column, row)} ${pick(sights[1], 'second', column, row)}`;
  }
  // No two societies share a name.
  const { length } = societies;
  // The extra step per round of 36 first names keeps pairs apart: society 0 is 'Neem Residency',
  // 36 'Neem Courtyard' and 72 'Neem Grove'. Without it 72 would be 'Neem Residency' again. The
  // pairs are distinct for the first 288.
  const second = homes[1][(length + Math.floor(length / homes[0].length)) % homes[1].length];
  return `${homes[0][length % homes[0].length]} ${second}`;
}

/** Some societies are one block, and of some nobody has written down the towers yet. */
function towersOf(id: number): Society['buildings'] {
  const count = Math.floor(chance('towers', id) * 7);
  const [floors, flats] = [2 + Math.floor(chance('floors', id) * 10), 4];
  const isLettered = chance('letters', id) < 0.5;
  // Ids nest by hundreds: society 1001 has tower 100100 with doors from 10010000. Door index 5 is
  // on the second floor, second flat, so '202'. At most 11 floors of 4 flats keep the index below
  // 100. A count of 0 gives no towers.
  return range(0, count).map((tower) => ({
    id: id * 100 + tower,
    name: isLettered ? `Tower ${String.fromCharCode(65 + tower)}` : String(tower + 1),
    doors: range(0, floors * flats).map((door) => ({
      id: (id * 100 + tower) * 100 + door,
      name: `${1 + Math.floor(door / flats)}0${1 + (door % flats)}`,
    })),
  }));
}

function range(from: number, to: number): number[] {
  return Array.from({ length: to - from }, (_, index) => from + index);
}
