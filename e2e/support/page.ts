import { after, before } from 'node:test';

import { type Browser, chromium, type Page } from 'playwright-core';

import { findChromium } from './chromium.ts';
import { createWorld as createWorldAt, signInByTokens, type World } from './world.ts';

export { tell, type World } from './world.ts';

/** Where the backend under test answers; the runner starts it and says so. */
const ADDRESS = process.env.E2E_ADDRESS ?? 'http://localhost:4100';
const SMALL_PHONE = { width: 360, height: 640 };

export const createWorld = (settings?: object): Promise<World> => createWorldAt(ADDRESS, settings);

interface PhoneOptions {
  /** Name of the ready-made runner who is signed in; signed out when missing. */
  as?: string;
  /** Path of a link that opens the app. */
  path?: string;
  theme?: 'light' | 'dark';
}

/** One browser for the tests of a file, closed after them. */
export function useBrowser() {
  let browser: Browser;
  before(async () => {
    browser = await chromium.launch({ executablePath: findChromium() ?? undefined });
  });
  after(() => browser?.close());

  /** A small phone of its own, with the app opened in this world. */
  return async function openApp(world: World, { as, path = '/', theme = 'light' }: PhoneOptions = {}): Promise<Page> {
    const context = await browser.newContext({ viewport: SMALL_PHONE, colorScheme: theme, reducedMotion: 'reduce' });
    const page = await context.newPage();
    if (as) await signInByTokens(page, world, as);
    page.on('pageerror', (error) => console.error(`Error in the page: ${error.stack}`));
    const address = new URL(path, ADDRESS);
    address.searchParams.set('world', world.world);
    await page.goto(address.href);
    return page;
  };
}
