import { useSyncExternalStore } from 'react';

import { clock } from '@/platform/clock';
import { appState } from '@/services/appState';
import { formatRelativeTimeFromNow } from '@/text/age';
import { ONE_MIN_MS } from '@/text/time';

function subscribe(reader: () => void) {
  const timer = clock.setInterval(reader, ONE_MIN_MS);
  // Timers sleep with the app.
  const unsubscribe = appState.subscribe(reader);
  return () => {
    clock.clearInterval(timer);
    unsubscribe();
  };
}

/** How long ago something happened, such as "3d". It moves on while it is shown: an app may stay open for days. */
export const useTimeAgo = (moment: string | number | null | undefined): string =>
  useSyncExternalStore(subscribe, () => (moment ? formatRelativeTimeFromNow(moment) : ''));
