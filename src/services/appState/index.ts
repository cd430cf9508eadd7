import { clock } from '@/platform/clock';
import { createListeners } from '@/platform/listeners';
import { type AppState as AppPhase, system } from '@/platform/system';

import { attempt } from '../guarded';
import { APP_LAST_BACKGROUNDED, getStringFromMkkvStorage, setStringToMkkvStorage } from '../store';

export type { AppPhase };

export interface AppStateChange {
  state: AppPhase;
  previous: AppPhase;
  /** On the return to the front: milliseconds since the app left it, over restarts too. Undefined when it never did. */
  awayMs?: number;
}

const listeners = createListeners<[AppStateChange]>();
let current = system.appState();

function timeAway(): number | undefined {
  const left = Date.parse(getStringFromMkkvStorage(APP_LAST_BACKGROUNDED) ?? '');
  // A clock that was put back would keep every screen from catching up.
  return Number.isNaN(left) ? undefined : Math.max(0, clock.now() - left);
}

/** A full phone refuses it. An error here would end the app, in the middle of a run too. */
const noteLeaving = () =>
  attempt('Noting when the app was left', () =>
    setStringToMkkvStorage(APP_LAST_BACKGROUNDED, String(new Date(clock.now()))),
  );

system.onAppState((state) => {
  const previous = current;
  if (state === previous) return;
  current = state;
  const change: AppStateChange = { state, previous };
  if (state === 'active') change.awayMs = timeAway();
  else if (previous === 'active') noteLeaving();
  listeners.tell(change);
});

/** The one source of whether the app is in front. It alone writes when the app left, so every listener reads the same time. */
export const appState = {
  current: (): AppPhase => current,
  subscribe: listeners.add,
};
