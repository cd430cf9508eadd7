/** Points, smooth outlines and shaded fills: everything the pictures are cut from. */

export type Point = readonly [x: number, y: number];

export const add = (a: Point, b: Point, k = 1): Point => [a[0] + b[0] * k, a[1] + b[1] * k];
export const mix = (a: Point, b: Point, t: number): Point => [a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t];
/** The point at `length` from `from`, `degrees` forward (to the right) of straight down. */
export const reach = (from: Point, degrees: number, length: number): Point => {
  const angle = (degrees * Math.PI) / 180;
  return [from[0] + Math.sin(angle) * length, from[1] + Math.cos(angle) * length];
};

const n = (value: number) => String(Math.round(value * 10) / 10);

export const polygon = (points: readonly Point[]) => `M${points.map(([x, y]) => `${n(x)} ${n(y)}`).join('L')}Z`;

/** A smooth curve through the points; `tension` 0 gives straight lines. */
export function curve(points: readonly Point[], { closed = true, tension = 1 } = {}): string {
  const at = (i: number): Point =>
    closed ? points[(i + points.length) % points.length]! : points[Math.min(Math.max(i, 0), points.length - 1)]!;
  const last = closed ? points.length : points.length - 1;
  let path = `M${n(at(0)[0])} ${n(at(0)[1])}`;
  for (let i = 0; i < last; i++) {
    const [p0, p1, p2, p3] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    const a = add(p1, [p2[0] - p0[0], p2[1] - p0[1]], tension / 6);
    const b = add(p2, [p1[0] - p3[0], p1[1] - p3[1]], tension / 6);
    path += `C${n(a[0])} ${n(a[1])} ${n(b[0])} ${n(b[1])} ${n(p2[0])} ${n(p2[1])}`;
  }
  return closed ? `${path}Z` : path;
}

/** How far a limb reaches to its front and its back, at a fraction of its length. */
export type Profile = readonly (readonly [at: number, front: number, back: number])[];

/** The outline of a limb from one joint to the next; it starts round and ends in a straight cut. */
export function limb(from: Point, to: Point, profile: Profile): string {
  const length = Math.hypot(to[0] - from[0], to[1] - from[1]) || 1;
  const [dx, dy] = [(to[0] - from[0]) / length, (to[1] - from[1]) / length];
  const side = (at: number, out: number): Point => [
    from[0] + dx * at * length + dy * out,
    from[1] + dy * at * length - dx * out,
  ];
  const outline = [
    ...[...profile].reverse().map(([at, , back]) => side(at, -back)),
    ...profile.map(([at, front]) => side(at, front)),
  ];
  return `${curve(outline, { closed: false })}Z`;
}

export const circle = ([x, y]: Point, r: number) =>
  `M${n(x - r)} ${n(y)}a${n(r)} ${n(r)} 0 1 1 ${n(2 * r)} 0a${n(r)} ${n(r)} 0 1 1 ${n(-2 * r)} 0Z`;

export const box = (x: number, y: number, width: number, height: number, r = 0) =>
  `M${n(x + r)} ${n(y)}h${n(width - 2 * r)}a${n(r)} ${n(r)} 0 0 1 ${n(r)} ${n(r)}v${n(height - 2 * r)}` +
  `a${n(r)} ${n(r)} 0 0 1 ${n(-r)} ${n(r)}h${n(2 * r - width)}a${n(r)} ${n(r)} 0 0 1 ${n(-r)} ${n(-r)}` +
  `v${n(2 * r - height)}a${n(r)} ${n(r)} 0 0 1 ${n(r)} ${n(-r)}Z`;

let ids = 0;
export const newId = () => `i${++ids}`;

export const fill = (path: string, color: string, rest = '') => `<path d="${path}" fill="${color}" ${rest}/>`;
export const line = (path: string, color: string, width: number, rest = '') =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${rest}/>`;
export const place = (content: string, x: number, y: number, scale = 1, rotate = 0, flip = false) =>
  `<g transform="translate(${n(x)} ${n(y)}) rotate(${rotate}) scale(${flip ? -scale : scale} ${scale})">${content}</g>`;
/** Shows the content only inside the shapes. */
export const clip = (paths: string | readonly string[], content: string) => {
  const id = newId();
  const shapes = [paths].flat().map((path) => `<path d="${path}"/>`);
  return `<clipPath id="${id}">${shapes.join('')}</clipPath><g clip-path="url(#${id})">${content}</g>`;
};

/** Colours from light to shade of one material. */
export interface Tone {
  base: string;
  shade: string;
}

/** Fills shapes as one body, leaving a crescent of shade on the side away from the light. */
export function lit(paths: string | readonly string[], tone: Tone, depth = 10, [lx, ly]: Point = [0.8, -0.6]): string {
  const all = (color: string) =>
    [paths]
      .flat()
      .map((path) => fill(path, color))
      .join('');
  const lightSide = `<g transform="translate(${n(lx * depth)} ${n(ly * depth)})">${all(tone.base)}</g>`;
  return clip(paths, all(tone.shade) + lightSide);
}
