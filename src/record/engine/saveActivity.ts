import { clock } from '@/platform/clock';
import { type PendingActivity, PendingActivityStatus, type RecordedActivity } from '@/running/recording/model';
import { generateActivityName } from '@/running/recording/names';
import { uploadErrorSendToSentry, type UploadServices, uploadWorkout } from '@/running/recording/upload';
import { isListed } from '@/running/saving/unsyncedWorkouts';
import { attempt } from '@/services/guarded';
import { logger as appLogger } from '@/services/logger';
import {
  checkPhoneWorkoutIsBackedUp,
  deleteWorkoutFromMkkvStorage,
  getStringFromMkkvStorage,
  setPhoneWorkoutToMkkvStorage,
  USER_ID,
} from '@/services/store';
import { recordActivity } from '@/text/table/recordActivity';
import { Toast } from '@/ui/Toast';

const FAILURE_TOAST_MS = 1500;
/** Long enough for most uploads. On a weak signal one can take minutes. */
const PATIENCE_MS = 10_000;

interface SaveRequest {
  userId: string | null | undefined;
  activity: RecordedActivity | null | undefined;
  syncStrava: boolean | undefined;
  /** Ends the recording. Called only once the run is safe elsewhere: on the server, or in the backups. */
  discard?: (reason: string) => unknown;
  /** The recording's own log. */
  logger?: (message: string) => void;
  tracker: UploadServices['track'];
  pendingActivityHandler: (pending: PendingActivity | null) => void;
  getAuthToken: UploadServices['getAuthToken'];
  /** True outdoors; the treadmill recorder leaves it out. */
  isRod?: boolean;
}

export const withName = (activity: RecordedActivity): RecordedActivity =>
  activity.name ? activity : { ...activity, name: generateActivityName(activity.summary) };

/** For a runner who has signed out. `discard` ends the recording, in any case. */
export function backUpForOwner(run: RecordedActivity, owner: string | undefined, discard: () => void, prefix: string) {
  const activity = withName(run);
  const backUp = () => setPhoneWorkoutToMkkvStorage(activity, owner);
  attempt(`${prefix}: Backing the run up`, backUp);
  discard();
  if (checkPhoneWorkoutIsBackedUp(activity.id)) return;
  try {
    // A full store has room for it now that the snapshot is gone.
    backUp();
  } catch (error) {
    uploadErrorSendToSentry(activity, owner, `${prefix}: Failed to save phone workout to MKKV`, error);
  }
}

/**
 * Backs a finished recording up and uploads it. Once it is backed up, a slow upload goes on after this has settled,
 * without the recorder. Never fails: how it went is told as the pending activity.
 */
export async function saveActivity(request: SaveRequest): Promise<void> {
  const { userId, syncStrava, discard, logger, tracker, getAuthToken } = request;
  const prefix = request.isRod ? 'ROD' : 'ROT';
  if (!request.activity) return appLogger.error(`${prefix}: save() error activity is empty`);

  const activity = { ...withName(request.activity), syncStrava };
  const signedIn = getStringFromMkkvStorage(USER_ID);
  let isLeftToItself = false;

  /** What becomes of the run means nothing to whoever has signed in since. */
  const isTheirPhone = () => getStringFromMkkvStorage(USER_ID) === signedIn;

  function tell(status: PendingActivityStatus | null) {
    if (!isTheirPhone()) return;
    request.pendingActivityHandler(status && { status, activityId: activity.id, workoutId: activity.workoutId });
  }

  // A full store is all the more reason to upload. By the time that fails, somebody else may have signed in.
  const backUp = () =>
    attempt(`${prefix}: Backing the run up`, () => setPhoneWorkoutToMkkvStorage(activity, userId ?? undefined));

  function keepAfterFailure() {
    if (checkPhoneWorkoutIsBackedUp(activity.id)) {
      tracker('ROD/ROT: Activity Upload Failed - Backup Successful');
      discard?.('save() [failed but backed up]');
      logger?.(`${prefix}: Workout upload failed - successfully saved to MKKV`);
      return;
    }
    backUp();
    tracker('ROD/ROT: Initial save to MKKV failed - attempted to save again and sent to sentry');
    const error = new Error(`${prefix}: Initial save to MKKV failed - attempted to save again - this is a backup`);
    uploadErrorSendToSentry(
      activity,
      userId || 'unknownUser',
      `${prefix}: Failed to save phone workout to MKKV`,
      error,
    );
    if (checkPhoneWorkoutIsBackedUp(activity.id)) discard?.(`${prefix}: save() [failed]`);
  }

  async function upload() {
    try {
      if (!userId) throw new Error('User id is null');
      tell(PendingActivityStatus.STARTED);
      await uploadWorkout({ activity, userId, getAuthToken, track: tracker });
    } catch (error) {
      appLogger.error(`${prefix}: save() error`, error);
      // Meanwhile the runner may have deleted it from the workouts that wait.
      if (isLeftToItself && !checkPhoneWorkoutIsBackedUp(activity.id)) return tell(null);
      tell(PendingActivityStatus.FAILURE);
      if (isTheirPhone() && !isListed(activity)) {
        Toast.hide();
        Toast.show({ type: 'success', text1: recordActivity.uploadFailed, visibilityTime: FAILURE_TOAST_MS });
      }
      attempt(`${prefix}: Keeping the unsent run`, keepAfterFailure);
      return;
    }

    tell(PendingActivityStatus.SUCCESS);
    discard?.('save() [success]');
    attempt(`${prefix}: Deleting the backup`, () => deleteWorkoutFromMkkvStorage(activity.id));
    logger?.(`${prefix}: save() success`);
    tracker('ROD/ROT: Activity Upload Complete', { type: activity.type === 'RUN' ? 'ROD' : 'ROT' }, true);
  }

  backUp();
  await new Promise<void>((settle) => {
    const timer = clock.setTimeout(() => {
      isLeftToItself = checkPhoneWorkoutIsBackedUp(activity.id);
      if (!isLeftToItself) return;
      discard?.('save() [backed up, still uploading]');
      settle();
    }, PATIENCE_MS);
    void upload().finally(() => {
      clock.clearTimeout(timer);
      settle();
    });
  });
}
