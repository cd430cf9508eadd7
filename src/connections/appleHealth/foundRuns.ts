import {
  APPLE_HEALTH_FOUND,
  type FoundHealthRun,
  getObjectFromMkkvStorage,
  setObjectToMkkvStorage,
} from '@/services/store';

const readAll = () => getObjectFromMkkvStorage(APPLE_HEALTH_FOUND) ?? [];

/**
 * The runs that were found in the health store and have yet to be sent. A locked phone can't read them and a kill
 * interrupts everything, so each stays here until the server has it or it is backed up.
 */
export const foundRuns = {
  of: (owner: string): FoundHealthRun[] => readAll().filter((run) => run.owner === owner),
  add(runs: readonly FoundHealthRun[]): void {
    if (runs.length === 0) return;
    const others = readAll().filter(({ id }) => !runs.some((run) => run.id === id));
    setObjectToMkkvStorage(APPLE_HEALTH_FOUND, [...others, ...runs]);
  },
  strikeOff(id: string): void {
    setObjectToMkkvStorage(
      APPLE_HEALTH_FOUND,
      readAll().filter((run) => run.id !== id),
    );
  },
};
