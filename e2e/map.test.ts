import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { map } from './screens/map.ts';
import { goOffline, goOnline, useBrowser } from './support/page.ts';
import { until } from './support/until.ts';

const openApp = useBrowser();

const start = (page: Page) => page.locator('.maplibregl-marker').first();

/** How many of the map's pixels have the route's colour. */
const routePixels = (page: Page) =>
  page.locator('canvas').evaluate((canvas: HTMLCanvasElement) => {
    const copy = new OffscreenCanvas(canvas.width, canvas.height).getContext('2d')!;
    copy.drawImage(canvas, 0, 0);
    const { data } = copy.getImageData(0, 0, canvas.width, canvas.height);
    let count = 0;
    for (let at = 0; at < data.length; at += 4) if (data[at]! - data[at + 2]! > 100) count++;
    return count;
  });

test('without the map service the route is still drawn, zoomed and found again', async () => {
  const { page } = await openApp.at({ ...map.route, faults: [{ path: 'map/style.json', times: 9, status: 503 }] });
  await until(async () => (await routePixels(page)) > 1000);
  const fitted = (await start(page).boundingBox())!;
  const moved = async () => Math.abs((await start(page).boundingBox())!.x - fitted.x);

  await page.getByRole('button', { name: 'Zoom out' }).tap();
  await until(async () => (await moved()) > 50);
  await page.getByRole('button', { name: 'Show the whole route' }).tap();
  await until(async () => (await moved()) < 1);
});

test('a map that was opened without a signal gets its streets once that is back', async () => {
  const { page } = await openApp.at({ ...map.route, faults: [{ path: 'map/style.json', times: 1, status: 503 }] });
  await until(async () => (await routePixels(page)) > 1000);
  await goOffline(page);
  const tile = page.waitForResponse((response) => response.url().endsWith('.pbf'));
  await goOnline(page);
  await tile;
});
