import {
  type AppClient,
  GetUserUomDocument,
  UpdateCountdownSettingsDocument,
  UpdateRecordSettingsDocument,
  type UpdateRecordSettingsInput,
  UpdateUomSpeedTargetDocument,
  UpdateWorkoutSettingsDocument,
  type User,
} from '@/api';
import { isUnanswered } from '@/services/isUnanswered';
import { add, type Kind, type KindName, waiting } from '@/services/outbox';
import { getStringFromMkkvStorage, USER_ID } from '@/services/store';
import { refusedChange } from '@/text/table/refusedChange';
import { getDefaultUom } from '@/text/units';
import { Toast } from '@/ui/Toast';

type Units = Partial<Pick<User, 'unitOfMeasurementV2' | 'speedTarget'>>;
type WorkoutSettings = Pick<
  UpdateRecordSettingsInput,
  'openWarmup' | 'trackIntervals' | 'paceTargets' | 'paceTargetsEasyRun'
>;
type RecordSettings = Omit<UpdateRecordSettingsInput, keyof WorkoutSettings>;

/** Part of the runner's profile. Without a signal it holds on this phone at once, and is sent later. */
const setting = <Chosen extends object, Answer = unknown>(
  name: KindName,
  send: Kind<Chosen, Answer>['send'],
  fieldsOf = (chosen: Chosen): object => chosen,
): Kind<Chosen, Answer> => ({
  name,
  send,
  join: (earlier, later) => ({ ...earlier, ...later }),
  show: (chosen) => [[`User:${getStringFromMkkvStorage(USER_ID)}`, { ...fieldsOf(chosen) }]],
  isRefused: (error, { isThere }) => isThere && !isUnanswered(error),
  tellRefused: () => Toast.show({ type: 'error', text1: refusedChange.setting }),
});

const refreshPlan = (client: AppClient) => client.refetch(['GetWeekDetail', 'GetAppleWatchWorkouts']);

export const units = setting('units', async (client, chosen: Units, amend) => {
  // The server takes both together. What wasn't chosen here may have been changed on another phone, so it is read first.
  const { data } = await client.query({ query: GetUserUomDocument, fetchPolicy: 'network-only' });
  const { unitOfMeasurementV2, speedTarget } = { ...data?.userProfile, ...chosen };
  // Nothing to note, but the runner may have left meanwhile.
  amend({});
  const input = { uom: unitOfMeasurementV2 ?? getDefaultUom(), speedTarget: speedTarget ?? 'PACE' };
  await client.mutate({ mutation: UpdateUomSpeedTargetDocument, variables: { input } });
  return { plan: refreshPlan(client) };
});

export const workoutSettings = setting(
  'workoutSettings',
  async (client, input: WorkoutSettings) => {
    await client.mutate({ mutation: UpdateWorkoutSettingsDocument, variables: { input } });
    void refreshPlan(client);
  },
  (chosen) => ({ workoutSettings: chosen }),
);

export const recordSettings = setting('recordSettings', async (client, input: RecordSettings) => {
  const isCountdown = Object.keys(input).every((name) => name === 'countdownTime');
  const mutation = isCountdown ? UpdateCountdownSettingsDocument : UpdateRecordSettingsDocument;
  await client.mutate({ mutation, variables: { input } });
  void client.refetch(['GetUserRecordSettings']);
});

export const saveUnits = (client: AppClient, chosen: Units) => add(client, units, '', chosen);

/** For what the server makes in the units of the profile. It does without those that it has refused before. */
export async function sendUnits(client: AppClient): Promise<void> {
  const [unsent] = waiting('units');
  if (!unsent || (await saveUnits(client, {})) || unsent.refusedAt) return;
  throw new Error('The units are still to be sent');
}

export const saveWorkoutSettings = (client: AppClient, chosen: WorkoutSettings) =>
  add(client, workoutSettings, '', chosen);
export const saveRecordSettings = (client: AppClient, chosen: RecordSettings) =>
  add(client, recordSettings, '', chosen);
