import type { Answer } from '../http/messages.ts';
import { logins, startSession } from '../identity/logins.ts';
import { changeSettings, type Settings } from '../settings.ts';
import type { Worlds } from './worlds.ts';
import { readyMadeAccounts } from './accounts.ts';

interface Wishes {
  now?: number | string;
  config?: Partial<Settings>;
}

/** POST /dev/worlds {now, config}: a world of its own for a test, with tokens that skip the sign-in screens. */
export function createWorld(worlds: Worlds, origin: string, { now, config = {} }: Wishes): Answer {
  const world = worlds.create(now === undefined ? undefined : new Date(now).getTime());
  changeSettings(world.store, config);
  const address = `${origin}/w/${world.name}`;
  const context = world.context(address);
  const accounts = readyMadeAccounts(context).map(({ id, email }) => {
    const login = logins(context).get(id)!;
    const session = startSession(context, login);
    const { IdToken, AccessToken } = world.tokens.issue(context, login, session);
    const tokens = { idToken: IdToken, accessToken: AccessToken, refreshToken: session };
    return [email.replace('@example.com', ''), { id, email, ...tokens }];
  });
  return { body: { world: world.name, address, now: context.now(), accounts: Object.fromEntries(accounts) } };
}
