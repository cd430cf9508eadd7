import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

import { type CDPSession, chromium, type Page } from 'playwright-core';

import { findChromium } from '../e2e/support/chromium.ts';
import { createWorld, signInByTokens } from '../e2e/support/world.ts';
import { buildWebApp } from './webBuild.ts';

/** `npm run bench`: how the production web app feels in a Chromium slowed four times. It judges nothing. */
const SLOWED = 4;
const PORT = 4190;
const ADDRESS = `http://localhost:${PORT}`;
const PHONE = { width: 360, height: 640 };

const data = mkdtempSync(join(tmpdir(), 'kelvo-bench-'));
const site = buildWebApp();
const backend = spawn('node', ['server/main.ts', '--port', String(PORT), '--data', data, '--site', site]);
while (!(await fetch(ADDRESS).catch(() => null))?.ok) await new Promise((resolve) => setTimeout(resolve, 100));
const browser = await chromium.launch({ executablePath: findChromium() ?? undefined });

async function openPhone(): Promise<{ page: Page; cdp: CDPSession }> {
  const page = await (await browser.newContext({ viewport: PHONE })).newPage();
  const cdp = await page.context().newCDPSession(page);
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  return { page, cdp };
}

const print = (what: string, value: number, unit: string) =>
  console.log(`${what.padEnd(52)} ${value.toFixed(value < 10 ? 1 : 0).padStart(6)} ${unit}`);

async function measureStart() {
  const { page } = await openPhone();
  let bytes = 0;
  const counted: Promise<unknown>[] = [];
  page.on('response', (answer) => {
    if (!/\.js$/.test(new URL(answer.url()).pathname)) return;
    counted.push(answer.body().then((body) => (bytes += gzipSync(body).length)));
  });
  const start = performance.now();
  await page.goto(ADDRESS);
  await page.getByTestId('welcome-screen').waitFor();
  const took = performance.now() - start;
  await Promise.all([...counted]);
  print('compressed JavaScript before the welcome screen', bytes / 1000, 'KB');
  print('time to the welcome screen', took, 'ms');
}

async function measureTab() {
  const { page } = await openPhone();
  const world = await createWorld(ADDRESS);
  await signInByTokens(page, world, 'ana');
  await page.goto(`${ADDRESS}/?world=${world.world}`);
  const tab = page.getByTestId('train-tab');
  await tab.waitFor();
  await page.waitForTimeout(3000);
  const start = performance.now();
  await tab.click();
  await page
    .getByTestId(/^week-overview-card/)
    .first()
    .waitFor();
  print('time to open the Train tab', performance.now() - start, 'ms');
}

async function measureScrolling() {
  const { page } = await openPhone();
  await page.goto(`${ADDRESS}/?gallery=rows`);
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
  await page.goto(`${ADDRESS}/?gallery=live`);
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
  backend.kill();
  rmSync(data, { recursive: true, force: true });
}
