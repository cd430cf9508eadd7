import { AppState } from 'react-native';

import type { Clock } from './types';

export type { Clock, TimerId } from './types';

export const clock: Clock = {
  now: () => Date.now(),
  timeZone: () => Intl.DateTimeFormat().resolvedOptions().timeZone,
  setTimeout: (run, ms) => setTimeout(run, ms) as unknown as number,
  clearTimeout: (id) => clearTimeout(id ?? undefined),
  setInterval: (run, ms) => setInterval(run, ms) as unknown as number,
  clearInterval: (id) => clearInterval(id ?? undefined),
};

const MONTH_MS = 30 * 24 * 60 * 60 * 1000;
const MORE_THAN_KEPT = 64;

/**
 * The phones' engine keeps the device's offset from UTC for 32 stretches of time and takes no notice of a new time zone:
 * after a flight `Date` would go on with the old one for weeks. Questions about many other months push all of them out.
 */
AppState.addEventListener('change', (state) => {
  if (state !== 'active') return;
  for (let month = 1; month <= MORE_THAN_KEPT; month++) new Date(Date.now() + month * MONTH_MS).getTimezoneOffset();
});
