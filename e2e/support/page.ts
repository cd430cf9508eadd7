import assert from 'node:assert/strict';
import { after, afterEach, before } from 'node:test';

import type { Browser, Page } from 'playwright-core';

import type { WorldWishes } from '../../server/dev/newWorld.ts';
import type { ScreenEntry } from '../screens/entry.ts';
import { launchApp, launchBrowser, newPhone, type PhoneOptions } from './phone.ts';
import { showScreen } from './screen.ts';
import { createWorld as createWorldAt, type World } from './world.ts';

export { goOffline, goOnline, relaunch, setFlags } from './phone.ts';
export { drag, hold, swipe, touch } from './touch.ts';
export { ask, tell, type World } from './world.ts';

/** Where the backend under test answers; the runner starts it and says so. */
export const ADDRESS = process.env.E2E_ADDRESS ?? 'http://localhost:4100';

export const createWorld = (wishes?: WorldWishes): Promise<World> => createWorldAt(ADDRESS, wishes);

const uncaught = new Map<Page, Error[]>();

/** For a test that brings an uncaught error about: answers those so far, which then don't fail it. */
export const takePageErrors = (page: Page): Error[] => uncaught.get(page)?.splice(0) ?? [];

/** One browser for the tests of a file. A test's phones end with it, and an uncaught error on one of them fails it. */
export function useBrowser() {
  let browser: Browser;
  before(async () => {
    browser = await launchBrowser();
  });
  afterEach(async () => {
    const pages = [...uncaught.keys()];
    const errors = pages.flatMap(takePageErrors);
    uncaught.clear();
    await Promise.all(pages.map((page) => page.context().close()));
    assert.ok(errors.length === 0, `Uncaught in the page:\n${errors.map((error) => error.stack || error).join('\n')}`);
  });
  after(() => browser?.close());

  async function watchedPhone(options: PhoneOptions): Promise<Page> {
    const page = await newPhone(browser, options);
    uncaught.set(page, []);
    // What a screen throws is caught by the app, and only React tells of it.
    page.on('console', (message) => {
      if (message.type() === 'error' && /^\w*Error: /.test(message.text()))
        uncaught.get(page)?.push(new Error(message.text()));
    });
    return page.on('pageerror', (error) => uncaught.get(page)?.push(error));
  }

  /** A small phone of its own, with the app opened in this world. */
  async function openApp(world: World, options: PhoneOptions = {}): Promise<Page> {
    const page = await watchedPhone(options);
    await launchApp(page, world, options);
    return page;
  }

  /** Begins a test at an entry of the table of screens: `await openApp.at(train.paceOffer)`. */
  openApp.at = async (entry: ScreenEntry, options: Pick<PhoneOptions, 'theme' | 'motion' | 'timeZone'> = {}) => {
    const page = await watchedPhone(options);
    return { page, world: await showScreen(page, ADDRESS, entry) };
  };
  return openApp;
}
