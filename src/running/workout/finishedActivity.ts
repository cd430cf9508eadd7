import {
  type AppClient,
  CreateManualActivityDocument,
  type CreateManualActivityInput,
  RecordType,
  type RefetchList,
  SaveBasicActivityDocument,
  type SaveBasicActivityInput,
  UpdateActivityDocument,
} from '@/api';
import { clock } from '@/platform/clock';
import {
  completeFinished,
  type FinishedWorkout,
  followPlan,
  isWorkoutGone,
  moveActivity,
} from '@/running/recording/finishedWorkout';
import { activitiesAt } from '@/running/saving/activitiesAt';
import { type Attempt, createOnce, type Way } from '@/running/saving/createOnce';
import { isSessionOpen } from '@/services/isTraining';
import { RefusedError } from '@/services/isUnanswered';
import { add, type Kind } from '@/services/outbox';
import { shallowEqual } from '@/services/shallowEqual';

import { isInstantWorkoutId } from './instant';

/** An activity that its runner has saved, and that the server may not have yet. */
export interface FinishedActivity<Input = CreateManualActivityInput | SaveBasicActivityInput> {
  input: Input;
  /** What it was done for. */
  workout?: FinishedWorkout;
  attempt?: Attempt<Input>;
  /** Once the server has it, and only the workout is still to be ticked off. */
  activityId?: string;
}

export interface SavedActivity {
  activityId: string;
  /** Where it belongs now; empty if the plan has no place for it any more. */
  workoutId?: string;
  /** Why its locked workout can't be completed. */
  refusal?: string;
}

const SHOWN_ON: RefetchList = [
  'GetWorkoutsSummaries',
  'GetPerformanceSummaries',
  'GetAllActivitiesByDate',
  'GetAllActivities',
  'GetAchievementsAndMetrics',
  'GetShoes',
  'GetFullInstantWorkout',
];

async function complete(client: AppClient, activityId: string, workout: FinishedWorkout) {
  // The server ticks off a one-off workout by itself.
  const isOneOff = isInstantWorkoutId(workout.id);
  const { workoutId, refusal } = isOneOff
    ? { workoutId: (await isWorkoutGone(client, workout.id).catch(() => false)) ? '' : workout.id }
    : await completeFinished(client, workout);
  await moveActivity(client, activityId, workout.id, workoutId);
  void client.refetch(['GetDayDetail', 'GetWorkoutsSummaries', 'GetPerformanceSummaries']);
  if (workoutId && !isOneOff) void followPlan(client, activityId, { ...workout, id: workoutId });
  return { workoutId, refusal };
}

/** Creates the activity once, however often an answer is lost, and ticks its workout off. */
async function save<Input>(
  client: AppClient,
  { input, workout, activityId, attempt = {} }: FinishedActivity<Input>,
  amend: (changes: Partial<FinishedActivity<Input>>) => void,
  way: Way<Input, { id: string }>,
): Promise<SavedActivity> {
  async function create() {
    amend({ attempt });
    return way.create(input);
  }
  const id = activityId ?? (await createOnce(attempt, input, { ...way, isUnique: true, create })).id;
  amend({ activityId: id });
  void client.refetch(SHOWN_ON);
  if (!workout) return { activityId: id };
  return { activityId: id, ...(await complete(client, id, workout)) };
}

const isAbout = (a?: number | null, b?: number | null) => Math.abs((a ?? 0) - (b ?? 0)) < 1;

/** An activity that was entered by hand. */
export const entry: Kind<FinishedActivity<CreateManualActivityInput>, SavedActivity> = {
  name: 'entry',
  send: (client, activity, amend) =>
    save(client, activity, amend, {
      async list({ startTime, type, duration, additionalRunInfo }) {
        const activities = await activitiesAt(client, startTime, type);
        return activities.filter(
          ({ recordType, summary }) =>
            recordType === RecordType.Manual &&
            isAbout(summary?.totalTime, duration) &&
            isAbout(summary?.distance, additionalRunInfo?.distance),
        );
      },
      async create(input) {
        const { data } = await client.mutate({ mutation: CreateManualActivityDocument, variables: { input } });
        if (!data?.createManualActivity) throw new RefusedError('The answer holds no activity');
        return data.createManualActivity;
      },
      // Nobody changes it any more.
      change: async (created) => created,
    }),
  isRefused: (error, { isThere }) => isThere && error instanceof RefusedError,
};

export const saveEntry = (client: AppClient, input: CreateManualActivityInput, workout?: FinishedWorkout) =>
  add(client, entry, `entry-${clock.now()}`, { input, workout });

/** A strength session or a class. */
export interface KeptSession extends FinishedActivity<SaveBasicActivityInput> {
  isExported?: boolean;
}

/** It has one id, however often its runner goes back into it from the save screen. */
export const idOfSession = (startTime: number) => `session-${startTime}`;

const textsOf = ({ name, description, privateNote }: SaveBasicActivityInput) => ({ name, description, privateNote });

export const session: Kind<KeptSession, SavedActivity> = {
  name: 'session',
  // Killed on the way, the app comes back on the save screen, and the runner may write something else.
  join: ({ input, attempt, isExported }, later) => ({
    attempt,
    isExported,
    ...later,
    input: { ...input, ...later.input },
  }),
  send: (client, activity, amend) =>
    save(client, activity, amend, {
      list: ({ createdOn, type }) => activitiesAt(client, createdOn, type),
      async create(input) {
        const { data } = await client.mutate({ mutation: SaveBasicActivityDocument, variables: { input } });
        if (!data?.saveBasicActivity) throw new RefusedError('The answer holds no activity');
        return data.saveBasicActivity;
      },
      async change({ id }, input, sent) {
        const texts = textsOf(input);
        if (!shallowEqual(texts, textsOf(sent)))
          await client.mutate({ mutation: UpdateActivityDocument, variables: { input: { id, ...texts } } });
        return { id };
      },
    }),
  isRefused: () => false,
  isHeld: isSessionOpen,
};
