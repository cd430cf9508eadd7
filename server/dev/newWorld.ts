import type { Answer } from '../http/messages.ts';
import { logins, startSession } from '../identity/logins.ts';
import { grantWish, type Wish } from '../sample/index.ts';
import { accountId, ACCOUNTS } from '../sample/people.ts';
import { changeSettings, type Settings } from '../settings.ts';
import type { Worlds } from './worlds.ts';

interface Wishes {
  now?: number | string;
  config?: Partial<Settings>;
  accounts?: Record<string, Wish>;
}

/**
 * POST /dev/worlds {now, config, accounts}: a world of its own for a test, with tokens that skip the sign-in screens.
 * `accounts` changes ready-made runners or adds new ones: {"ana": {"activeWeek": 5}, "zoe": {"like": "new"}}.
 */
export function createWorld(worlds: Worlds, origin: string, { now, config = {}, accounts = {} }: Wishes): Answer {
  const world = worlds.create(now === undefined ? undefined : new Date(now).getTime());
  changeSettings(world.store, config);
  const address = `${origin}/w/${world.name}`;
  const context = world.context(address);

  const names = [...new Set([...Object.keys(ACCOUNTS), ...Object.keys(accounts)])];
  const signedIn = world.store.transaction(() => {
    for (const [name, wish] of Object.entries(accounts)) grantWish(context, name, wish);
    return names.map((name) => {
      const login = logins(context).get(accountId(name))!;
      const session = startSession(context, login);
      const { IdToken, AccessToken } = world.tokens.issue(context, login, session);
      const tokens = { idToken: IdToken, accessToken: AccessToken, refreshToken: session };
      return [name, { id: login.id, email: login.email, ...tokens }];
    });
  });
  return { body: { world: world.name, address, now: context.now(), accounts: Object.fromEntries(signedIn) } };
}
