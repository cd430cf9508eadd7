import type { Context } from '../context.ts';
import { logins } from '../identity/logins.ts';
import { accountId, COMMON_PASSWORD } from '../sample/people.ts';
import { RUNNERS } from '../sample/runners/index.ts';

/** The ready-made accounts that still exist, for those who want to sign in as one. */
export const readyMadeAccounts = (context: Context) =>
  Object.entries(RUNNERS).flatMap(([name, { shows }]) => {
    const login = logins(context).get(accountId(name));
    return login ? [{ id: login.id, email: login.email, shows, password: COMMON_PASSWORD }] : [];
  });
