import { type AppClient, SaveBasicActivityDocument, type SaveBasicActivityInput, UpdateActivityDocument } from '@/api';
import { completeFinished, type FinishedWorkout, followPlan, moveActivity } from '@/running/recording/finishedWorkout';
import { attempt as tryTo } from '@/services/guarded';
import { shallowEqual } from '@/services/shallowEqual';
import {
  deleteWorkoutFromMkkvStorage,
  FINISHED_SESSIONS,
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  setSessionToMkkvStorage,
  USER_ID,
} from '@/services/store';

import { activitiesAt } from './activitiesAt';
import { type Attempt, createOnce } from './createOnce';

/** A strength session or a class that is over, and that only this phone has. */
export interface KeptSession {
  id: string;
  input: SaveBasicActivityInput;
  workout: FinishedWorkout;
  attempt?: Attempt<SaveBasicActivityInput>;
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

const textsOf = ({ name, description, privateNote }: SaveBasicActivityInput) => ({ name, description, privateNote });

/** Unless its runner has deleted it meanwhile. */
function note(id: string, changes: Partial<KeptSession>) {
  const kept = getObjectFromMkkvStorage(FINISHED_SESSIONS)?.find((each) => each.id === id);
  if (kept) setSessionToMkkvStorage({ ...kept, ...changes });
}

function createActivity(client: AppClient, { id: sessionId, input, attempt = {} }: KeptSession) {
  return createOnce(attempt, input, {
    list: ({ createdOn, type }) => activitiesAt(client, createdOn, type),
    isUnique: true,
    async create() {
      // It stays there until the session is over with: after a kill, its runner may come back to the save screen.
      tryTo('Storing the try', () => note(sessionId, { attempt }));
      const { data } = await client.mutate({ mutation: SaveBasicActivityDocument, variables: { input } });
      if (!data?.saveBasicActivity) throw new Error('The answer holds no activity');
      return data.saveBasicActivity;
    },
    async change({ id }, _, sent) {
      // Killed on the way, the app comes back on the save screen, and the runner may write something else.
      const texts = textsOf(input);
      if (!shallowEqual(texts, textsOf(sent)))
        await client.mutate({ mutation: UpdateActivityDocument, variables: { input: { id, ...texts } } });
      return { id };
    },
  });
}

async function deliver(client: AppClient, session: KeptSession): Promise<SentSession> {
  const { id, workout } = session;
  const runner = getStringFromMkkvStorage(USER_ID);
  const activityId = session.activityId ?? (await createActivity(client, session)).id;
  // It stays on the phone, to be ticked off when its runner is back.
  if (getStringFromMkkvStorage(USER_ID) !== runner) throw new Error('The runner has left');
  note(id, { activityId });

  const { workoutId, refusal } = await completeFinished(client, workout);
  await moveActivity(client, activityId, workout.id, workoutId);
  deleteWorkoutFromMkkvStorage(id);
  void client.refetch(['GetDayDetail', 'GetWorkoutsSummaries', 'GetPerformanceSummaries']).catch(() => {});
  if (workoutId) void followPlan(client, activityId, { ...workout, id: workoutId });
  return { activityId, workoutId, refusal };
}
