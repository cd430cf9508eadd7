/** Draws the app's icons, launch picture and notification sign: `npx node tools/draw/appIcon.ts`. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { chromium } from 'playwright-core';

import { findChromium } from '../../e2e/support/chromium.ts';
import { homeIcons, letter } from './homeIcons.ts';

interface Drawing {
  size: number;
  /** How much of the picture's width the letter's square of 100 takes. */
  share: number;
  drawing: string;
}

/** Launchers cut the outer third away in a shape of their own. */
const ANDROID_SHARE = 0.66;
const { premiumlighticon, premiumdarkicon, ...others } = homeIcons;

const pictures: Record<string, Drawing> = {
  'icon.png': { size: 1024, share: 1, drawing: premiumlighticon.ground + premiumlighticon.sign },
  'icon-foreground.png': { size: 1024, share: ANDROID_SHARE, drawing: premiumlighticon.sign },
  'splash.png': { size: 512, share: 1, drawing: premiumdarkicon.sign },
  // Android shows its outline only, in one colour.
  'notification.png': { size: 96, share: 1.3, drawing: letter('#FFFFFF', '#FFFFFF') },
};
for (const [name, { ground, sign }] of Object.entries({ premiumdarkicon, ...others })) {
  pictures[`icons/${name}.png`] = { size: 1024, share: 1, drawing: ground + sign };
  pictures[`icons/${name}-foreground.png`] = { size: 1024, share: ANDROID_SHARE, drawing: sign };
  pictures[`icons/${name}-background.png`] = { size: 1024, share: ANDROID_SHARE, drawing: ground };
}

const folder = join(import.meta.dirname, '../../assets/app');
mkdirSync(join(folder, 'icons'), { recursive: true });

const browser = await chromium.launch({ executablePath: findChromium() ?? undefined });
const page = await browser.newPage();
for (const [file, { size, share, drawing }] of Object.entries(pictures)) {
  const scale = (size * share) / 100;
  const start = (size * (1 - share)) / 2;
  await page.setViewportSize({ width: size, height: size });
  await page.setContent(
    `<body style="margin:0;background:transparent"><svg width="${size}" height="${size}" style="display:block">
      <g transform="translate(${start} ${start}) scale(${scale})">${drawing}</g></svg>`,
  );
  await page.screenshot({ path: join(folder, file), omitBackground: true });
}
await browser.close();

// The app shows the icons to choose from as drawings; these two are among its pictures.
const { prideicon, santaicon23, ...drawn } = homeIcons;
for (const [name, { ground, sign }] of Object.entries(drawn)) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="32" height="32" viewBox="0 0 100 100">${ground}${sign}</svg>`;
  writeFileSync(join(folder, 'icons', `${name}.svg`), svg);
}
