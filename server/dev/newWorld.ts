import { z } from 'zod';

import { logins, startSession } from '../identity/logins.ts';
import { accountId } from '../sample/people.ts';
import { RUNNER_NAMES } from '../sample/runners/index.ts';
import { grantWishes, runnerWishes } from '../sample/wishes/index.ts';
import { worldTime } from './clock.ts';
import { changeSettings, someSettings } from './settings.ts';
import type { World, Worlds } from './worlds.ts';

export type { RunnerWishes } from '../sample/wishes/index.ts';

export const worldWishes = z.strictObject({
  now: worldTime.optional(),
  config: someSettings.default({}),
  /** Changes ready-made runners or adds new ones: {"ana": {"activeWeek": 5}, "zoe": {"plan": {"weeks": 26}}}. */
  accounts: z.record(z.string().regex(/^[a-z][a-z0-9]*$/), runnerWishes).default({}),
});

export type WorldWishes = z.input<typeof worldWishes>;

export type NewWorld = ReturnType<typeof furnish>;

/** POST /dev/worlds: a world of its own for a test, with tokens that skip the sign-in screens. */
export function createWorld(worlds: Worlds, origin: string, wishes: z.output<typeof worldWishes>): NewWorld {
  const world = worlds.create(wishes.now);
  try {
    return world.store.transaction(() => furnish(world, `${origin}/w/${world.name}`, wishes));
  } catch (error) {
    worlds.remove(world.name);
    throw error;
  }
}

function furnish(world: World, address: string, { config, accounts }: z.output<typeof worldWishes>) {
  changeSettings(world.store, config);
  const context = world.context(address);
  for (const [name, wishes] of Object.entries(accounts)) grantWishes(context, name, wishes);

  const signedIn = [...new Set([...RUNNER_NAMES, ...Object.keys(accounts)])].map((name) => {
    const login = logins(context).get(accountId(name))!;
    const refreshToken = startSession(context, login);
    const { IdToken: idToken, AccessToken: accessToken } = world.tokens.issue(context, login, refreshToken);
    return [name, { id: login.id, email: login.email, idToken, accessToken, refreshToken }] as const;
  });
  return { world: world.name, address, now: context.now(), accounts: Object.fromEntries(signedIn) };
}
