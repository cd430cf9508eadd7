import { add, circle, curve, fill, line, newId, place, type Point } from './shapes.ts';

/** Numbers from 0 to 1 that are the same in every run. */
export function dice(seed: number) {
  let state = (seed * 2654435761) >>> 0 || 1;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
}

export const stops = (colors: readonly string[]) =>
  colors.map((color, i) => `<stop offset="${i / (colors.length - 1)}" stop-color="${color}"/>`).join('');

/** A fill that runs from the first colour at the top (or left) to the last one. */
export function blend(colors: readonly string[], across = false): { defs: string; paint: string } {
  const id = newId();
  const defs = `<linearGradient id="${id}" x2="${across ? 1 : 0}" y2="${across ? 0 : 1}">${stops(colors)}</linearGradient>`;
  return { defs, paint: `url(#${id})` };
}

export function wash(path: string, colors: readonly string[], across = false): string {
  const { defs, paint } = blend(colors, across);
  return defs + fill(path, paint);
}

/** Soft light around a point. */
export function glow([x, y]: Point, r: number, color: string, strength = 1): string {
  const id = newId();
  return (
    `<radialGradient id="${id}"><stop stop-color="${color}" stop-opacity="${strength}"/><stop offset=".35" stop-color="${color}" stop-opacity="${strength * 0.45}"/>` +
    `<stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>` +
    `<circle cx="${x}" cy="${y}" r="${r}" fill="url(#${id})"/>`
  );
}

export const sun = (at: Point, r: number, color: string, light: string) =>
  glow(at, r * 5, light, 0.75) + fill(circle(at, r), color);

export interface Ground {
  path: string;
  height: (x: number) => number;
}

/** Land from one side to the other: `rough` 0 rolls softly, 1 breaks into peaks. */
export function land(width: number, bottom: number, level: number, rise: number, seed: number, rough = 0): Ground {
  const random = dice(seed);
  const [p1, p2, p3] = [random() * 7, random() * 7, random() * 7];
  const step = rough > 0.5 ? width / 26 : width / 16;
  const soft = (x: number) =>
    level -
    rise *
      (0.55 * Math.sin((x / width) * 5 + p1) +
        0.3 * Math.sin((x / width) * 9 + p2) +
        0.15 * Math.sin((x / width) * 17 + p3));
  const points: Point[] = [];
  for (let x = -step; x <= width + step; x += step) points.push([x, soft(x) - rough * rise * (random() - 0.5) * 1.5]);
  const height = (x: number) => {
    const i = Math.max(0, Math.min(points.length - 2, Math.floor((x + step) / step)));
    const [a, b] = [points[i]!, points[i + 1]!];
    return a[1] + ((b[1] - a[1]) * (x - a[0])) / step;
  };
  const top = curve(points, { closed: false, tension: rough > 0.5 ? 0.15 : 1 });
  return { path: `${top}L${width + step} ${bottom}L${-step} ${bottom}Z`, height };
}

export function pine([x, y]: Point, size: number, color: string): string {
  const tier = (top: number, half: number, foot: number) =>
    `M${x} ${y - size * top}L${x + size * half} ${y - size * foot}Q${x} ${y - size * (foot - 0.05)} ${x - size * half} ${y - size * foot}Z`;
  return fill(
    tier(1, 0.16, 0.62) +
      tier(0.8, 0.22, 0.36) +
      tier(0.56, 0.28, 0.08) +
      `M${x - size * 0.03} ${y - size * 0.1}h${size * 0.06}v${size * 0.14}h${-size * 0.06}Z`,
    color,
  );
}

export function tree([x, y]: Point, size: number, crown: string, shade: string): string {
  const leaf = (dx: number, dy: number, r: number) => circle([x + dx * size, y - dy * size], r * size);
  return (
    line(
      `M${x} ${y + 4}V${y - size * 0.55}M${x} ${y - size * 0.4}l${size * 0.12} ${-size * 0.14}`,
      shade,
      size * 0.05,
    ) +
    fill(leaf(0.03, 0.7, 0.25) + leaf(-0.18, 0.55, 0.17) + leaf(0.2, 0.54, 0.18), shade) +
    fill(leaf(0.06, 0.74, 0.2) + leaf(-0.15, 0.59, 0.12) + leaf(0.22, 0.58, 0.13), crown)
  );
}

/** A stand of trees along a ridge, thinning out at random. */
export function wood(
  ground: Ground,
  from: number,
  to: number,
  size: number,
  color: string,
  seed: number,
  gap = 0.3,
): string {
  const random = dice(seed);
  let trees = '';
  for (let x = from; x < to; x += size * (gap + random() * gap * 1.6))
    trees += pine([x, ground.height(x) + size * 0.08], size * (0.7 + random() * 0.6), color);
  return trees;
}

export function cloud([x, y]: Point, size: number, color: string, opacity = 0.6): string {
  const bar = (dx: number, dy: number, length: number, weight: number) =>
    line(`M${x + dx * size} ${y + dy * size}h${length * size}`, color, weight * size);
  return `<g opacity="${opacity}">${bar(0, 0, 1, 0.13) + bar(0.22, -0.11, 0.5, 0.15) + bar(-0.25, 0.1, 0.8, 0.09)}</g>`;
}

export function city(
  width: number,
  ground: number,
  tallest: number,
  color: string,
  lights: string,
  seed: number,
): string {
  const random = dice(seed);
  let houses = '';
  let windows = '';
  for (let x = -20; x < width;) {
    const w = 40 + random() * 55;
    const h = tallest * (0.3 + random() * 0.7 * (0.45 + 0.55 * Math.sin(((x + 60) / width) * Math.PI)));
    houses += `M${x} ${ground}V${ground - h}h${w}V${ground}Z`;
    if (random() > 0.72) houses += `M${x + w / 2 - 2} ${ground - h}v-34h4v34Z`;
    for (let wy = ground - h + 14; wy < ground - 16; wy += 18)
      for (let wx = x + 8; wx < x + w - 10; wx += 13) if (random() > 0.62) windows += `M${wx} ${wy}h6v9h-6Z`;
    x += w + (random() > 0.6 ? 8 : 0);
  }
  return fill(houses, color) + fill(windows, lights, 'opacity=".55"');
}

/** A path that runs from the foreground to a vanishing point. */
export function road(from: readonly [Point, Point], bend: Point, to: Point, color: string, edge: string): string {
  const [left, right] = from;
  const side = (p: Point, k: number) => `${p[0]} ${p[1]}Q${bend[0] + k} ${bend[1]} ${to[0]} ${to[1]}`;
  const width = right[0] - left[0];
  const shape = `M${side(left, -width * 0.14)}L${to[0] + 3} ${to[1]}Q${bend[0] + width * 0.14} ${bend[1]} ${right[0]} ${right[1]}Z`;
  const middle = add(left, [width / 2, 0]);
  return fill(shape, color) + line(`M${side(middle, 0)}`, edge, 5, 'stroke-dasharray="34 30" opacity=".5"');
}

export const stars = (width: number, height: number, seed: number, count = 70) => {
  const random = dice(seed);
  let dots = '';
  for (let i = 0; i < count; i++) dots += circle([random() * width, random() ** 1.5 * height], 0.8 + random() * 1.8);
  return fill(dots, '#FFFFFF', 'opacity=".7"');
};

export const birds = ([x, y]: Point, size: number, color: string) =>
  [
    [0, 0, 1],
    [1.6, -0.7, 0.8],
    [2.7, 0.2, 0.65],
  ]
    .map(([dx, dy, k]) =>
      place(line('M-10 -3Q-4 -8 0 0Q4 -8 10 -3', color, 2.4), x + dx! * size * 14, y + dy! * size * 14, size * k!),
    )
    .join('');

/** Paper grain and a little darkness towards the edges tie the flat shapes together. */
export function finish(width: number, height: number, grain = 0.16, vignette = 0.34): string {
  const [noise, dark] = [newId(), newId()];
  return (
    `<radialGradient id="${dark}" cx=".5" cy=".42" r=".78"><stop offset=".55" stop-color="#120A14" stop-opacity="0"/><stop offset="1" stop-color="#120A14" stop-opacity="${vignette}"/></radialGradient>` +
    `<rect width="${width}" height="${height}" fill="url(#${dark})"/>` +
    `<filter id="${noise}" x="0" y="0" width="1" height="1"><feTurbulence type="fractalNoise" baseFrequency=".75" numOctaves="2" seed="4"/><feColorMatrix values="0 0 0 0 .5 0 0 0 0 .5 0 0 0 0 .5 1.6 0 0 0 -.45"/></filter>` +
    `<rect width="${width}" height="${height}" filter="url(#${noise})" opacity="${grain}" style="mix-blend-mode:overlay"/>`
  );
}

const channels = (color: string) => [1, 3, 5].map((at) => parseInt(color.slice(at, at + 2), 16) / 255);

/** Mixes two six-digit colours. */
export const between = (a: string, b: string, t: number) =>
  `#${channels(a)
    .map((v, i) => Math.round((v + (channels(b)[i]! - v) * t) * 255))
    .map((v) => v.toString(16).padStart(2, '0'))
    .join('')}`;

/** Bathes drawings in the colour of the scene's light. */
export function bathe(content: string, color: string): string {
  const id = newId();
  const [r, g, b] = channels(color);
  return (
    `<filter id="${id}" x="-.3" y="-.3" width="1.6" height="1.6" color-interpolation-filters="sRGB"><feColorMatrix values="${r} 0 0 0 0 0 ${g} 0 0 0 0 0 ${b} 0 0 0 0 0 1 0"/></filter>` +
    `<g filter="url(#${id})">${content}</g>`
  );
}

/** Peaks with a lit and a shaded face, and snow where asked for. */
export function peaks(
  width: number,
  foot: number,
  tallest: number,
  colors: readonly [string, string],
  seed: number,
  snow?: string,
): string {
  const random = dice(seed);
  const tops: { x: number; h: number; half: number }[] = [];
  for (let x = -60; x < width + 120; x += 150 + random() * 130) {
    const h = tallest * (0.45 + random() * 0.55);
    tops.push({ x, h, half: h * (0.85 + random() * 0.3) });
  }
  return tops
    .sort((a, b) => b.h - a.h)
    .map(({ x, h, half }) => {
      const top = foot - h;
      const lean = (random() - 0.5) * half * 0.3;
      const ridge = `L${x + lean * 0.4 + 14} ${top + h * 0.3}L${x + lean - 16} ${top + h * 0.55}L${x + lean + 12} ${foot}`;
      const cap = `M${x} ${top}L${x - half * 0.24} ${top + h * 0.24}L${x - half * 0.12} ${top + h * 0.21}L${x - half * 0.04} ${top + h * 0.3}L${x + half * 0.07} ${top + h * 0.22}L${x + half * 0.17} ${top + h * 0.29}L${x + half * 0.24} ${top + h * 0.24}Z`;
      return (
        wash(`M${x} ${top}L${x - half} ${foot}H${x + half}Z`, [colors[0], between(colors[0], colors[1], 0.45)]) +
        fill(`M${x} ${top}${ridge}H${x - half}Z`, colors[1], 'opacity=".5"') +
        (snow ? fill(cap, snow, 'opacity=".85"') : '')
      );
    })
    .join('');
}
