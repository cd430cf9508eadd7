import type { InitialState } from '@react-navigation/native';

import { clock } from '@/platform/clock';
import { appState } from '@/services/appState';
import { AuthRef } from '@/services/authRef';
import { attempt } from '@/services/guarded';
import { navigationRef } from '@/services/navigation';
import { storeRecordsOf } from '@/services/routes/records';
import { onSignOut } from '@/services/signOut';
import { deleteFromMkkvStorage, getObjectFromMkkvStorage, MkkvStorage, PERSISTENCE_KEY } from '@/services/store';

const WRITE_PERIOD_MS = 1000;
const MOST_STARTS = 3;

/** Parameters that links bring and that must not outlive their screen. */
const SECRETS = ['access_token', 'access_secret', 'code'];
/** Without these the navigators check the state against what this version of the app knows. */
const REBUILT = ['stale', 'routeNames'];

/** A stack that was opened at a screen and has moved on since. Restored with that target, it would go back there. */
const hasOldTarget = (value: unknown): value is object => {
  const route = value as { state?: object; params?: { screen?: string } } | null | undefined;
  return !!route?.state && !!route.params?.screen;
};

/** A route's path is the link that opened it, whose query repeats the parameters. */
function serialise(state: object): string {
  return JSON.stringify(state, (key, value: unknown) => {
    if (SECRETS.includes(key) || REBUILT.includes(key)) return undefined;
    if (hasOldTarget(value)) return { ...value, params: undefined };
    return key === 'path' && typeof value === 'string' ? value.split('?', 1)[0] : value;
  });
}

/** Restored screens that are still being loaded keep the stored count of their starts. */
function isStanding(state: InitialState): boolean {
  const inner = state.routes[state.index ?? 0]?.state;
  return 'stale' in state && state.stale === false && (!inner || isStanding(inner));
}

function write() {
  const state = navigationRef.isReady() && navigationRef.getRootState();
  if (!state || !isStanding(state) || !AuthRef.current?.isLoggedIn) return;
  // A full phone refuses them, which must not end the app.
  attempt('Storing the open screens', () => {
    const text = serialise(state);
    storeRecordsOf(text);
    MkkvStorage.set(PERSISTENCE_KEY, text);
  });
}

let timer: number | undefined;

function writeNow() {
  clock.clearTimeout(timer);
  timer = undefined;
  write();
}

/** Every change of screen ends here; the store hears of them once a second. */
export function saveNavigation(): void {
  timer ??= clock.setTimeout(writeNow, WRITE_PERIOD_MS);
}

onSignOut('the saved screens', () => {
  clock.clearTimeout(timer);
  timer = undefined;
  storeRecordsOf('');
});

/** The system may end the app at any moment after it left the front. */
export const saveOnLeaving = (): (() => void) =>
  appState.subscribe(({ previous }) => {
    if (previous === 'active') writeNow();
  });

const isState = (value: unknown): value is InitialState => {
  const routes = (value as Partial<InitialState> | undefined)?.routes;
  return (
    Array.isArray(routes) &&
    routes.length > 0 &&
    routes.every((route) => typeof route?.name === 'string' && (route.state === undefined || isState(route.state)))
  );
};

/**
 * The screens that were open when the app ended; nothing when what was stored is damaged. They are stored anew once they
 * stand. Until then they are given three times in all: a start can be cut short by anything, but also by one of them.
 */
export function takeSavedNavigation(): InitialState | undefined {
  const saved: unknown = getObjectFromMkkvStorage(PERSISTENCE_KEY);
  deleteFromMkkvStorage(PERSISTENCE_KEY);
  if (!isState(saved)) return undefined;
  const { starts = 1, ...state } = saved as InitialState & { starts?: number };
  if (starts < MOST_STARTS) {
    const text = JSON.stringify({ ...state, starts: starts + 1 });
    attempt('Storing the restored screens', () => MkkvStorage.set(PERSISTENCE_KEY, text));
  }
  return state as InitialState;
}
