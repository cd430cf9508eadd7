import { gzipSync } from 'node:zlib';

import type { Page } from 'playwright-core';

/** Milliseconds from the page's start until it shows its first text or picture. */
const whenContentShows = (page: Page): Promise<number> =>
  page.evaluate(
    () =>
      new Promise((resolve) => {
        new PerformanceObserver((entries) => {
          const [content] = entries.getEntriesByName('first-contentful-paint');
          if (content) resolve(content.startTime);
        }).observe({ type: 'paint', buffered: true });
      }),
  );

/** The JavaScript that the page asked for until then. */
export async function firstScripts(page: Page): Promise<string[]> {
  const addresses = await page.evaluate(
    (shown) => performance.getEntriesByType('resource').flatMap((file) => (file.startTime < shown ? file.name : [])),
    await whenContentShows(page),
  );
  const scripts = new Set(addresses.filter((address) => new URL(address).pathname.endsWith('.js')));
  return Promise.all([...scripts].map(async (address) => (await fetch(address)).text()));
}

export const compressedKilobytes = (scripts: string[]): number =>
  scripts.reduce((sum, script) => sum + gzipSync(script).length / 1000, 0);

/** The files that these scripts fetch when they load the module of this name on demand. */
export async function scriptsOfPart(page: Page, scripts: string[], name: string): Promise<string[]> {
  const [list] = new RegExp(`\\["[^"]+/${name}-[^\\]]+\\]`).exec(scripts.join())!;
  const files: string[] = JSON.parse(list);
  return Promise.all(files.map(async (file) => (await fetch(new URL(file, page.url()))).text()));
}
