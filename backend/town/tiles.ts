/*
 * Draws the town as SVG, either one 256-pixel tile or a picture of several tiles with a pin in the
 * middle. Both ways lead through `tileContent`: `viewOf` turns the tile's number into a stretch of
 * the plane, `steps` lists the grid lines that can touch it, and the drawing functions turn those
 * into markup. Nothing is kept between calls, so neighbouring tiles must agree by themselves. They
 * do so because streets and names are placed by their grid index and not by the tile's edges.
 */
import { chance } from '../chance.ts';
import { type LatLng, type Spot, radians, toSpot } from './plane.ts';
import { type Place, placeOnBlock } from './places.ts';
import { type Axis, BLOCK, MAIN, spotInBlock, streetAt, streetName } from './streets.ts';

const TILE = 256;
/** Names reach this far into the neighbouring tile. */
const LABEL = 110;

const grounds: Record<Place['kind'], string> = {
  society: '#f1e0ca',
  landmark: '#e6def3',
  park: '#cde7c1',
  lake: '#b9ddee',
  chawl: '#e9e2da',
};
/**
 * Kinds left out here, `society` and `chawl`, get the brown that `namePlace` falls back to.
 */
const inks: Partial<Record<Place['kind'], string>> = {
  landmark: '#5d4693',
  park: '#35702f',
  lake: '#276a8a',
};

type Range = readonly [from: number, to: number];

/** What a tile shows: a stretch of the plane and how it falls on the picture. */
interface View {
  x: Range;
  y: Range;
  /** Pixels a metre. */
  scale: number;
  /**
   * Gives "x y" with one space, ready for path data; the naming functions split it there again.
   * Height is turned over, because y grows northwards in the plane and downwards in the picture.
   */
  at(spot: Spot): string;
}

/** One square of the map at a zoom step, numbered as every map service does. */
export function drawTile(zoom: number, column: number, row: number): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${TILE}" height="${TILE}">${tileContent(zoom, column, row)}</svg>`;
}

/** A picture of the map around a point, with a pin on it. */
export function drawMap(centre: LatLng, zoom: number, width: number, height: number): string {
  const size = 2 ** zoom;
  const x = (centre.lng / 360 + 0.5) * size;
  const y = (0.5 - Math.asinh(Math.tan(radians(centre.lat))) / Math.PI / 2) * size;
  // Numbers of the tiles that a side of the picture touches. With the middle at 5.3 and 512 pixels
  // it runs from 4.3 to 6.3, so tiles 4, 5 and 6.
  const around = (middle: number, pixels: number) => {
    const [from, to] = [-0.5, 0.5].map((side) => Math.floor(middle + (side * pixels) / TILE));
    return Array.from({ length: (to ?? 0) - (from ?? 0) + 1 }, (_, index) => (from ?? 0) + index);
  };
  const tiles = around(x, width).flatMap((column) =>
    around(y, height).map((row) => {
      const [left, top] = [(column - x) * TILE + width / 2, (row - y) * TILE + height / 2];
      // The extra half pixel laps over the next tile, since offsets rounded to tenths could leave
      // a hairline between them.
      return `<svg x="${round(left)}" y="${round(top)}" width="${TILE + 0.5}" height="${TILE + 0.5}">${tileContent(zoom, column, row)}</svg>`;
    }),
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${tiles.join('')}
<g transform="translate(${width / 2} ${height / 2})"><path d="M0 0c-22-26-12-40 0-40s22 14 0 40z" fill="#e4572e"/><circle cy="-26" r="5" fill="#fff"/></g></svg>`;
}

function tileContent(zoom: number, column: number, row: number): string {
  const view = viewOf(zoom, column, row);
  const block = BLOCK * view.scale;
  // From afar only the larger roads are drawn.
  let step = 1;
  // A block of 3 pixels goes 3, 15, 75, so `step` ends at 25 and the streets stay readable apart.
  // Blocks and names are drawn only while it is still 1.
  while (step * block < 24) step *= MAIN;
  const streets = streetsIn(view, step);
  const blocks = step === 1 ? blocksIn(view) : [];
  const names = [
    ...(step === 1 ? streets.flatMap((street) => nameStreet(view, street)) : []),
    ...(block > 100 ? blocks.map((at) => namePlace(view, ...at)) : []),
  ];
  return `<rect width="100%" height="100%" fill="#f3f0e8"/>${blocks.map((at) => drawBlock(view, ...at)).join('')}
<g fill="none" stroke-linejoin="round">${drawStreets(view, streets)}</g>
<g font-family="system-ui,sans-serif" text-anchor="middle" paint-order="stroke" stroke="#fff" stroke-width="3" stroke-linejoin="round">${names.join('')}</g>`;
}

function viewOf(zoom: number, column: number, row: number): View {
  const size = 2 ** zoom;
  const southWest = toSpot(corner(size, column, row + 1));
  const northEast = toSpot(corner(size, column + 1, row));
  const scale = TILE / (northEast.x - southWest.x);
  // In metres, so that a name whose middle lies up to 110 pixels outside is drawn here too and
  // does not break off at the edge.
  const margin = LABEL / scale;
  return {
    x: [southWest.x - margin, northEast.x + margin],
    y: [southWest.y - margin, northEast.y + margin],
    scale,
    at: ({ x, y }) => `${round((x - southWest.x) * scale)} ${round((northEast.y - y) * scale)}`,
  };
}

/** The north-western corner of a square. */
function corner(size: number, column: number, row: number): LatLng {
  // Undoes the formula for `y` in `drawMap`: half way down, 2 * row / size is 1 and the latitude
  // 0.
  const latitude = Math.atan(Math.sinh(Math.PI * (1 - (2 * row) / size)));
  return { lat: latitude / radians(1), lng: (column / size) * 360 - 180 };
}

function blocksIn({ x, y }: View): [column: number, row: number][] {
  return steps(x, 1).flatMap((column) => steps(y, 1).map((row): [number, number] => [column, row]));
}

function drawBlock(view: View, column: number, row: number): string {
  const area = (left: number, bottom: number, right: number, top: number, fill: string) => {
    const corners = [
      [left, bottom],
      [right, bottom],
      [right, top],
      [left, top],
    ] as const;
    // Corners are fractions of the block, so its sides lean with the four streets around it.
    const points = corners.map(([x, y]) => view.at(spotInBlock(column, row, x, y)));
    return `<path d="M${points.join('L')}z" fill="${fill}"/>`;
  };
  const place = placeOnBlock(column, row);
  if (place) return area(0.06, 0.06, 0.94, 0.94, grounds[place.kind]);
  if (BLOCK * view.scale < 100) return '';
  // Two rows of houses, back to back.
  return [0.12, 0.54]
    .flatMap((bottom) =>
      [0.12, 0.32, 0.52, 0.72].map((left) => {
        const [width, depth] = ['w', 'd'].map((side) => chance(side, column, row, left, bottom));
        return area(
          left,
          bottom,
          left + 0.1 + (width ?? 0) * 0.07,
          bottom + 0.2 + (depth ?? 0) * 0.14,
          '#e8e3d6',
        );
      }),
    )
    .join('');
}

function namePlace(view: View, column: number, row: number): string {
  const place = placeOnBlock(column, row);
  if (!place) return '';
  const [x, y] = view.at(place.spot).split(' ');
  return `<text x="${x}" y="${y}" font-size="11" font-weight="600" fill="${inks[place.kind] ?? '#6b5138'}">${place.name}</text>`;
}

interface Street {
  axis: Axis;
  index: number;
  /**
   * Measured by the step drawn: at step 1 street 5 is main, at step 5 it counts as a lane and
   * street 25 is main.
   */
  isMain: boolean;
  path: string;
}

function streetsIn(view: View, step: number): Street[] {
  return (['north', 'east'] as const).flatMap((axis) => {
    const [across, along] = axis === 'north' ? [view.x, view.y] : [view.y, view.x];
    // One piece for each 80 metres, from 4 to 24: a stretch of 800 gets 10, one of 10,000 stops at
    // 24.
    const pieces = Math.min(24, Math.max(4, Math.ceil((along[1] - along[0]) / 80)));
    const points = Array.from(
      { length: pieces + 1 },
      (_, piece) => along[0] + ((along[1] - along[0]) * piece) / pieces,
    );
    return steps(across, step).map((index) => ({
      axis,
      index,
      isMain: index % (step * MAIN) === 0,
      path: `M${points.map((point) => view.at(spotOn(axis, index, point))).join('L')}`,
    }));
  });
}

function drawStreets({ scale }: View, streets: Street[]): string {
  const paths = (isMain: boolean) =>
    streets
      .filter((street) => street.isMain === isMain)
      .map(({ path }) => path)
      .join('');
  const [lane, road] = [Math.max(1.5, 9 * scale), Math.max(3, 18 * scale)].map(round) as [
    number,
    number,
  ];
  // Main roads come after the lanes, and twice: the wider, darker stroke leaves an edge of one
  // pixel on both sides of the lighter one.
  return `<path d="${paths(false)}" stroke="#fff" stroke-width="${lane}"/>
<path d="${paths(true)}" stroke="#e3d9bf" stroke-width="${road + 2}"/><path d="${paths(true)}" stroke="#fff8e4" stroke-width="${road}"/>`;
}

function nameStreet(view: View, { axis, index, isMain }: Street): string[] {
  const block = BLOCK * view.scale;
  if (!isMain && block < 150) return [];
  const every = block < 60 ? 12 : 4;
  return steps(axis === 'north' ? view.y : view.x, every).map((first) => {
    // The halves put a name mid-block, clear of the crossings: for street 3 and `first` 4 it is
    // 5.5 * 160 = 880, between 800 and 960. Even streets have theirs a block further on, so that
    // the names of neighbours do not stand side by side.
    const along = (first + (index % 2 ? 1.5 : 2.5)) * BLOCK;
    const [x, y] = view.at(spotOn(axis, index, along)).split(' ');
    const turn = axis === 'north' ? ` transform="rotate(-90 ${x} ${y})"` : '';
    return `<text x="${x}" y="${y}" dy="3"${turn} font-size="10" fill="#7b7463">${streetName(axis, index)}</text>`;
  });
}

function spotOn(axis: Axis, index: number, along: number): Spot {
  const across = streetAt(axis, index, along);
  return axis === 'north' ? { x: across, y: along } : { x: along, y: across };
}

/** The streets, or every so many of them, whose blocks touch a stretch. */
function steps([from, to]: Range, step: number): number[] {
  // One earlier than the stretch begins, for the block or street that winds into it from outside:
  // from 0 to 320 gives -1, 0, 1, 2.
  const first = Math.floor(from / BLOCK / step) - 1;
  const last = Math.ceil(to / BLOCK / step);
  return Array.from({ length: last - first + 1 }, (_, index) => (first + index) * step);
}

function round(value: number): number {
  return Math.round(value * 10) / 10;
}
