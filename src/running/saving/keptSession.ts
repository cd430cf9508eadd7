import {
  type AppClient,
  GetAllActivitiesByDateDocument,
  SaveBasicActivityDocument,
  type SaveBasicActivityInput,
  UpdateActivityDocument,
} from '@/api';
import { completeFinished, type FinishedWorkout, followPlan, moveActivity } from '@/running/recording/finishedWorkout';
import {
  checkPhoneWorkoutIsBackedUp,
  deleteWorkoutFromMkkvStorage,
  getStringFromMkkvStorage,
  setSessionToMkkvStorage,
  USER_ID,
} from '@/services/store';

/** A strength session or a class that is over, and that only this phone has. */
export interface KeptSession {
  id: string;
  input: SaveBasicActivityInput;
  workout: FinishedWorkout;
  /** Of the activity, once the server has it and only the workout is still to be ticked off. */
  activityId?: string;
  isExported?: boolean;
}

/** A session has one id, however often its runner goes back into it from the save screen. */
export const idOfSession = (startTime: number) => `session-${startTime}`;

export interface SentSession {
  activityId: string;
  /** Where it belongs now; empty if the plan has no place for it any more. */
  workoutId: string;
  /** Why its locked workout can't be completed. */
  refusal?: string;
}

const underWay = new Map<string, Promise<SentSession>>();

/** Saves a session as an activity of its workout, and forgets it then. One that is on its way is waited for. */
export function sendSession(client: AppClient, session: KeptSession): Promise<SentSession> {
  const { id } = session;
  const sending = underWay.get(id) ?? deliver(client, session).finally(() => underWay.delete(id));
  underWay.set(id, sending);
  return sending;
}

/** An earlier try may have created it, of which only the answer was lost. Nothing else began in the same millisecond. */
async function findEarlier(client: AppClient, { createdOn, type }: SaveBasicActivityInput) {
  const { data } = await client.query({
    query: GetAllActivitiesByDateDocument,
    variables: { startDate: createdOn, endDate: createdOn, filterDuplicates: false },
    fetchPolicy: 'no-cache',
  });
  const activities = data?.getAllActivitiesByDate?.activities;
  if (!activities) throw new Error('The activities of that time are unknown');
  return activities.find((each) => each?.type === type)?.id;
}

async function createActivity(client: AppClient, input: SaveBasicActivityInput): Promise<string> {
  const earlier = await findEarlier(client, input);
  if (earlier) {
    // Killed on the way, the app comes back on the save screen, and the runner may write something else.
    const { name, description, privateNote } = input;
    const texts = { id: earlier, name, description, privateNote };
    await client.mutate({ mutation: UpdateActivityDocument, variables: { input: texts } });
    return earlier;
  }
  const { data } = await client.mutate({ mutation: SaveBasicActivityDocument, variables: { input } });
  if (!data?.saveBasicActivity) throw new Error('The answer holds no activity');
  return data.saveBasicActivity.id;
}

async function deliver(client: AppClient, session: KeptSession): Promise<SentSession> {
  const { id, input, workout } = session;
  const runner = getStringFromMkkvStorage(USER_ID);
  const activityId = session.activityId ?? (await createActivity(client, input));
  // It stays on the phone, to be ticked off when its runner is back.
  if (getStringFromMkkvStorage(USER_ID) !== runner) throw new Error('The runner has left');
  if (checkPhoneWorkoutIsBackedUp(id)) setSessionToMkkvStorage({ ...session, activityId });

  const { workoutId, refusal } = await completeFinished(client, workout);
  await moveActivity(client, activityId, workout.id, workoutId);
  deleteWorkoutFromMkkvStorage(id);
  void client.refetch(['GetDayDetail', 'GetWorkoutsSummaries', 'GetPerformanceSummaries']).catch(() => {});
  if (workoutId) void followPlan(client, activityId, { ...workout, id: workoutId });
  return { activityId, workoutId, refusal };
}
