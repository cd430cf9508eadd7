import type { Context } from './context.ts';
import { addReadyMadeLogins } from './dev/accounts.ts';

/** The ready-made accounts and all that they have done so far. */
export function fillWorld(context: Context) {
  addReadyMadeLogins(context);
}
