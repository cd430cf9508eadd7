/**
 * Stands in for the map service: the same made-up town everywhere on earth, as vector tiles with OpenMapTiles' layers.
 * For real streets set MAP_STYLE_URL to a style of that kind.
 */
import {
  type Area,
  LAKES,
  PARKS,
  placeOf,
  RIVER,
  streetBetween,
  STREETS,
  TOWN_ZOOM,
} from '../../src/platform/map/town.ts';
import type { Answer, Call } from './messages.ts';

const EXTENT = 4096;
/** Below this level streets would lie too close to be told apart. */
const LEAST_ZOOM = TOWN_ZOOM - 2;

export const mapStyle = (address: string) => ({
  version: 8,
  sources: {
    town: { type: 'vector', tiles: [`${address}/map/{z}-{x}-{y}.pbf`], minzoom: LEAST_ZOOM, maxzoom: TOWN_ZOOM },
  },
  layers: [],
});

type Point = [x: number, y: number];

interface Feature {
  kind: string;
  points: Point[];
  isArea?: boolean;
}

const inTile = (column: number, row: number) => placeOf([column, row]).map((at) => (at * EXTENT) / STREETS) as Point;

/** A little beyond the tile, so that neighbours meet. */
const ALONG = Array.from({ length: STREETS + 4 }, (_, at) => at - 2);

/** Bounded by the streets around it. */
function park({ column, row, wide, high }: Area): Feature {
  const sides = [
    ...Array.from({ length: wide }, (_, at) => [column + at, row]),
    ...Array.from({ length: high }, (_, at) => [column + wide, row + at]),
    ...Array.from({ length: wide }, (_, at) => [column + wide - at, row + high]),
    ...Array.from({ length: high }, (_, at) => [column, row + high - at]),
  ];
  return { kind: 'grass', isArea: true, points: sides.map(([x, y]) => inTile(x!, y!)) };
}

const SHORE_POINTS = 48;
/** Between shore and street, in streets. */
const BANK = 0.16;

function lake({ column, row, wide, high }: Area): Feature {
  const bulge = (value: number) => Math.sign(value) * Math.abs(value) ** 0.7;
  const points = Array.from({ length: SHORE_POINTS }, (_, i) => {
    const angle = (2 * Math.PI * i) / SHORE_POINTS;
    return inTile(
      column + wide / 2 + (wide / 2 - BANK) * bulge(Math.cos(angle)),
      row + high / 2 + (high / 2 - BANK) * bulge(Math.sin(angle)),
    );
  });
  return { kind: 'lake', isArea: true, points };
}

function river({ column, row, wide, high }: Area): Feature {
  const rows = Array.from({ length: high + 5 }, (_, at) => row + at - 2);
  const banks = [rows.map((at) => inTile(column + BANK, at)), rows.map((at) => inTile(column + wide - BANK, at))];
  return { kind: 'river', isArea: true, points: [...banks[0]!, ...banks[1]!.toReversed()] };
}

/** One line of the grid, cut where its kind changes. */
function street(toCorner: (along: number) => Point): Feature[] {
  const parts: Feature[] = [];
  let last: string | undefined;
  for (const along of ALONG) {
    const kind = streetBetween(toCorner(along), toCorner(along + 1));
    if (kind && kind !== last) parts.push({ kind, points: [inTile(...toCorner(along))] });
    if (kind) parts.at(-1)!.points.push(inTile(...toCorner(along + 1)));
    last = kind;
  }
  return parts;
}

const town = (): Record<string, Feature[]> => ({
  landcover: PARKS.map(park),
  water: [...LAKES.map(lake), river(RIVER)],
  transportation: ALONG.flatMap((at) => [...street((row) => [at, row]), ...street((column) => [column, at])]),
});

// The tiles' format is Protocol Buffers, of which they need numbers and nested messages only.
const varint = (value: number): number[] => (value < 128 ? [value] : [(value & 127) | 128, ...varint(value >>> 7)]);
const number = (field: number, value: number) => [field << 3, ...varint(value)];
const message = (field: number, bytes: number[]) => [(field << 3) | 2, ...varint(bytes.length), ...bytes];
const text = (field: number, value: string) => message(field, [...Buffer.from(value)]);
const zigzag = (value: number) => (value << 1) ^ (value >> 31);
const [MOVE, LINE, CLOSE] = [1, 2, 7];
const command = (id: number, count: number) => (count << 3) | id;

function geometry({ points, isArea }: Feature): number[] {
  const whole = points.map((point) => point.map(Math.round));
  const [first, ...rest] = whole.map((point, at) =>
    point.map((value, axis) => zigzag(value - (whole[at - 1]?.[axis] ?? 0))),
  );
  const end = isArea ? [command(CLOSE, 1)] : [];
  return [command(MOVE, 1), ...first!, command(LINE, rest.length), ...rest.flat(), ...end].flatMap(varint);
}

function layer(name: string, features: Feature[]): number[] {
  const kinds = [...new Set(features.map(({ kind }) => kind))];
  const encoded = features.flatMap((feature) =>
    message(2, [
      ...message(2, [0, kinds.indexOf(feature.kind)]),
      ...number(3, feature.isArea ? 3 : 2),
      ...message(4, geometry(feature)),
    ]),
  );
  const values = kinds.flatMap((kind) => message(4, text(1, kind)));
  return message(3, [
    ...number(15, 2),
    ...text(1, name),
    ...encoded,
    ...text(3, 'class'),
    ...values,
    ...number(5, EXTENT),
  ]);
}

/** Streets that are drawn while a tile's side holds the town so many times at most. */
const MOST_TOWNS: Record<string, number> = { path: 1, minor: 2, secondary: 4 };

/** The town as often as a tile of this level holds it. */
function layersAt(zoom: number): Record<string, Feature[]> {
  const times = 2 ** (TOWN_ZOOM - zoom);
  const copies = Array.from({ length: times * times }, (_, i) => [i % times, Math.floor(i / times)] as const);
  const repeat = (feature: Feature) =>
    copies.map(([east, south]) => ({
      ...feature,
      points: feature.points.map(([x, y]): Point => [(x + east * EXTENT) / times, (y + south * EXTENT) / times]),
    }));
  return Object.fromEntries(
    Object.entries(town()).map(([name, features]) => [
      name,
      features.filter(({ kind }) => times <= (MOST_TOWNS[kind] ?? Infinity)).flatMap(repeat),
    ]),
  );
}

const tiles = new Map<number, Buffer>();

export function mapTile({ path }: Pick<Call, 'path'>): Answer {
  const zoom = parseInt(path.split('/').at(-1)!, 10) || TOWN_ZOOM;
  const level = Math.min(TOWN_ZOOM, Math.max(LEAST_ZOOM, zoom));
  const body =
    tiles.get(level) ??
    Buffer.from(Object.entries(layersAt(level)).flatMap(([name, features]) => layer(name, features)));
  tiles.set(level, body);
  return {
    headers: { 'Content-Type': 'application/x-protobuf', 'Cache-Control': 'public, max-age=86400' },
    body,
  };
}
