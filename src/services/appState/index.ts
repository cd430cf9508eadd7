import { clock } from '@/platform/clock';
import { createListeners } from '@/platform/listeners';
import { type AppState as AppPhase, system } from '@/platform/system';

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

system.onAppState((state) => {
  const previous = current;
  if (state === previous) return;
  current = state;
  const change: AppStateChange = { state, previous };
  if (state === 'active') change.awayMs = timeAway();
  else if (previous === 'active') setStringToMkkvStorage(APP_LAST_BACKGROUNDED, String(new Date(clock.now())));
  listeners.tell(change);
});

/** The one source of whether the app is in front. It alone writes when the app left, so every listener reads the same time. */
export const appState = {
  current: (): AppPhase => current,
  subscribe: listeners.add,
};
