import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';

import type { Page } from 'playwright-core';

import { screens } from '../e2e/screens/index.ts';
import { startBackend } from '../e2e/support/backend.ts';
import { launchBrowser, lendPhones, SMALL_PHONE } from '../e2e/support/phone.ts';
import { scrollToEnd, showScreen } from '../e2e/support/screen.ts';
import { buildWebApp } from './webBuild.ts';

/**
 * `npm run screens [-- name …]`: pictures of every screen whose name holds one of these, light on iOS and dark
 * on Android, and of its end where it scrolls. Sheets show them ten at a time.
 */
const FOLDER = '.cache/screens';
const AT_ONCE = 4;
const COLUMNS = 5;
const PER_SHEET = 10;
const GAP = 12;
/** For pictures that fade in and sheets that slide. */
const SETTLING_MS = 500;

interface Picture {
  title: string;
  file: string;
}

const names = process.argv.slice(2);
const wanted = screens.filter(({ name }) => names.length === 0 || names.some((part) => name.includes(part)));
if (wanted.length === 0) throw new Error(`No such screen. There are:\n${screens.map(({ name }) => name).join('\n')}`);

const fileName = (text: string) => text.replace(/\W+/g, '-');
const backend = await startBackend(buildWebApp());
const browser = await launchBrowser();
const { withPhone } = lendPhones(browser);

async function takePictures(page: Page, entry: (typeof screens)[number], theme: 'light' | 'dark'): Promise<Picture[]> {
  await page.emulateMedia({ colorScheme: theme });
  const take = async (title: string) => {
    const file = join(FOLDER, `${fileName(title)}.png`);
    await page.waitForTimeout(SETTLING_MS);
    await page.screenshot({ path: file });
    return { title, file };
  };
  try {
    await showScreen(page, backend.address, { platform: theme === 'light' ? 'ios' : 'android', ...entry });
    const pictures = [await take(`${entry.name} ${theme}`)];
    if (theme === 'dark' && (await scrollToEnd(page))) pictures.push(await take(`${entry.name} end`));
    return pictures;
  } catch (error) {
    console.error(`${entry.name}: ${error}`);
    process.exitCode = 1;
    return [await take(`${entry.name} FAILED`)];
  }
}

async function writeSheet(pictures: Picture[], file: string) {
  const width = Math.min(COLUMNS, pictures.length) * (SMALL_PHONE.width + GAP) + GAP;
  const page = await browser.newPage({ viewport: { width, height: SMALL_PHONE.height } });
  const figures = pictures.map(
    ({ title, file }) => `<div>${title}<br><img src="data:image/png;base64,${readFileSync(file, 'base64')}"></div>`,
  );
  await page.setContent(`
    <body style="margin:${GAP}px; display:grid; grid-template-columns:repeat(auto-fill, ${SMALL_PHONE.width}px);
      gap:${GAP}px; background:#6b7280; color:#fff; font:16px/24px sans-serif">${figures.join('')}</body>`);
  await page.screenshot({ path: file, fullPage: true });
  await page.close();
  console.log(`${file}: ${[...new Set(pictures.map(({ title }) => title.split(' ')[0]))].join(', ')}`);
}

try {
  const jobs = wanted.flatMap((entry) => (['light', 'dark'] as const).map((theme) => ({ entry, theme })));
  const taken: Picture[][] = [];
  const waiting = jobs.entries();
  const work = async () => {
    for (const [index, { entry, theme }] of waiting)
      taken[index] = await withPhone((page) => takePictures(page, entry, theme));
  };
  await Promise.all(Array.from({ length: AT_ONCE }, work));

  // Named after what was asked for, so that those who share a checkout keep their own.
  const sheets = join(FOLDER, 'sheets', fileName(names.join(' ')).slice(0, 80) || 'all');
  rmSync(sheets, { recursive: true, force: true });
  mkdirSync(sheets, { recursive: true });
  const pictures = taken.flat();
  for (let sheet = 1; pictures.length > 0; sheet++) {
    await writeSheet(pictures.splice(0, PER_SHEET), join(sheets, `${sheet}.png`));
  }
} finally {
  await browser.close();
  backend.stop();
}
