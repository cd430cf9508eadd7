import type { FormattedLocation } from '@/running/recording/location';
import { getStringFromMkkvStorage, RECORD_ACTIVITY_STATUS, RECORD_JOURNAL } from '@/services/store';

import { createStoredList } from './storedList';

const journal = createStoredList<FormattedLocation>(RECORD_JOURNAL, 'fixes', (fix) => !!fix);
let isOpen = false;

/** The system may launch the app for a run's fixes alone, without screens or recorder. They wait here for the restore. */
export function journalFixes(fixes: readonly FormattedLocation[]): void {
  if (!fixes.length || getStringFromMkkvStorage(RECORD_ACTIVITY_STATUS) !== 'active') return;
  if (!isOpen) readJournal();
  journal.append(fixes);
}

/** Oldest first. */
export function readJournal(): FormattedLocation[] {
  isOpen = true;
  return journal.read();
}

export const clearJournal = (): void => journal.clear();
