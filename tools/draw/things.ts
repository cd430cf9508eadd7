import { wash } from './scenery.ts';
import { icon, type IconName, run, shadow, text } from './screens.ts';
import { box, circle, clip, fill, line, lit, place } from './shapes.ts';

interface WatchStyle {
  shape: 'round' | 'square' | 'slim';
  strap: string;
  strapShade: string;
  metal: string;
  buttons: 'five' | 'crown' | 'dial' | 'none' | 'three';
}

/** What a watch shows while it leads a workout. */
export const pacing = (accent = '#30D1B9') =>
  line('M-62 -38A73 73 0 0 1 62 -38', '#2C333D', 9) +
  line('M-62 -38A73 73 0 0 1 22 -70', accent, 9) +
  text('4:52', 0, 10, { size: 46, color: '#FFFFFF', weight: 800, at: 'middle' }) +
  text('/km', 0, 30, { size: 14, color: '#AEB4BF', weight: 600, at: 'middle' }) +
  text('5.20 km', 0, 58, { size: 18, color: accent, at: 'middle' });

export const planOnWrist =
  text('TODAY', 0, -44, { size: 13, color: '#AEB4BF', weight: 600, at: 'middle' }) +
  fill(box(-62, -30, 124, 34, 9), '#2A313B') +
  fill(box(-62, -30, 5, 34, 2), run.intervals) +
  text('Intervals', -48, -8, { size: 17, color: '#FFFFFF' }) +
  fill(box(-62, 12, 124, 34, 9), '#2A313B') +
  fill(box(-62, 12, 5, 34, 2), run.easy) +
  text('Easy Run', -48, 34, { size: 17, color: '#FFFFFF' });

/** A watch about 190 wide on its strap, centred on the origin. */
export function watch({ shape, strap, strapShade, metal, buttons }: WatchStyle, face: string): string {
  const half = shape === 'slim' ? 58 : 74;
  const band = lit(
    [
      `M${-half} -40L${-half + 14} -240H${half - 14}L${half} -40Z`,
      `M${-half} 40L${-half + 14} 240H${half - 14}L${half} 40Z`,
    ],
    { base: strap, shade: strapShade },
    14,
    [0.9, 0],
  );
  const holes =
    [150, 175, 200].map((y) => fill(box(-9, y, 18, 7, 3.5), strapShade)).join('') +
    line('M-44 -110H44M-46 -92H46M-44 110H44', strapShade, 3);
  const knobs = {
    five: [
      [-101, -42],
      [-106, 0],
      [-101, 42],
      [101, -42],
      [101, 42],
    ]
      .map(([x, y]) => fill(box(x! - 7, y! - 12, 14, 24, 4), metal))
      .join(''),
    three: [-44, 0, 44].map((y) => fill(box(92, y - 11, 14, 22, 5), metal)).join(''),
    crown:
      fill(box(88, -46, 16, 40, 7), metal) +
      line('M93 -40V-12M99 -40V-12', '#0E1116', 1.4) +
      fill(box(88, 18, 8, 44, 4), metal),
    dial:
      fill(box(84, -62, 26, 26, 8), metal) +
      line('M92 -60V-38M99 -60V-38M105 -58V-40', '#0E1116', 1.6) +
      fill(box(90, 30, 13, 26, 5), metal),
    none: '',
  }[buttons];
  const cases = {
    round: [circle([0, 0], 100), circle([0, 0], 86)],
    square: [box(-90, -104, 180, 208, 54), box(-79, -93, 158, 186, 44)],
    slim: [box(-66, -92, 132, 184, 44), box(-57, -83, 114, 166, 36)],
  } as const;
  const [outer, inner] = cases[shape];
  const scale = { round: 0.96, square: 1.02, slim: 0.78 }[shape];
  return (
    shadow(
      band + holes + knobs + fill(outer, metal) + line(outer, 'rgba(255,255,255,.28)', 3) + fill(inner, '#0E1116'),
    ) +
    place(face, 0, 0, scale) +
    clip(inner, fill('M-120 -120H20L-70 120H-120Z', '#FFFFFF', 'opacity=".05"'))
  );
}

export const watches = {
  garmin: { shape: 'round', strap: '#2B313D', strapShade: '#1B2029', metal: '#5B6472', buttons: 'five' },
  ultra: { shape: 'square', strap: '#F07561', strapShade: '#C9503F', metal: '#B9B2A6', buttons: 'crown' },
  coros: { shape: 'round', strap: '#FFFFFF', strapShade: '#CBD5E1', metal: '#3A3F4B', buttons: 'dial' },
  fitbit: { shape: 'slim', strap: '#6A57C9', strapShade: '#493A9C', metal: '#8993A5', buttons: 'none' },
  suunto: { shape: 'round', strap: '#1A9F8D', strapShade: '#12776A', metal: '#C7CEDA', buttons: 'three' },
} satisfies Record<string, WatchStyle>;

/** The tile that stands for something on a picture: a rounded square with an icon. */
export const tile = (
  name: IconName,
  x: number,
  y: number,
  size: number,
  colors: readonly [string, string],
  ink = '#FFFFFF',
) =>
  place(
    shadow(wash(box(0, 0, size, size, size * 0.28), colors), 8, 14, 0.25) +
      icon(name, size * 0.24, size * 0.24, size * 0.52, ink),
    x,
    y,
  );
