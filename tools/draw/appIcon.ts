/** Draws the app's icon, launch picture and notification sign: `node tools/draw/appIcon.ts`. */
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';

import { chromium } from 'playwright-core';

import { stem, strides } from '../../src/ui/Logo/paths.ts';
import { line } from './shapes.ts';

const folder = join(import.meta.dirname, '../../assets/app');
const letter = (a: string, b: string) => line(stem, a, 15) + line(strides, b, 15);
const mark = letter('#30D1B9', '#F07561');

/** The letter fills a square of 100; `share` of the picture's width is left for it. */
const pictures = {
  'icon.png': { size: 1024, share: 1, drawing: mark, background: '#161616' },
  // Launchers cut the outer third away in a shape of their own.
  'icon-foreground.png': { size: 1024, share: 0.66, drawing: mark },
  'splash.png': { size: 512, share: 1, drawing: mark },
  // Android shows its outline only, in one colour.
  'notification.png': { size: 96, share: 1.3, drawing: letter('#FFFFFF', '#FFFFFF') },
};

mkdirSync(folder, { recursive: true });
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
const page = await browser.newPage();
for (const [file, { size, share, drawing, ...rest }] of Object.entries(pictures)) {
  const background = 'background' in rest ? rest.background : 'transparent';
  const scale = (size * share) / 100;
  const start = (size * (1 - share)) / 2;
  await page.setViewportSize({ width: size, height: size });
  await page.setContent(
    `<body style="margin:0;background:${background}"><svg width="${size}" height="${size}" style="display:block">
      <g transform="translate(${start} ${start}) scale(${scale})">${drawing}</g></svg>`,
  );
  await page.screenshot({ path: join(folder, file), omitBackground: true });
}
await browser.close();
