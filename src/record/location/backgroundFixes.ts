import { useSyncExternalStore } from 'react';

import { createListeners } from '@/platform/listeners';
import { location } from '@/platform/location';
import { formatLocation } from '@/running/recording/location';
import { logger } from '@/services/logger';
import { isRunUnderWay } from '@/services/recordingStatus';

import { journalFixes } from './journal';
import { createJumpFilter } from './sources';

let hasCome = false;
const arrivals = createListeners();

/** Whether a run's fixes have come that no recorder heard. */
export const useUnheardFixes = (): boolean => useSyncExternalStore(arrivals.add, () => hasCome);

/** For the entry module: when the system starts the app for a fix, nothing is drawn and no recorder listens. */
export function keepFixesInBackground(): void {
  const isPlausible = createJumpFilter();
  location.handleInBackground((fixes) => {
    if (isRunUnderWay()) {
      journalFixes(fixes.filter(isPlausible).map(formatLocation));
      hasCome = true;
      return arrivals.tell();
    }
    // The app was ended before the start. Nobody else would switch the receiver off until it is opened again.
    location.stop().catch((error: unknown) => logger.warn('ROD: Error stopping left-over tracking', error));
  });
}
