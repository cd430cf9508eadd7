import assert from 'node:assert/strict';
import { after, afterEach, before } from 'node:test';

import type { Browser, Page } from 'playwright-core';

import type { WorldWishes } from '../../server/dev/newWorld.ts';
import type { ScreenEntry } from '../screens/entry.ts';
import { launchApp, launchBrowser, newPhone, type PhoneOptions, wipe } from './phone.ts';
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

let shared: ReturnType<typeof startBrowser> | undefined;

/** One browser for all files of a process. An uncaught error on one of a test's phones fails it. */
export const useBrowser = () => (shared ??= startBrowser());

function startBrowser() {
  let browser: Browser;
  /** Wiped phones, by time zone. The browser keeps their compiled code, which halves the work of a start. */
  const free: Record<string, Page[]> = {};
  /** The test's phones, and where they go after it. */
  const inUse = new Map<Page, Page[]>();
  before(async () => {
    browser = await launchBrowser();
  });
  afterEach(async (test) => {
    const phones = [...inUse];
    inUse.clear();
    const errors = phones.flatMap(([page]) => takePageErrors(page));
    // A failed test may have left anything behind.
    const canStay = 'passed' in test && test.passed && errors.length === 0;
    if (!canStay) await Promise.all(phones.map(([page]) => describe(page)));
    await Promise.all(phones.map(([page, others]) => (canStay ? giveBack(page, others) : page.context().close())));
    assert.ok(errors.length === 0, `Uncaught in the page:\n${errors.map((error) => error.stack || error).join('\n')}`);
  });
  after(() => browser?.close());

  /** Where a failed test got stuck. */
  async function describe(page: Page) {
    const text = await page.innerText('body', { timeout: 5000 }).catch(String);
    console.log(`The phone at ${page.url()} shows:\n${text.slice(0, 1000)}`);
  }

  async function giveBack(page: Page, others: Page[]) {
    await page.unrouteAll();
    await wipe(page);
    takePageErrors(page);
    others.push(page);
  }

  async function borrowPhone({ theme = 'light', motion, timeZone }: PhoneOptions): Promise<Page> {
    const others = (free[timeZone ?? ''] ??= []);
    const page = others.pop() ?? (await newWatchedPhone(timeZone));
    inUse.set(page, others);
    await page.emulateMedia({ colorScheme: theme, reducedMotion: motion ? 'no-preference' : 'reduce' });
    return page;
  }

  async function newWatchedPhone(timeZone?: string): Promise<Page> {
    const page = await newPhone(browser, { timeZone });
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
    const page = await borrowPhone(options);
    await launchApp(page, world, options);
    return page;
  }

  /** Begins a test at an entry of the table of screens: `await openApp.at(train.paceOffer)`. */
  openApp.at = async (
    entry: ScreenEntry,
    options: Pick<PhoneOptions, 'theme' | 'motion' | 'timeZone' | 'rests'> = {},
  ) => {
    const page = await borrowPhone(options);
    return { page, world: await showScreen(page, ADDRESS, { ...entry, ...options }) };
  };
  return openApp;
}
