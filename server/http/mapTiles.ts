/**
 * Stands in for the map service: the same made-up town everywhere on earth, as vector tiles with OpenMapTiles' layers.
 * For real streets set MAP_STYLE_URL to a style of that kind.
 */
import type { Answer } from './messages.ts';

const ZOOM = 12;
const EXTENT = 4096;
/** Streets along a tile's side, which is about 6 km long in Europe. */
const STREETS = 32;
const BLOCK = EXTENT / STREETS;

export const mapStyle = (address: string) => ({
  version: 8,
  sources: { town: { type: 'vector', tiles: [`${address}/map/{z}-{x}-{y}.pbf`], minzoom: ZOOM - 3, maxzoom: ZOOM } },
  layers: [],
});

type Point = [x: number, y: number];

interface Feature {
  kind: string;
  points: Point[];
  isArea?: boolean;
}

/** A street corner. Waves that repeat with each tile bend the grid. */
function corner(column: number, row: number): Point {
  const wave = (at: number, times: number) => Math.sin((2 * Math.PI * times * at) / STREETS);
  return [
    BLOCK * (column + 0.9 * wave(row, 2) + 0.25 * wave(column + row, 5)),
    BLOCK * (row + 0.7 * wave(column, 3) + 0.2 * wave(row - column, 7)),
  ];
}

/** A little beyond the tile, so that neighbours meet. */
const ALONG = Array.from({ length: STREETS + 5 }, (_, at) => at - 2);

const blocks = (kind: string, column: number, row: number, wide: number, high: number): Feature => ({
  kind,
  isArea: true,
  points: [
    ...Array.from({ length: wide }, (_, at) => corner(column + at, row)),
    ...Array.from({ length: high }, (_, at) => corner(column + wide, row + at)),
    ...Array.from({ length: wide }, (_, at) => corner(column + wide - at, row + high)),
    ...Array.from({ length: high }, (_, at) => corner(column, row + high - at)),
  ],
});

function town(): Record<string, Feature[]> {
  const kindOf = (at: number) => (at % STREETS === 12 ? 'trunk' : at % 4 === 0 ? 'secondary' : 'minor');
  const eight = [1, 9, 17, 25];
  return {
    landcover: eight.flatMap((column, a) =>
      eight.map((row, b) => blocks('grass', column + b, row + a, 2 + (b % 2), 2)),
    ),
    water: [blocks('lake', 5, 21, 2, 3), blocks('lake', 21, 5, 3, 2)],
    transportation: ALONG.flatMap((at) => [
      { kind: kindOf(at), points: ALONG.map((row) => corner(at, row)) },
      { kind: kindOf(at), points: ALONG.map((column) => corner(column, at)) },
    ]),
  };
}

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

let tile: Buffer | undefined;

export function mapTile(): Answer {
  tile ??= Buffer.from(Object.entries(town()).flatMap(([name, features]) => layer(name, features)));
  return {
    headers: { 'Content-Type': 'application/x-protobuf', 'Cache-Control': 'public, max-age=86400' },
    body: tile,
  };
}
