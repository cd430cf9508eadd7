import type { Page } from 'playwright-core';

import type { WorldWishes } from '../../server/dev/newWorld.ts';

const TOKENS = 'secure.CognitoIdentityServiceProvider.local-web-client';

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
  /** The world's time when it was made, and the real time then. */
  now: number;
  createdAt: number;
  accounts: Record<string, Account>;
}

async function post(address: string, body: object, headers: Record<string, string> = {}): Promise<Response> {
  const answer = await fetch(address, { method: 'POST', headers, body: JSON.stringify(body) });
  if (!answer.ok) throw new Error(`${address}: ${await answer.text()}`);
  return answer;
}

/** The app greets on these, with a sheet that would cover whatever a test looks at. */
const SPECIAL_DAYS = /-(12-2[45]|01-01|02-1[2-5])T/;
const WEEK_MS = 7 * 24 * 60 * 60 * 1000;

/** The first such moment from now on, week by week, that is on none of them. */
function ordinaryTime(time = Date.now()): number {
  const local = new Date(time - new Date(time).getTimezoneOffset() * 60_000);
  return SPECIAL_DAYS.test(local.toISOString()) ? ordinaryTime(time + WEEK_MS) : time;
}

/** A world of its own on the backend at this address, with the ready-made runners. */
export async function createWorld(backend: string, wishes: WorldWishes = {}): Promise<World> {
  const answer = await post(`${backend}/dev/worlds`, { ...wishes, now: wishes.now ?? ordinaryTime() });
  return { ...((await answer.json()) as World), createdAt: Date.now() };
}

/** Steers a world while the app runs: `tell(world, 'faults', { operation: 'UpdateWorkout', times: 1, status: 500 })`. */
export const tell = (world: World, route: 'clock' | 'faults' | 'act', body: object) =>
  post(`${world.address}/dev/${route}`, body);

/** Lets the backend answer as usual again. */
export const clearFaults = (world: World) => fetch(`${world.address}/dev/faults`, { method: 'DELETE' });

export function accountOf(world: World, name: string): Account {
  const account = world.accounts[name];
  if (!account) throw new Error(`No account "${name}"`);
  return account;
}

/** Sends a query or a mutation as one of the world's runners, and answers its data. */
export async function ask<Data>(world: World, as: string, query: string, variables?: object): Promise<Data> {
  const headers = { authorization: accountOf(world, as).idToken };
  const answer = await post(`${world.address}/graphql`, { query, variables }, headers);
  const { data, errors } = (await answer.json()) as { data: Data; errors?: { message: string }[] };
  if (errors) throw new Error(`${query}: ${errors[0]?.message}`);
  return data;
}

/** Opens the app signed in, without the sign-in screens. To be called before the page is. */
export function signInByTokens(page: Page, world: World, name: string) {
  return page.addInitScript(plantTokens, { prefix: TOKENS, account: accountOf(world, name) });
}

/** Runs in the page, before the app: leaves the tokens where a sign-in would have put them, once. */
function plantTokens({ prefix, account }: { prefix: string; account: Account }) {
  if (localStorage.getItem('signed-in-by-test')) return;
  localStorage.setItem('signed-in-by-test', 'yes');
  localStorage.setItem(`${prefix}.LastAuthUser`, account.id);
  for (const name of ['idToken', 'accessToken', 'refreshToken'] as const) {
    localStorage.setItem(`${prefix}.${account.id}.${name}`, account[name]);
  }
}
