import { type CDPSession, chromium, type Page } from 'playwright-core';

import { startBackend } from '../e2e/support/backend.ts';
import { findChromium } from '../e2e/support/chromium.ts';
import { compressedKilobytes, firstScripts, whenContentShows } from '../e2e/support/start.ts';
import { createWorld, signInByTokens } from '../e2e/support/world.ts';
import { buildWebApp } from './webBuild.ts';

/** `npm run bench`: how the production web app feels in a Chromium slowed four times. It judges nothing. */
const SLOWED = 4;
const STARTS = 5;
const PHONE = { width: 360, height: 640 };

const backend = await startBackend(buildWebApp());
const browser = await chromium.launch({ executablePath: findChromium() ?? undefined });

async function openPhone(): Promise<{ page: Page; cdp: CDPSession }> {
  const page = await (await browser.newContext({ viewport: PHONE })).newPage();
  const cdp = await page.context().newCDPSession(page);
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  return { page, cdp };
}

const print = (what: string, value: number, unit: string) =>
  console.log(`${what.padEnd(52)} ${value.toFixed(value < 10 ? 1 : 0).padStart(6)} ${unit}`);

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!;

/** Times are read in the page: asking it for its elements while it starts would itself take a slowed browser long. */
async function measureStart() {
  const times: number[] = [];
  let size = 0;
  for (let run = 0; run < STARTS; run++) {
    const { page } = await openPhone();
    await page.goto(backend.address, { waitUntil: 'commit' });
    times.push(await whenContentShows(page));
    // It is the first thing with any content.
    await page.getByTestId('welcome-screen').waitFor();
    size = compressedKilobytes(await firstScripts(page));
    await page.context().close();
  }
  print('compressed JavaScript before the welcome screen', size, 'KB');
  print('time to the welcome screen', median(times), 'ms');
}

async function measureTab() {
  const { page } = await openPhone();
  const world = await createWorld(backend.address);
  await signInByTokens(page, world, 'ana');
  await page.goto(`${backend.address}/?world=${world.world}`);
  const tab = page.getByTestId('train-tab');
  await tab.waitFor();
  await page.waitForTimeout(3000);
  const shown = page.evaluate(whenWeekShowsAfterPress);
  await tab.click();
  print('time to open the Train tab', await shown, 'ms');
}

/** Runs in the page: how long after the next press the first week's card can be seen. */
function whenWeekShowsAfterPress(): Promise<number> {
  return new Promise((resolve) => {
    const look = (pressed: number) => {
      const card = document.querySelector('[data-testid^="week-overview-card"]');
      if (card?.checkVisibility({ visibilityProperty: true })) resolve(performance.now() - pressed);
      else requestAnimationFrame(() => look(pressed));
    };
    document.addEventListener('click', ({ timeStamp }) => look(timeStamp), { capture: true, once: true });
  });
}

async function measureScrolling() {
  const { page } = await openPhone();
  await page.goto(`${backend.address}/?gallery=rows`);
  await page.getByText('Morning run 1', { exact: true }).waitFor();
  const frames = await page.evaluate(scrollThrough);
  const long = frames.filter((ms) => ms > 25).length;
  print(
    'frames a second while scrolling 2,000 rows',
    (1000 * frames.length) / frames.reduce((a, b) => a + b, 0),
    'fps',
  );
  print('frames above 25 ms', (100 * long) / frames.length, '%');
}

/** Runs in the page: scrolls for five seconds and answers how long each frame took. */
async function scrollThrough(): Promise<number[]> {
  const list = [...document.querySelectorAll('div')].find(
    (element) => element.scrollHeight > 10_000 && getComputedStyle(element).overflowY !== 'visible',
  )!;
  const frames: number[] = [];
  let last = performance.now();
  const end = last + 5000;
  while (last < end) {
    await new Promise(requestAnimationFrame);
    list.scrollTop += 20;
    const now = performance.now();
    frames.push(now - last);
    last = now;
  }
  return frames.slice(10);
}

async function measureLiveFigure() {
  const { page, cdp } = await openPhone();
  await cdp.send('Performance.enable');
  await page.goto(`${backend.address}/?gallery=live`);
  const stopwatch = page.getByTestId('stopwatch');
  await stopwatch.waitFor();
  await page.waitForTimeout(1000);
  const busy = async () =>
    (await cdp.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'TaskDuration')!.value;
  const count = async () => Number(await stopwatch.textContent());
  const [busyBefore, before] = [await busy(), await count()];
  await page.waitForTimeout(5000);
  print(
    'main thread per update of a live figure',
    (1000 * ((await busy()) - busyBefore)) / ((await count()) - before),
    'ms',
  );
}

try {
  for (const measure of [measureStart, measureTab, measureScrolling, measureLiveFigure]) {
    await measure().catch((error: Error) => console.log(`${measure.name}: ${error.message.split('\n')[0]}`));
  }
} finally {
  await browser.close();
  backend.stop();
}
