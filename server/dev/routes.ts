import { readJson } from '../http/messages.ts';
import type { Route } from '../http/routes.ts';
import { readyMadeAccounts } from './accounts.ts';
import { act, actShape } from './act.ts';
import { clockSetting } from './clock.ts';
import { addFault, clearFaults, faultShape } from './faults.ts';
import { changeSettings, readSettings, someSettings } from './settings.ts';

/** Levers for developers and tests, answered on this machine only. */
export const devRoutes: Record<string, Route> = {
  /** {set, advance, frozen}: moves this world's time. */
  'POST dev/clock': ({ world, body }) => ({ body: { now: world.setClock(readJson(body, clockSetting)) } }),

  /** Spoils the next answers; see Fault. */
  'POST dev/faults': ({ world, body }) => {
    addFault(world.store, readJson(body, faultShape));
    return { body: {} };
  },
  'DELETE dev/faults': ({ world }) => {
    clearFaults(world.store);
    return { body: {} };
  },

  /** Lets another runner like, reply or post; see Act. */
  'POST dev/act': (call) => ({ body: { id: act(call.world.context(call.address), readJson(call.body, actShape)) } }),

  /** Delays, token lifetimes and app versions; see Settings. */
  'POST dev/settings': ({ world, body }) => {
    changeSettings(world.store, readJson(body, someSettings));
    return { body: readSettings(world.store) };
  },

  /** The ready-made accounts, for a panel that signs in with one press. */
  'GET dev/accounts': (call) => ({ body: readyMadeAccounts(call.world.context(call.address)) }),
};
