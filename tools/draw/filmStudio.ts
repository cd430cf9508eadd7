import { join } from 'node:path';

import type * as Media from 'mediabunny';
import { chromium, type Page } from 'playwright-core';

import { findChromium } from '../../e2e/support/chromium.ts';

declare global {
  /** In the studio's page: makes films with the browser's own encoder. */
  const Mediabunny: typeof Media;
}

/** Opens a page that can film what is drawn on a canvas, for as long as `film` takes. */
export async function inFilmStudio<Result>(film: (page: Page) => Promise<Result>): Promise<Result> {
  const browser = await chromium.launch({ executablePath: findChromium() ?? undefined });
  try {
    const page = await browser.newPage();
    // Only a page of this machine gets the browser's encoder.
    await page.route('**/*', (request) => request.fulfill({ contentType: 'text/html', body: '' }));
    await page.goto('http://localhost');
    await page.addScriptTag({
      path: join(import.meta.dirname, '../../node_modules/mediabunny/dist/bundles/mediabunny.cjs'),
    });
    return await film(page);
  } finally {
    await browser.close();
  }
}
