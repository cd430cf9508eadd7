import { shadow, text } from './screens.ts';
import { place, polygon, reach } from './shapes.ts';

/** The badge of a distance: a shield with a coloured rim. */
export function badge(label: string, x: number, y: number, size: number, color: string): string {
  const shield = polygon([0, 1, 2, 3, 4, 5].map((i) => reach([0, 0], i * 60, 100)));
  return place(
    shadow(`<path d="${shield}" fill="#161616" stroke="${color}" stroke-width="12" stroke-linejoin="round"/>`) +
      `<path d="${shield}" transform="scale(.8)" fill="none" stroke="${color}" stroke-width="2.5" opacity=".5"/>` +
      `<g transform="skewX(-10)">${text(label, 2, 19, { size: label.length > 2 ? 48 : 58, color: '#FFFFFF', weight: 800, at: 'middle' })}</g>`,
    x,
    y,
    size / 200,
  );
}
