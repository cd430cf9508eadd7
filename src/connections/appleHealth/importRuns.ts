import { clock } from '@/platform/clock';
import { healthStore, type ListedHealthWorkout } from '@/platform/healthStore';
import { uploadAppleHealthWorkout, type UploadServices } from '@/running/recording/upload';
import { logger } from '@/services/logger';
import {
  APPLE_HEALTH_ANCHOR,
  deleteWorkoutFromMkkvStorage,
  type FoundHealthRun,
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  MkkvStorage,
  setAppleHealthWorkoutToMkkvStorage,
  USER_ID,
} from '@/services/store';
import { ONE_DAY_MS } from '@/text/time';

import { foundRuns } from './foundRuns';
import { isAppleHealthDataAvailable } from './isAppleHealthDataAvailable';
import { type AppleHealthWorkout, readRun } from './readRun';

const APPLES_OWN = 'com.apple.health';
const OLDEST_MS = 7 * ONE_DAY_MS;

const isRecent = ({ start }: { start: number }) => start > clock.now() - OLDEST_MS;

/** Of these workouts, the recent runs that Apple's own apps have recorded, each once. */
export const processSamples = (workouts: readonly ListedHealthWorkout[]): ListedHealthWorkout[] =>
  workouts.filter(
    (workout, i) =>
      workout.isRun &&
      workout.source.includes(APPLES_OWN) &&
      isRecent(workout) &&
      workouts.findIndex(({ id }) => id === workout.id) === i,
  );

/** The health store is the phone owner's: what began before a guest signed in waits for them. */
function whose(start: number, runner: string) {
  const { owner, guest } = getObjectFromMkkvStorage('PHONE_RUNNERS') ?? { owner: runner };
  return guest && start < guest.since ? owner : runner;
}

/** Notes the runs that are new since the last time. The anchor moves only once they are noted; a full phone ends it. */
async function findRuns(runner: string): Promise<void> {
  const anchor = getStringFromMkkvStorage(APPLE_HEALTH_ANCHOR);
  const place = anchor === undefined ? { start: clock.now() - ONE_DAY_MS } : { anchor };
  const batch = await healthStore.workoutsSince(place);
  foundRuns.add(
    processSamples(batch.workouts).map(({ id, start, end }) => ({ id, start, end, owner: whose(start, runner) })),
  );
  MkkvStorage.set(APPLE_HEALTH_ANCHOR, batch.anchor);
  if (anchor !== undefined && batch.workouts.length > 0) await findRuns(runner);
}

interface ImportServices extends Pick<UploadServices, 'getAuthToken'> {
  /** Whether the runner wants the import, asked anew each time. */
  isEnabled(): Promise<boolean>;
  /** The store is being searched, or no longer is. */
  onBusy(isBusy: boolean): void;
  /** The server has one more of them. */
  onSent(): void;
}

/** Brings runs from the health store to the server. Two searches never overlap; the runs are read and sent side by side. */
export function createHealthImport({ isEnabled, getAuthToken, onBusy, onSent }: ImportServices) {
  let isBusy = false;
  const inWork = new Set<string>();

  async function send(workout: AppleHealthWorkout, owner: string) {
    try {
      await uploadAppleHealthWorkout({ workout, getAuthToken });
      deleteWorkoutFromMkkvStorage(workout.id);
      onSent();
    } catch (error) {
      logger.info('Error uploading Apple Health workout, save to MKKV', error);
      setAppleHealthWorkoutToMkkvStorage(workout, owner);
    }
  }

  async function importRun(run: FoundHealthRun) {
    inWork.add(run.id);
    try {
      const workout = await readRun(run.id);
      // Somebody else may have signed in meanwhile, whose token it must not travel with.
      if (getStringFromMkkvStorage(USER_ID) !== run.owner) return;
      if (workout) await send(workout, run.owner);
      // It may come back into sight with the runner's permission.
      if (workout || !isRecent(run)) foundRuns.strikeOff(run.id);
    } catch (error) {
      // As a rule the phone is locked. The run stays noted.
      logger.info('error fetching workout from HealthKit', error);
    } finally {
      inWork.delete(run.id);
    }
  }

  function importRuns(owner: string) {
    const runs = foundRuns.of(owner).filter(({ id }) => !inWork.has(id));
    if (runs.length === 0) return;
    logger.info(`Found ${runs.length} workouts to download from Apple Fitness`);
    for (const run of runs) void importRun(run);
  }

  async function search(tell: (isBusy: boolean) => void) {
    const owner = getStringFromMkkvStorage(USER_ID);
    if (!owner || !(await isEnabled())) return logger.info('Apple Fitness is disabled');
    // While the server was asked, another search may have begun, or another runner signed in.
    if (isBusy || getStringFromMkkvStorage(USER_ID) !== owner) return;
    isBusy = true;
    tell(true);
    try {
      // What an earlier import has left.
      importRuns(owner);
      await findRuns(owner);
      importRuns(owner);
    } finally {
      isBusy = false;
      tell(false);
    }
  }

  /** True once the store has been searched, and false where there is none. Never fails. */
  async function sync(tell: (isBusy: boolean) => void): Promise<boolean> {
    if (!(await isAppleHealthDataAvailable())) return false;
    if (isBusy) return true;
    try {
      await search(tell);
    } catch (error) {
      logger.info('Getting workouts from Apple Fitness ', error);
    }
    return true;
  }

  return {
    syncFromAppleFitness: () => sync(onBusy),
    /**
     * For the runner's return: the phone is unlocked by then, and the store tells nothing to an app that was allowed to
     * read it only after its start. As a rule there is nothing new, so the search isn't shown.
     */
    lookAgain: () => void sync(() => {}),
  };
}
