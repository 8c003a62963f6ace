import { cities, distance, streets, type City, type Street } from './places';
import { hashOf } from './seeded';

const TILE = 256;
/** Names reach this far into the next tiles. */
const MARGIN = 160;
const NEIGHBOURS = 3;
/** In kilometres; none crosses the sea. */
const LONGEST_ROAD = 230;

/** Longitude and latitude of the coasts around France, roughly. */
const COASTS = [
  '8 54 4.3 52 2.5 51.1 1.6 50.9 1.5 50.1 .1 49.6 .2 49.4 -1.2 49.4 -1.3 49.7 -1.9 49.7 -1.5 48.6 -2.7 48.5 -3.5 48.9 -4.8 48.5 -4.3 47.8 -2.8 47.5 -2.2 47.1 -1.1 46.2 -1.2 44.6 -1.8 43.4 -9 43.4 -9 37 -2 36.8 0 38.8 3.2 41.9 3 43 3.9 43.5 4.8 43.3 5.3 43.2 6.2 43 7.3 43.65 8.9 44.4 10.3 43.6 12.5 41.7 16 38 20 38 30 45 30 54',
  '9.4 43 9.5 42 9.2 41.4 8.6 41.8 8.6 42.4',
].map((text) => text.split(' ').map(Number));
const BLOCK = 0.006;
/** Of a town, in degrees of longitude. */
const RADIUS = 0.055;

interface Point {
  x: number;
  y: number;
}

/** Where a place lies on a tile of the usual web map. */
function projection(zoom: number, column: number, row: number) {
  const world = TILE * 2 ** zoom;
  return ({ latitude, longitude }: Pick<City, 'latitude' | 'longitude'>): Point => {
    const north = Math.asinh(Math.tan((latitude * Math.PI) / 180)) / Math.PI;
    const round = (value: number) => Math.round(value * 10) / 10;
    return {
      x: round(((longitude + 180) / 360) * world - column * TILE),
      y: round(((1 - north) / 2) * world - row * TILE),
    };
  };
}

type Placing = ReturnType<typeof projection>;

const roads = cities.flatMap((city) =>
  cities
    .filter((other) => other !== city && distance(other, city) < LONGEST_ROAD)
    .toSorted((a, b) => distance(a, city) - distance(b, city))
    .slice(0, NEIGHBOURS)
    .map((other) => [city, other] as const),
);

/** From a point, so far along and across the direction in which the town was built. */
function walk(city: City, from: Pick<City, 'latitude' | 'longitude'>, along: number, across: number) {
  const turn = hashOf(city.name) * Math.PI;
  return {
    longitude: from.longitude + along * Math.cos(turn) - across * Math.sin(turn),
    // A degree of latitude is longer.
    latitude: from.latitude + (along * Math.sin(turn) + across * Math.cos(turn)) * 0.7,
  };
}

/** A street runs straight through its place, along or across its town. */
function endsOf(street: Street) {
  const half = 0.014 + hashOf(`${street.id}length`) * 0.02;
  const isAcross = hashOf(`${street.id}across`) < 0.5;
  return [-half, half].map((way) => walk(street.city, street, isAcross ? 0 : way, isAcross ? way : 0));
}

/** The small streets without names, in blocks up to the town's border. */
const blocksOf = (city: City) =>
  Array.from({ length: 2 * Math.floor(RADIUS / BLOCK) + 1 }, (_, index) => {
    const away = index * BLOCK - Math.floor(RADIUS / BLOCK) * BLOCK;
    const half = Math.sqrt(RADIUS ** 2 - away ** 2);
    return [
      [walk(city, city, -half, away), walk(city, city, half, away)],
      [walk(city, city, away, -half), walk(city, city, away, half)],
    ];
  }).flat();

const line = (a: Point, b: Point, color: string, width: number) =>
  `<path d="M${a.x} ${a.y}L${b.x} ${b.y}" stroke="${color}" stroke-width="${width}" stroke-linecap="round"/>`;

const isNear = (points: Point[]) =>
  (['x', 'y'] as const).every(
    (axis) =>
      Math.min(...points.map((point) => point[axis])) < TILE + MARGIN &&
      Math.max(...points.map((point) => point[axis])) > -MARGIN,
  );

function drawStreets(towns: City[], zoom: number, place: Placing): string {
  const drawn = streets
    .filter(({ city }) => towns.includes(city))
    .map((street) => ({ street, ends: endsOf(street).map(place) as [Point, Point] }))
    .filter(({ ends }) => isNear(ends));
  const width = zoom < 13 ? 2 : zoom < 15 ? 5 : 12;
  const blocks = towns
    .flatMap(blocksOf)
    .map((ends) => ends.map(place) as [Point, Point])
    .filter(isNear)
    .map((ends) => line(...ends, '#f8f5ef', width / 2));
  const casings = drawn.map(({ ends }) => line(...ends, '#ddd5c5', width + 2));
  const surfaces = drawn.map(({ ends }) => line(...ends, '#fff', width));
  const names = drawn.flatMap(({ street, ends: [a, b] }) => {
    const angle = (Math.atan2(b.y - a.y, b.x - a.x) * 180) / Math.PI;
    const upright = Math.abs(angle) > 90 ? angle - 180 : angle;
    return [0.2, 0.5, 0.8].map((part) => {
      const x = (a.x + (b.x - a.x) * part).toFixed(1);
      const y = (a.y + (b.y - a.y) * part).toFixed(1);
      return `<text transform="translate(${x} ${y})rotate(${upright.toFixed(1)})" y="3.5" font-size="10">${street.name}</text>`;
    });
  });
  return [...blocks, ...casings, ...surfaces, ...(zoom < 15 ? [] : names)].join('');
}

function drawTown(city: City, zoom: number, place: Placing): { area: string; name: string } {
  const { x, y } = place(city);
  const radius = Math.round((RADIUS * TILE * 2 ** zoom) / 360);
  const isLarge = cities.indexOf(city) < 10;
  const area = `<circle cx="${x}" cy="${y}" r="${Math.max(radius, 3)}" fill="${radius < 6 ? '#a89f8d' : '#e9e3d6'}"/>`;
  if (zoom > 14 || (zoom < 6 && !isLarge)) return { area, name: '' };
  const size = zoom < 9 ? 11 : 15;
  const above = radius < 6 ? 8 : 0;
  return {
    area,
    name: `<text x="${x}" y="${y - above}" font-size="${size}" font-weight="600">${city.name}</text>`,
  };
}

const pathOf = (coast: number[], place: Placing) =>
  coast
    .flatMap((longitude, index) => {
      const { x, y } = place({ longitude, latitude: coast[index + 1] ?? 0 });
      return index % 2 === 0 ? `${x} ${y}` : [];
    })
    .join('L');

/** Land, roads, towns with their names, and streets from near by. */
export function mapTile(zoom: number, column: number, row: number): string {
  const place = projection(zoom, column, row);
  // Some streets lead out of their town.
  const reach = (1.4 * RADIUS * TILE * 2 ** zoom) / 360;
  const near = cities.filter((city) => {
    const { x, y } = place(city);
    return isNear([
      { x: x - reach, y: y - reach },
      { x: x + reach, y: y + reach },
    ]);
  });
  const towns = near.map((city) => drawTown(city, zoom, place));
  const highways = roads
    .map((ends) => ends.map(place) as [Point, Point])
    .filter(isNear)
    .map((ends) => line(...ends, '#f2d9a8', zoom < 9 ? 1.5 : 5));
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${TILE}" height="${TILE}" fill="#6b6557" font-family="sans-serif" text-anchor="middle" paint-order="stroke">`,
    `<rect width="${TILE}" height="${TILE}" fill="#d7e6ec"/>`,
    ...COASTS.map((coast) => `<path d="M${pathOf(coast, place)}Z" fill="#f4f1ea"/>`),
    ...towns.map(({ area }) => area),
    ...highways,
    zoom < 11 ? '' : drawStreets(near, zoom, place),
    `<g stroke="#fff" stroke-width="3" stroke-linejoin="round">`,
    ...towns.map(({ name }) => name),
    '</g></svg>',
  ].join('');
}
