import { primary } from './palettes';

/** "#102744" at 0.1 gives "#1027441A". Takes six-digit colours only. */
export function hexWithOpacity(color: string, opacity: number): string {
  return color + int_to_hex(opacity * 255).toUpperCase();
}

/** "#30D1B9" gives "rgb(48, 209, 185)", and with an alpha "rgba(48, 209, 185, 0.6)". */
export function hexToRGB(color: string, alpha?: number): string {
  const channels = channelsOf(color).join(', ');
  return alpha !== undefined && alpha >= 0 ? `rgba(${channels}, ${alpha})` : `rgb(${channels})`;
}

export function blendColors(percentage = 0.5, first = '#000000', second = '#ffffff'): string {
  const from = channelsOf(sixDigits(first));
  const to = channelsOf(sixDigits(second));
  if (!(percentage >= 0 && percentage <= 1)) throw new Error('percentage must be between 0 and 1');
  const mixed = from.map((channel, i) => int_to_hex((1 - percentage) * channel + percentage * to[i]!));
  return `#${mixed.join('')}`;
}

export function int_to_hex(value: number): string {
  return Math.round(value).toString(16).padStart(2, '0');
}

/** Dark or white: whichever is the easier to read on this colour. */
export function textOn(color: string): string {
  const [red, green, blue] = channelsOf(color).map((channel) => (channel / 255) ** 2.2) as [number, number, number];
  return 0.21 * red + 0.72 * green + 0.07 * blue > 0.2 ? primary.codBlack : primary.white;
}

function channelsOf(color: string): number[] {
  return [1, 3, 5].map((start) => parseInt(color.slice(start, start + 2), 16));
}

function sixDigits(color: string): string {
  if (color.length === 7) return color;
  if (color.length === 4) return color.replace(/[^#]/g, '$&$&');
  throw new Error('colors must be provided as hexes');
}
