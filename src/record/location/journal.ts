import type { FormattedLocation } from '@/running/recording/location';
import { attempt } from '@/services/guarded';
import {
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  RECORD_ACTIVITY_STATUS,
  RECORD_CHECKPOINT,
  RECORD_JOURNAL,
} from '@/services/store';

import { createStoredList } from '../engine/storedList';
import { resumesByItself } from '../outdoor/engine/run';

function isFix(value: unknown): boolean {
  const { timestamp, coords } = (value ?? {}) as FormattedLocation;
  return !!coords && Date.parse(timestamp) > 0;
}

const journal = createStoredList<FormattedLocation>(RECORD_JOURNAL, 'fixes', isFix);
let isOpen = false;

/** Where the runner goes in a pause by hand is not kept. */
function isRunGoingOn(): boolean {
  const status = getStringFromMkkvStorage(RECORD_ACTIVITY_STATUS);
  if (status !== 'paused') return status === 'active';
  const checkpoint = getObjectFromMkkvStorage(RECORD_CHECKPOINT);
  return !!checkpoint && resumesByItself(checkpoint.progress);
}

/** The system may launch the app for a run's fixes alone, without screens or recorder. They wait here for the restore. */
export function journalFixes(fixes: readonly FormattedLocation[]): void {
  if (!fixes.length || !isRunGoingOn()) return;
  if (!isOpen) readJournal();
  attempt('ROD: Keeping fixes for the restore', () => journal.append(fixes));
}

/** Oldest first. */
export function readJournal(): FormattedLocation[] {
  isOpen = true;
  return journal.read();
}

export const clearJournal = (): void => journal.clear();
