import { createListeners } from '@/platform/listeners';
import { withReconnect } from '@/platform/reconnect';
import type { RecordedActivity } from '@/running/recording/model';
import { uploadAppleHealthWorkout, type UploadServices, uploadWorkout } from '@/running/recording/upload';
import { isListed, readUnsyncedWorkouts } from '@/running/saving/unsyncedWorkouts';
import { logger } from '@/services/logger';
import { flush, waiting } from '@/services/outbox';
import { isRecorderBusy } from '@/services/recordingStatus';
import { onSignOut } from '@/services/signOut';
import {
  type BackedUpWorkout,
  deleteWorkoutFromMkkvStorage,
  getStringFromMkkvStorage,
  getWorkoutsFromMkkvStorage,
  isWorkoutTooLarge,
  RECORD_ACTIVITY_STATUS,
} from '@/services/store';

export interface PassServices extends UploadServices {
  /** A run that was saved without a signal couldn't tick its workout off. Never fails. */
  completeWorkout(run: RecordedActivity): Promise<unknown>;
  getUserId(): Promise<string | null | undefined>;
}

export interface PassOptions {
  /** Also sends what the server has refused for its size. Only the runner asks for that: it costs megabytes. */
  retriesTooLarge?: boolean;
}

interface PassState {
  isSyncing: boolean;
  /** The ids of the last pass that delivered anything; the server lists them a little later. */
  delivered: readonly string[];
}

const AT_REST: PassState = { isSyncing: false, delivered: [] };
let state = AT_REST;
const listeners = createListeners();

function change(fields: Partial<PassState>) {
  state = { ...state, ...fields };
  listeners.tell();
}

/** From a runner's arrival to the sign-out. A pass that outlives its own is no business of the next runner's. */
interface Stay {
  pass?: Promise<void>;
}
let stay: Stay = {};
onSignOut('the upload pass', () => {
  stay = {};
  change(AT_REST);
});

export const readPassState = (): PassState => state;

export const onPassState = listeners.add;

/**
 * Sends the runner's backed-up workouts, one at a time, and fails when any of them stays behind. There is one pass for
 * the whole app: a second call joins it.
 */
export function runUploadPass(services: PassServices, options: PassOptions = {}): Promise<void> {
  const own = stay;
  const hasLeft = () => own !== stay;
  return (own.pass ??= withReconnect(() => pass(services, options, hasLeft)).finally(() => (own.pass = undefined)));
}

async function pass(services: PassServices, { retriesTooLarge }: PassOptions, hasLeft: () => boolean) {
  if (hasLeft()) return;
  // The backup of a run on its result screen may yet be renamed or discarded.
  if (isRecorderBusy()) {
    return logger.info(
      `Activity status is ${getStringFromMkkvStorage(RECORD_ACTIVITY_STATUS)}, skipping workout sync.`,
    );
  }
  logger.info('Checking for phone workouts to upload');
  const isDue = ({ id }: { id: string }) => retriesTooLarge || !isWorkoutTooLarge(id);
  const due = readUnsyncedWorkouts().filter(isDue);
  if (!due.length) return;

  const entries = getWorkoutsFromMkkvStorage().filter(isDue);
  const delivered: string[] = [];
  change({ isSyncing: !due.every(isListed) });
  try {
    await Promise.all([flush(), entries.length && uploadAll(entries, delivered, services, hasLeft)]);
    if (waiting('session', 'entry').some(({ isLate }) => isLate)) throw new Error('Some activities wait still');
  } catch (error) {
    const message = `ROD: Failed to upload unsynced activities: ${describeError(error)}`;
    logger.error(message);
    throw new Error(message, { cause: error });
  } finally {
    if (!hasLeft()) change({ isSyncing: false, ...(delivered.length > 0 && { delivered }) });
  }
}

async function uploadAll(
  entries: BackedUpWorkout[],
  delivered: string[],
  { getUserId, getAuthToken, track, completeWorkout }: PassServices,
  hasLeft: () => boolean,
) {
  track('ROD: Unsynced activities found', { count: entries.length });
  const userId = await getUserId();
  if (!userId) throw new Error(`Failed to upload phone activities ${entries.length}. UserId could not be found.`);

  const failed: BackedUpWorkout[] = [];
  for (const entry of entries) {
    // Meanwhile the runner may have deleted it, or left the phone to somebody else.
    if (!readUnsyncedWorkouts().some(({ id }) => id === entry.id)) continue;
    try {
      if ('summary' in entry) {
        await uploadWorkout({ activity: entry, userId, getAuthToken, track, isRetry: true });
        // It stays on the phone, to be ticked off when its runner is back.
        if (hasLeft()) return;
        await completeWorkout(entry);
      } else {
        await uploadAppleHealthWorkout({ workout: entry, getAuthToken, isRetry: true });
      }
      // At once: the app may be ended before the pass is.
      deleteWorkoutFromMkkvStorage(entry.id);
      delivered.push(entry.id);
    } catch (error) {
      failed.push(entry);
      logger.error('ROD: Failed to upload unsynced activity', {
        activityId: entry.id,
        error: messageOf(error) ?? 'Unknown error',
      });
    }
  }

  const count = failed.length;
  if (!count) return track('ROD: Cleared unsynced activities from storage', { activityIds: JSON.stringify(delivered) });
  logger.info(`Failed to upload ${count} activities, add back to MKKV`);
  track('ROD: Fail to upload unsynced activities backed up again', {
    count,
    activityIds: JSON.stringify(failed.map(({ id }) => id)),
    activityNames: JSON.stringify(failed.map(({ name }) => name)),
  });
  throw new Error(`Failed to upload (${count}) unsynced activities - backed up again.`);
}

const messageOf = (error: unknown) => (error as Partial<Error> | null | undefined)?.message || undefined;

export const describeError = (error: unknown): string => messageOf(error) ?? JSON.stringify(error);
