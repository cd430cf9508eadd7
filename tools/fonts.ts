import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { basename, join } from 'node:path';

import { ALPHABETS } from '../src/ui/fonts/alphabets.ts';

// `npm run fonts`: cuts the phones' fonts down for the browser, and compresses them.
const FONTS = 'assets/fonts';
const FOR_BROWSERS = join(FONTS, 'web');

/** What a browser applies unasked, and figures of equal width. The stylistic sets would double the size. */
const keepFeatures = ['calt', 'ccmp', 'clig', 'kern', 'liga', 'locl', 'mark', 'mkmk', 'rlig', 'tnum'];

// The package has no types.
const subsetFont: (font: Buffer, letters: string, options: object) => Promise<Buffer> = createRequire(import.meta.url)(
  'subset-font',
);

const lettersFrom = ([first, last]: readonly [number, number]) =>
  String.fromCodePoint(...Array.from({ length: last - first + 1 }, (_, index) => first + index));

mkdirSync(FOR_BROWSERS, { recursive: true });
for (const file of readdirSync(FONTS).filter((name) => name.endsWith('.ttf'))) {
  const font = readFileSync(join(FONTS, file));
  for (const [alphabet, ranges] of Object.entries(ALPHABETS)) {
    const part = await subsetFont(font, ranges.map(lettersFrom).join(''), { targetFormat: 'woff2', keepFeatures });
    writeFileSync(join(FOR_BROWSERS, `${basename(file, '.ttf')}-${alphabet}.woff2`), part);
  }
}
