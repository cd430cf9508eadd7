import { strToU8, zipSync } from 'fflate';

import { fill, line, type Point } from './shapes.ts';

export const RATE = 60;

type Value = number | readonly number[];
/** A value that stands still, or the frames at which it takes new ones. */
export type Moving<T extends Value> = T | { frames: readonly (readonly [frame: number, value: T])[]; even?: boolean };

const list = (value: Value) => (typeof value === 'number' ? [value] : value);

function moving<T extends Value>(value: Moving<T>) {
  if (typeof value !== 'object' || !('frames' in value)) return { a: 0, k: value };
  const [out, into] = value.even ? [0, 1] : [0.4, 0.6];
  return {
    a: 1,
    k: value.frames.map(([t, at], i) => ({
      t,
      s: list(at),
      ...(i < value.frames.length - 1 && { o: { x: [out], y: [0] }, i: { x: [into], y: [1] } }),
    })),
  };
}

/** Reads the absolute M, L, H, V, C and Z of the drawings. */
function outlines(path: string) {
  const shapes: { v: Point[]; i: Point[]; o: Point[]; c: boolean }[] = [];
  const minus = ([ax, ay]: Point, [bx, by]: Point): Point => [round(ax - bx), round(ay - by)];
  for (const [, command, rest] of path.matchAll(/([A-Za-z])([^A-Za-z]*)/g)) {
    const numbers = (rest!.match(/-?\d*\.?\d+/g) ?? []).map(Number);
    const shape = shapes.at(-1);
    const last = shape?.v.at(-1) ?? [0, 0];
    const to = (point: Point) => {
      shape!.v.push(point);
      shape!.i.push([0, 0]);
      shape!.o.push([0, 0]);
    };
    if (command === 'M') shapes.push({ v: [[numbers[0]!, numbers[1]!]], i: [[0, 0]], o: [[0, 0]], c: false });
    else if (command === 'L') for (let k = 0; k < numbers.length; k += 2) to([numbers[k]!, numbers[k + 1]!]);
    else if (command === 'H') to([numbers[0]!, last[1]]);
    else if (command === 'V') to([last[0], numbers[0]!]);
    else if (command === 'C') {
      for (let k = 0; k < numbers.length; k += 6) {
        const [ax, ay, bx, by, x, y] = numbers.slice(k, k + 6) as [number, number, number, number, number, number];
        shape!.o[shape!.o.length - 1] = minus([ax, ay], shape!.v.at(-1)!);
        to([x, y]);
        shape!.i[shape!.i.length - 1] = minus([bx, by], [x, y]);
      }
    } else if (command === 'Z') shape!.c = true;
    else throw new Error(`Can't read "${command}" in a path`);
  }
  return shapes;
}
const round = (value: number) => Math.round(value * 100) / 100;

const color = (hex: string) => [...[1, 3, 5].map((at) => round(parseInt(hex.slice(at, at + 2), 16) / 255)), 1];

const group = (items: readonly object[]) => ({
  ty: 'gr',
  it: [
    ...items,
    { ty: 'tr', p: moving([0, 0]), a: moving([0, 0]), s: moving([100, 100]), r: moving(0), o: moving(100) },
  ],
});
const paths = (path: string) => outlines(path).map((ks) => ({ ty: 'sh', ks: { a: 0, k: ks } }));

/** An outline that changes its shape, point by point. */
const changing = (frames: Outlines['frames']) => ({
  ty: 'sh',
  ks: {
    a: 1,
    k: frames.map(([t, path]) => ({ t, s: outlines(path), o: { x: 0, y: 0 }, i: { x: 1, y: 1 } })),
  },
});

/** One closed path at several frames, always of the same number of points. */
interface Outlines {
  frames: readonly (readonly [frame: number, path: string])[];
}

/** A piece of a layer, for the player and for a still drawing. */
export interface Shape {
  lottie: object;
  svg: string;
}

export const filled = (path: string | Outlines, hex: string, opacity = 100): Shape => ({
  lottie: group([
    ...(typeof path === 'string' ? paths(path) : [changing(path.frames)]),
    { ty: 'fl', c: moving(color(hex)), o: moving(opacity), r: 1 },
  ]),
  svg: fill(
    typeof path === 'string' ? path : path.frames[0]![1],
    hex,
    opacity < 100 ? `opacity="${opacity / 100}"` : '',
  ),
});

/** `drawn` shows the line only up to a share of its length, in percent. */
export const stroked = (
  path: string,
  hex: string,
  width: number,
  { opacity = 100, drawn }: { opacity?: number; drawn?: Moving<number> } = {},
): Shape => ({
  svg: line(path, hex, width, `opacity="${opacity / 100}"`),
  lottie: group([
    ...paths(path),
    ...(drawn === undefined ? [] : [{ ty: 'tm', s: moving(0), e: moving(drawn), o: moving(0), m: 1 }]),
    { ty: 'st', c: moving(color(hex)), o: moving(opacity), w: moving(width), lc: 2, lj: 2 },
  ]),
});

export interface Layer {
  name: string;
  /** Listed from front to back, like the layers themselves. */
  shapes: readonly Shape[];
  /** The layer that carries this one along. */
  parent?: string;
  at?: Moving<readonly [number, number]>;
  /** The point of the drawing that is set there and that it turns about. */
  pivot?: Point;
  turn?: Moving<number>;
  scale?: Moving<readonly [number, number]>;
  opacity?: Moving<number>;
}

interface Animation {
  width: number;
  height: number;
  frames: number;
  layers: readonly Layer[];
}

/** A ".lottie" file: the animation and a list of contents in a ZIP archive. */
export function pack(id: string, { width, height, frames, layers }: Animation): Uint8Array {
  const number = (name: string) => layers.findIndex((layer) => layer.name === name) + 1;
  const drawing = {
    v: '5.7.0',
    fr: RATE,
    ip: 0,
    op: frames,
    w: width,
    h: height,
    ddd: 0,
    assets: [],
    layers: layers.map(
      ({ name, shapes, parent, at = [0, 0], pivot = [0, 0], turn = 0, scale = [100, 100], opacity = 100 }, i) => ({
        ddd: 0,
        ind: i + 1,
        ty: 4,
        nm: name,
        sr: 1,
        ...(parent && { parent: number(parent) }),
        ks: { o: moving(opacity), r: moving(turn), p: moving(at), a: moving(pivot), s: moving(scale) },
        shapes: shapes.map(({ lottie }) => lottie),
        ip: 0,
        op: frames,
        st: 0,
        bm: 0,
      }),
    ),
  };
  const manifest = { version: '1.0', generator: 'kelvo', animations: [{ id }] };
  // A fixed date keeps the file the same from run to run.
  return zipSync(
    { 'manifest.json': strToU8(JSON.stringify(manifest)), [`animations/${id}.json`]: strToU8(JSON.stringify(drawing)) },
    { mtime: '2024-01-01T12:00:00' },
  );
}

const atStart = <T extends Value>(value: Moving<T>): T =>
  typeof value === 'object' && 'frames' in value ? value.frames[0]![1] : value;

/** Small drawings need no fractions, and steps from point to point take fewer digits than places. */
const inWholeUnits = (svg: string) =>
  svg.replace(/ d="([^"]*)"/, (_, path: string) => {
    let [x, y] = [0, 0];
    const steps = [...path.matchAll(/([MLHVCZ])([^MLHVCZ]*)/g)].map(([, command, rest]) => {
      const numbers = (rest!.match(/-?\d*\.?\d+/g) ?? []).map((number) => Math.round(Number(number)));
      if (command === 'H') numbers.push(y);
      if (command === 'V') numbers.unshift(x);
      const perStep = command === 'C' ? 6 : 2;
      const moved = numbers.map((number, i) => {
        const step = number - (i % 2 ? y : x);
        if (i % perStep === perStep - 1) [x, y] = [numbers[i - 1]!, number];
        return step;
      });
      if (command === 'M') return `M${x} ${y}`;
      return `${command === 'C' ? 'c' : command === 'Z' ? 'z' : 'l'}${moved.join(' ').replaceAll(' -', '-')}`;
    });
    return ` d="${steps.join('')}"`;
  });

/** What the layers show at the first frame, as SVG. */
export function svgOf(layers: readonly Layer[]): string {
  const placing = ({ parent, at = [0, 0], pivot = [0, 0], turn = 0, scale = [100, 100] }: Layer): string => {
    const carrier = layers.find(({ name }) => name === parent);
    const [x, y] = atStart(at);
    const [sx, sy] = atStart(scale);
    const own = [
      (x || y) && `translate(${x} ${y})`,
      atStart(turn) && `rotate(${atStart(turn)})`,
      (sx !== 100 || sy !== 100) && `scale(${sx / 100} ${sy / 100})`,
      (pivot[0] || pivot[1]) && `translate(${-pivot[0]} ${-pivot[1]})`,
    ];
    return [carrier && placing(carrier), ...own].filter(Boolean).join('');
  };
  const shown = layers
    .map((layer) => ({ ...layer, opacity: atStart(layer.opacity ?? 100) }))
    .filter(({ shapes, opacity }) => shapes.length > 0 && opacity > 0)
    .map(
      (layer) =>
        `<g transform="${placing(layer)}"${layer.opacity < 100 ? ` opacity="${layer.opacity / 100}"` : ''}>${layer.shapes
          .map(({ svg }) => inWholeUnits(svg))
          .reverse()
          .join('')}</g>`,
    );
  return shown.reverse().join('');
}

/** The first frame as an SVG file. */
export const still = ({ width, height, layers }: Animation): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${svgOf(layers)}</svg>`;
