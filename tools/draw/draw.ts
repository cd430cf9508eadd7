/** Draws the packaged pictures again: `npx node tools/draw/draw.ts [part of a file name]`. */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import { chromium } from 'playwright-core';

import { findChromium } from '../../e2e/support/chromium.ts';
import { artwork } from './artwork.ts';
import { devicePictures } from './devices.ts';
import { facePictures } from './faces.ts';
import { momentPictures } from './moments.ts';
import { communityPhotos } from './photos.ts';
import type { Picture } from './picture.ts';
import { planPictures } from './plans.ts';
import { storyPictures } from './stories.ts';
import { tourPictures } from './tours.ts';
import { welcomePictures } from './welcome.ts';

const assets = join(import.meta.dirname, '../../assets');
const pictures: readonly Picture[] = [
  planPictures,
  welcomePictures,
  storyPictures,
  facePictures,
  devicePictures,
  momentPictures,
  tourPictures,
  communityPhotos,
  artwork,
].flat();

const faces = { 'Manrope-ExtraBold': 800, 'Manrope-Bold': 700, 'Inter-Regular': 400, 'Inter-SemiBold': 600 };
const fonts = Object.entries(faces).map(([face, weight]) => {
  const data = readFileSync(join(assets, 'fonts', `${face}.ttf`), 'base64');
  return `@font-face{font-family:${face.split('-')[0]};font-weight:${weight};src:url(data:font/ttf;base64,${data})}`;
});

const wanted = pictures.filter(({ file }) => file.includes(process.argv[2] ?? ''));
const browser = await chromium.launch({ executablePath: findChromium() ?? undefined });
const page = await browser.newPage();
await page.setContent(`<style>${fonts.join('')}body{margin:0}svg{display:block}</style><div></div>`);
await page.evaluate(() => Promise.all([...document.fonts].map((face) => face.load())));
const devtools = await page.context().newCDPSession(page);
await devtools.send('Emulation.setDefaultBackgroundColorOverride', { color: { r: 0, g: 0, b: 0, a: 0 } });

for (const { file, width, height, draw, quality = 82 } of wanted) {
  await page.setViewportSize({ width, height });
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${draw()}</svg>`;
  await page.evaluate((drawing) => void (document.querySelector('div')!.innerHTML = drawing), svg);
  const { data } = await devtools.send('Page.captureScreenshot', { format: 'webp', quality });
  const path = join(assets, 'images', file);
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, Buffer.from(data, 'base64'));
}
await browser.close();
console.log(`${wanted.length} pictures drawn`);
