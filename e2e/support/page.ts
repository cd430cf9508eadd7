import { after, before } from 'node:test';

import { type Browser, chromium, type Page } from 'playwright-core';

import { findChromium } from './chromium.ts';

/** Where the backend under test answers; the runner starts it and says so. */
const ADDRESS = process.env.E2E_ADDRESS ?? 'http://localhost:4100';
const TOKENS = 'secure.CognitoIdentityServiceProvider.local-web-client';
const SMALL_PHONE = { width: 360, height: 640 };

interface Account {
  id: string;
  email: string;
  idToken: string;
  accessToken: string;
  refreshToken: string;
}

/** Everything that one test changes: accounts, plans, community, time. */
export interface World {
  world: string;
  address: string;
  now: number;
  accounts: Record<string, Account>;
}

export async function createWorld(settings: object = {}): Promise<World> {
  const answer = await fetch(`${ADDRESS}/dev/worlds`, { method: 'POST', body: JSON.stringify(settings) });
  if (!answer.ok) throw new Error(`No world: ${await answer.text()}`);
  return (await answer.json()) as World;
}

/** Steers a world while the app runs: `await tell(world, 'faults', { operation: 'UpdateWorkout', times: 1, status: 500 })`. */
export async function tell(world: World, route: 'clock' | 'faults' | 'act', body: object): Promise<void> {
  const answer = await fetch(`${world.address}/dev/${route}`, { method: 'POST', body: JSON.stringify(body) });
  if (!answer.ok) throw new Error(`${route}: ${await answer.text()}`);
}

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
  async function openApp(world: World, { as, path = '/', theme = 'light' }: PhoneOptions = {}): Promise<Page> {
    const context = await browser.newContext({ viewport: SMALL_PHONE, colorScheme: theme, reducedMotion: 'reduce' });
    const account = as ? world.accounts[as] : undefined;
    if (as && !account) throw new Error(`No account "${as}"`);
    if (account) await context.addInitScript(signIn, { prefix: TOKENS, account });
    const page = await context.newPage();
    page.on('pageerror', (error) => console.error(`Error in the page: ${error.stack}`));
    const address = new URL(path, ADDRESS);
    address.searchParams.set('world', world.world);
    await page.goto(address.href);
    return page;
  }

  return openApp;
}

/** Runs in the page, before the app: leaves the tokens where a sign-in would have put them, once. */
function signIn({ prefix, account }: { prefix: string; account: Account }) {
  if (localStorage.getItem('signed-in-by-test')) return;
  localStorage.setItem('signed-in-by-test', 'yes');
  localStorage.setItem(`${prefix}.LastAuthUser`, account.id);
  for (const name of ['idToken', 'accessToken', 'refreshToken'] as const) {
    localStorage.setItem(`${prefix}.${account.id}.${name}`, account[name]);
  }
}
