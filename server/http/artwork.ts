import { crc32, deflateSync } from 'node:zlib';

const [WIDTH, HEIGHT] = [600, 400];
const SUN = { y: 110, radius: 46 };
/** From the farthest. Each is one wave across the picture. */
const HILLS = [
  { y: 240, rise: 60 },
  { y: 300, rise: 45 },
  { y: 350, rise: -30 },
];
/** Sky, sun and the hills: how far each turns from the picture's hue, and how light it is. */
const SHADES = [
  [0, 0.75],
  [40, 0.9],
  [20, 0.55],
  [35, 0.42],
  [50, 0.3],
] as const;
const SATURATION = 0.55;

function rgbOf(hue: number, light: number): number[] {
  return [0, 8, 4].map((channel) => {
    const turn = (channel + hue / 30) % 12;
    const share = Math.max(-1, Math.min(turn - 3, 9 - turn, 1));
    return Math.round(255 * (light - SATURATION * Math.min(light, 1 - light) * share));
  });
}

function landscape(name: string) {
  let hash = 7;
  for (const letter of name) hash = (hash * 31 + letter.charCodeAt(0)) % 3600;
  return { sunX: 100 + (hash % 400), colours: SHADES.map(([turn, light]) => rgbOf(hash / 10 + turn, light)) };
}

function svgOf({ sunX, colours }: ReturnType<typeof landscape>): Buffer {
  const [sky, sun, ...grounds] = colours.map((colour) => `rgb(${colour.join()})`);
  const hills = HILLS.map(
    ({ y, rise }, index) =>
      `<path d="M0 ${y} Q150 ${y - 2 * rise} 300 ${y} T600 ${y} V400 H0Z" fill="${grounds[index]}"/>`,
  );
  return Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" width="600" height="400" viewBox="0 0 600 400" preserveAspectRatio="xMidYMid slice">
<rect width="600" height="400" fill="${sky}"/>
<circle cx="${sunX}" cy="${SUN.y}" r="${SUN.radius}" fill="${sun}"/>
${hills.join('')}
</svg>`);
}

function chunk(type: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(type), data]);
  return Buffer.concat([number(data.length), body, number(crc32(body))]);
}

const number = (value: number) => Buffer.from(value.toString(16).padStart(8, '0'), 'hex');

function pngOf({ sunX, colours }: ReturnType<typeof landscape>): Buffer {
  // One byte for each point, the number of its colour, and one before each row.
  const rows = Buffer.alloc((WIDTH + 1) * HEIGHT);
  for (let x = 0; x < WIDTH; x++) {
    const paint = (colour: number, top: number, bottom: number) => {
      for (let y = Math.round(top); y < bottom; y++) rows[y * (WIDTH + 1) + 1 + x] = colour;
    };
    const sunHalf = Math.sqrt(Math.max(0, SUN.radius ** 2 - (x - sunX) ** 2));
    paint(1, SUN.y - sunHalf, SUN.y + sunHalf);
    HILLS.forEach(({ y, rise }, index) => paint(2 + index, y - rise * Math.sin((2 * Math.PI * x) / WIDTH), HEIGHT));
  }
  const withPalette = Buffer.from([8, 3, 0, 0, 0]);
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', Buffer.concat([number(WIDTH), number(HEIGHT), withPalette])),
    chunk('PLTE', Buffer.from(colours.flat())),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

/**
 * Stands in for photographs that the hosted service would serve: a landscape whose colours follow from its name.
 * Lists take the PNG: a browser reads and draws an SVG on its main thread, which it never does with a photograph.
 */
export function artwork(file: string) {
  const isPng = file.endsWith('.png');
  const picture = landscape(file.replace(/\.png$/, '.svg'));
  return {
    headers: { 'Content-Type': isPng ? 'image/png' : 'image/svg+xml', 'Cache-Control': 'public, max-age=86400' },
    body: isPng ? pngOf(picture) : svgOf(picture),
  };
}
