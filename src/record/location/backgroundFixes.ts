import { location } from '@/platform/location';
import { formatLocation } from '@/running/recording/location';

import { journalFixes } from '../engine/journal';
import { createJumpFilter } from './sources';

/** For the entry module: when the system starts the app for a fix, nothing is drawn and no recorder listens. */
export function keepFixesInBackground(): void {
  const isPlausible = createJumpFilter();
  location.handleInBackground((fixes) => journalFixes(fixes.filter(isPlausible).map(formatLocation)));
}
