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
}

export const launchBrowser = (): Promise<Browser> => chromium.launch({ executablePath: findChromium() ?? undefined });

/** A small touch phone of its own, on which nothing runs yet. */
export async function newPhone(browser: Browser, { theme = 'light', motion }: PhoneOptions): Promise<Page> {
  const context = await browser.newContext({
    viewport: SMALL_PHONE,
    isMobile: true,
    hasTouch: true,
    colorScheme: theme,
    reducedMotion: motion ? 'no-preference' : 'reduce',
  });
  return context.newPage();
}

/** Starts the app in this world, on a phone whose clock shows the world's time. */
export async function launchApp(page: Page, world: World, options: PhoneOptions): Promise<void> {
  const { as, path = '/', flags, platform } = options;
  if (as) await signInByTokens(page, world, as);
  await page.addInitScript(setUpPhone, {
    clock: { simulated: world.now, real: world.createdAt, rate: 1 },
    flags: { gates: flags ?? {} },
    phone: platform === 'android' ? { platform, apiLevel: 35 } : {},
  });
  const address = new URL(path, world.address);
  address.searchParams.set('world', world.world);
  await page.goto(address.href);
}

/** Runs in the page, before the app: the simulated phone's first states, which a relaunch leaves as they are by then. */
function setUpPhone(states: Record<string, object>) {
  if (window !== window.top) return;
  for (const [name, state] of Object.entries(states)) {
    const key = `simulated-phone.${name}`;
    if (!localStorage.getItem(key)) localStorage.setItem(key, JSON.stringify(state));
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
