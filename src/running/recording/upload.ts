import { isWebPage } from '@/platform/isWebPage';
import { withinTime } from '@/platform/patience';
import { serviceUrl } from '@/services/addresses';
import type { Analytics } from '@/services/analytics';
import { logger } from '@/services/logger';
import { checkPhoneWorkoutIsBackedUp, getStringFromMkkvStorage, markWorkoutTooLarge, USER_ID } from '@/services/store';

import { withoutLeaps } from './leaps';
import type { RecordedActivity } from './model';

const BASE_LIMIT_MS = 60_000;
/** A weak mobile signal still manages this. */
const SLOWEST_BYTES_PER_MS = 25;

const TOO_LARGE = 413;
const GATEWAY_TIMEOUT = 504;

export interface WorkoutUploadBody {
  workoutId: string;
  workout: RecordedActivity;
  syncStrava: boolean;
}

export interface UploadServices {
  getAuthToken: () => Promise<string | null>;
  track: Analytics['track'];
}

interface Attempt {
  /** The report of a refusal then names the workout and its size, without attaching it. */
  isRetry?: boolean;
}

const bodyOf = (workout: RecordedActivity): string =>
  JSON.stringify({
    workoutId: workout.workoutId,
    workout,
    syncStrava: !!workout.syncStrava,
  } satisfies WorkoutUploadBody);

/** Renewing an expired token needs the network too. */
async function demandToken(getAuthToken: UploadServices['getAuthToken']): Promise<string> {
  const token = await withinTime(BASE_LIMIT_MS, getAuthToken());
  if (!token) throw new Error('Failed to get auth token');
  return token;
}

/** Fails when the server doesn't answer, or not in time. */
async function post(path: string, token: string, body: string) {
  const request = new AbortController();
  const address = serviceUrl('MW_WEBHOOK_API_URL') + path;

  async function send() {
    const response = await fetch(address, {
      method: 'POST',
      headers: { Accept: 'application/json', 'Content-Type': 'application/json', Authorization: `Bearer ${token}` },
      body,
      signal: request.signal,
    });
    const { status } = response;
    const isAccepted = status >= 200 && status < 300;
    const text = await (isAccepted ? response.text() : response.text().catch(() => ''));
    if (isAccepted && isWebPage(address, response, text)) throw new Error('A web page has answered for the server');
    return { status, isAccepted, text };
  }

  try {
    return await withinTime(BASE_LIMIT_MS + Math.round(body.length / SLOWEST_BYTES_PER_MS), send());
  } catch (error) {
    request.abort();
    throw error;
  }
}

/** Reports an error with the run attached, so that support can still bring it in. No other report carries it. */
export function uploadErrorSendToSentry(
  workout: RecordedActivity,
  userIdOrLabel: string | null | undefined,
  message: string,
  error?: unknown,
): void {
  const filename = userIdOrLabel && workout.id ? `${userIdOrLabel}_${workout.id}.json` : 'workout.json';
  logger.error(message, error, { filename, data: bodyOf(workout) });
}

interface RunUpload extends UploadServices, Attempt {
  activity: RecordedActivity;
  userId: string | null | undefined;
}

const underWay = new Map<string, Promise<void>>();

/**
 * Completes only when the server has accepted the run. It knows a run by its id, so sending one again does no harm, but
 * costs megabytes: whoever wants to send a run that is on its way waits for that.
 */
export function uploadWorkout(run: RunUpload): Promise<void> {
  const { id } = run.activity;
  const upload = underWay.get(id) ?? deliver(run).finally(() => underWay.delete(id));
  underWay.set(id, upload);
  return upload;
}

/**
 * For what got lost before a run was sent, and may get through as that did. Does nothing for a run that is kept on the
 * phone, nor when its runner has left.
 */
export async function afterUpload(id: string, act: () => unknown): Promise<void> {
  const runner = getStringFromMkkvStorage(USER_ID);
  await Promise.allSettled([underWay.get(id)]);
  if (!checkPhoneWorkoutIsBackedUp(id) && getStringFromMkkvStorage(USER_ID) === runner) act();
}

async function deliver({ activity, userId, getAuthToken, track, isRetry }: RunUpload): Promise<void> {
  const token = await demandToken(getAuthToken);
  const ids = { activityId: activity.id, workoutId: activity.workoutId ?? '' };
  logger.info('Uploading workout:', { id: activity.id });

  async function send(workout: RecordedActivity) {
    const answer = await post('/rodWorkoutUpload', token, bodyOf(workout));
    track('ROD/ROT: rodWorkoutUpload Called Successfully', ids);
    return answer;
  }

  const run = withoutLeaps(activity);
  let answer = await send(run);
  if (answer.status === TOO_LARGE) answer = await send({ ...run, logs: [] });
  const { status, isAccepted, text } = answer;
  if (isAccepted) return track('ROD/ROT: Successfully Uploaded Activity', ids);

  if (status === TOO_LARGE) markWorkoutTooLarge(activity.id);
  if (status === TOO_LARGE || status === GATEWAY_TIMEOUT) {
    const message = `ROD/ROT: Failed to upload activity send to Sentry - status: ${status}`;
    if (isRetry) logger.error(message, { id: activity.id, size: bodyOf(activity).length, status });
    else uploadErrorSendToSentry(activity, userId, message);
    track('ROD/ROT: Failed to upload activity send to Sentry', ids);
  } else {
    track('ROD/ROT: Failed to upload activity', { ...ids, errorCode: status, errorMsg: text });
    logger.debug('ROD/ROT: Failed to upload activity');
  }
  throw new Error(`Failed to upload activity: ${status}`);
}

/** The same for a workout read from the health store. */
export async function uploadAppleHealthWorkout({
  workout,
  getAuthToken,
  isRetry,
}: Pick<UploadServices, 'getAuthToken'> & Attempt & { workout: { id: string; workoutId?: string } }): Promise<void> {
  const token = await demandToken(getAuthToken);
  logger.info('Uploading Apple Health workout for user', workout.id);
  const body = JSON.stringify(workout);
  logger.info('Uploading workout :', workout.workoutId);

  const { status, isAccepted } = await post('/appleHealthWorkoutUpload', token, body);
  if (isAccepted) return logger.info('Apple Health workout uploaded for user', workout.id);
  if (status === TOO_LARGE) {
    markWorkoutTooLarge(workout.id);
    const message = 'Apple Health Workout 413 error';
    if (isRetry) logger.error(message, { id: workout.id, size: body.length, status });
    else logger.error(message, undefined, { filename: 'workout.json', data: body });
  }
  throw new Error(`Failed to upload apple health workout, ${status}`);
}
