import type { Context } from '../context.ts';
import type { World } from '../dev/worlds.ts';
import { isSession, logins } from '../identity/logins.ts';

/** The runner whose identity token this is, as long as it is good, its session lasts and the account exists. */
export function runnerOf(world: World, context: Context, token: string): string | undefined {
  const claims = token ? world.tokens.verify(context, token, 'id') : undefined;
  return claims && isSession(context, claims.origin_jti) ? logins(context).get(claims.sub)?.id : undefined;
}
