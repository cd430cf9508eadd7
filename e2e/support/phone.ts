import { type Browser, chromium, type Page } from 'playwright-core';

import type { FeatureFlag } from '../../src/services/flags/keys.ts';
import { findChromium } from './chromium.ts';
import { signInByTokens, type World } from './world.ts';

export const SMALL_PHONE = { width: 360, height: 640 };

export type Gates = Partial<Record<FeatureFlag, boolean>>;

export interface PhoneOptions {
  /** Name of the ready-made runner who is signed in; signed out when missing. */
  as?: string;
  /** Path of a link that opens the app. */
  path?: string;
  theme?: 'light' | 'dark';
  /** iOS when missing. */
  platform?: 'ios' | 'android';
  /** Gates that differ from those of a local build. */
  flags?: Gates;
  /** Animations run, as on most phones. Without it things come and go at once. */
  motion?: boolean;
  /**
   * Has idle moments, in which the app loads its other tabs and screens before they are opened. That takes as much
   * again as the start, so it is for long journeys, and for what the tabs behind may send or keep.
   */
  rests?: boolean;
  /** This machine's when missing. */
  timeZone?: string;
}

/** Chromium heeds one such list only, so this takes the place of Playwright's. */
const UNWANTED_FEATURES = [
  // For each new phone it would draw its own toolbar as web pages, at half the cost of starting the app.
  ...['WebUIOmniboxPopup', 'WebUIOmniboxAimPopup', 'WebUIOmniboxFullPopup', 'InitialWebUI', 'WebUIReloadButton'],
  ...['PreloadTopChromeWebUI', 'SpareRendererForSitePerProcess'],
  // Of Playwright's, those that bear on these tests.
  ...['PaintHolding', 'HttpsUpgrades', 'DestroyProfileOnBrowserClose', 'AvoidUnnecessaryBeforeUnloadCheckSync'],
  ...['MediaRouter', 'OptimizationHints', 'PreconnectToSearch', 'NetworkTimeServiceQuerying'],
];

/**
 * No start in a test lives long enough to earn back what optimising its code costs. And where a library throws as it
 * loads, its whole text would be read again to tell the line.
 */
const SHORT_LIVES = '--js-flags=--no-maglev --no-opt --no-enable-lazy-source-positions';

/** Between whole pixels, as on a phone. Otherwise words run together: "YourPlan". */
const PHONE_LETTERS = '--font-render-hinting=none';

/** For measurements, `optimises` keeps the code as quick as it gets. */
export const launchBrowser = ({ optimises = false } = {}): Promise<Browser> =>
  chromium.launch({
    executablePath: findChromium() ?? undefined,
    args: [`--disable-features=${UNWANTED_FEATURES}`, PHONE_LETTERS, ...(optimises ? [] : [SHORT_LIVES])],
  });

/** On a machine that is busy with other things too, a start may take half a minute. */
const LONGEST_WAIT_MS = 90_000;

/** A small touch phone of its own, on which nothing runs yet. */
export async function newPhone(browser: Browser, { theme = 'light', motion, timeZone }: PhoneOptions): Promise<Page> {
  const context = await browser.newContext({
    viewport: SMALL_PHONE,
    isMobile: true,
    hasTouch: true,
    colorScheme: theme,
    timezoneId: timeZone,
    reducedMotion: motion ? 'no-preference' : 'reduce',
  });
  context.setDefaultTimeout(LONGEST_WAIT_MS);
  return context.newPage();
}

/** Starts the app in this world, on a phone whose clock shows the world's time. */
export async function launchApp(page: Page, world: World, options: PhoneOptions): Promise<void> {
  const { as, path = '/', flags, platform, rests = false } = options;
  const tokens = as ? await signInByTokens(page, world, as) : undefined;
  const states = await page.addInitScript(setUpPhone, {
    clock: { simulated: world.now, real: world.createdAt, rate: 1 },
    flags: { gates: flags ?? {} },
    phone: platform === 'android' ? { platform, apiLevel: 35 } : {},
    system: { isBusy: !rests },
  });
  const address = new URL(path, world.address);
  address.searchParams.set('world', world.world);
  await page.goto(address.href);
  await Promise.all([tokens?.dispose(), states.dispose()]);
}

/**
 * Lends phones, one borrower at a time, and wipes them in between. The browser then keeps the app's compiled code,
 * which makes a start several times quicker than on a new phone.
 */
export function lendPhones(browser: Browser) {
  const free: Page[] = [];
  const borrow = async () => free.pop() ?? (await newPhone(browser, {}));
  const giveBack = (page: Page) =>
    wipe(page).then(
      () => void free.push(page),
      () => page.context().close(),
    );
  async function withPhone<T>(use: (page: Page) => Promise<T>): Promise<T> {
    const page = await borrow();
    try {
      return await use(page);
    } finally {
      await giveBack(page);
    }
  }
  return { borrow, giveBack, withPhone };
}

export async function wipe(page: Page) {
  const opened = page.context().pages();
  await Promise.all(opened.map((other) => other !== page && other.close()));
  const { origin } = new URL(page.url());
  // An address without the app, so that nothing is stored anew.
  await page.goto(`${origin}/w/main/outbox`);
  // The page keeps a copy, which hears only later of what the browser deletes.
  await page.evaluate(() => localStorage.clear());
  const session = await page.context().newCDPSession(page);
  await session.send('Storage.clearDataForOrigin', { origin, storageTypes: 'local_storage,indexeddb' });
  await session.detach();
}

/** Runs in the page, before the app: the simulated phone's first states. */
function setUpPhone(states: Record<string, object>) {
  for (const [name, state] of Object.entries(states)) {
    localStorage.setItem(`simulated-phone.${name}`, JSON.stringify(state));
  }
}

/** The app's own files still load, as on a phone, and the state outlives a relaunch. */
export const goOffline = (page: Page) => page.evaluate(() => window.device.network.set({ state: 'offline' }));
export const goOnline = (page: Page) => page.evaluate(() => window.device.network.set({ state: 'online' }));

/** Changes gates while the app runs. */
export const setFlags = (page: Page, flags: Gates) =>
  page.evaluate(
    (gates) => gates.forEach(([name, isOn]) => window.device.flags.setGate(name, isOn)),
    Object.entries(flags),
  );

const WRITING_MS = 200;

/** The runner leaves the app, the system ends it, and it is opened again. `page.reload()` is a crash instead. */
export async function relaunch(page: Page): Promise<void> {
  await page.evaluate(() => window.device.system.set({ appState: 'background' }));
  await page.waitForTimeout(WRITING_MS);
  await page.reload();
}
