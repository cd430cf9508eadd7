import type { PbType } from '../../src/api/enums.ts';
import type {
  CreateManualActivityInput,
  SaveBasicActivityInput,
  UpdateActivityInput,
} from '../../src/api/generated/types.ts';
import { BEST_METRES } from '../../src/text/constants/raceTimes.ts';
import { noteActive } from '../account/profiles.ts';
import type { RunnerContext } from '../context.ts';
import { given } from '../input.ts';
import { Refusal } from '../refusal.ts';
import { connectionOf } from '../service/connections.ts';
import { type Activity, changeActivity, findActivity, rows, type Streams, streams } from './activities.ts';
import { tickRecorded } from './links.ts';
import { isEntry } from './merge.ts';

type NewActivity = Partial<Activity> & Pick<Activity, 'type' | 'createdOn' | 'summary' | 'recordType'>;

/** The one way in for recorded, entered and imported activities. The same id twice adds nothing. */
export function saveActivity(context: RunnerContext, activity: NewActivity, samples?: Streams['values']): Activity {
  const id = activity.id ?? context.newId();
  const existing = rows(context).get(id);
  if (existing && existing.runner !== context.runner)
    throw new Refusal(`The activity "${id}" belongs to somebody else`);
  if (existing) return existing;
  if (samples) streams(context).put({ id, runner: context.runner, values: samples });
  const saved = rows(context).put({
    name: '',
    description: '',
    privateNote: '',
    tzOffset: 0,
    workoutId: null,
    laps: [],
    kmSplits: [],
    mileSplits: [],
    fastestTimes: [],
    ...activity,
    id,
    runner: context.runner,
  });
  tickRecorded(context, saved.workoutId);
  // Whoever runs is active, though a watch records it and the app stays closed.
  noteActive(context, Math.min(saved.createdOn, context.now()));
  return saved;
}

/** Half a tenth of a mile. Distances are entered in tenths, and a marathon is 26.2 miles then. */
const ENTRY_TOLERANCE = 80;

/** An entered run counts as an effort over a distance only when it was about as long. */
function effortsOf(distance: number, milliseconds: number): Activity['fastestTimes'] {
  const isWithin = (type: PbType) => Math.abs(distance - BEST_METRES[type]) <= ENTRY_TOLERANCE;
  return (Object.keys(BEST_METRES) as PbType[])
    .filter((type) => distance >= BEST_METRES[type] - ENTRY_TOLERANCE && distance < BEST_METRES[type] * 1.03)
    .map((type) => ({
      type,
      distance: BEST_METRES[type],
      time: Math.round(isWithin(type) ? milliseconds : (milliseconds * BEST_METRES[type]) / distance),
    }));
}

/** Sent again after a lost answer, it is still the same one. */
export function createManualActivity(context: RunnerContext, input: CreateManualActivityInput): Activity {
  const run = input.additionalRunInfo;
  const distance = run?.distance ?? 0;
  const totalTime = input.duration ?? 0;
  const speed = run?.speed ?? (totalTime > 0 ? distance / (totalTime / 1000) : 0);
  const figures = [input.startTime, totalTime, distance].map(Math.round).join('-');
  return saveActivity(context, {
    id: `manual-${context.runner}-${input.type.toLowerCase()}-${figures}-${input.workoutId ?? ''}`,
    type: input.type,
    recordType: 'MANUAL',
    name: input.name ?? '',
    description: input.description ?? '',
    privateNote: input.privateNote ?? '',
    createdOn: input.startTime,
    enteredAt: context.now(),
    tzOffset: input.tzOffset ?? 0,
    workoutId: input.workoutId ?? null,
    runType: run?.runType ?? null,
    shoeId: run?.shoeId === '0' ? null : run?.shoeId,
    laps: (run?.laps ?? []).map(({ distance, averageSpeed, totalTime }) => ({ distance, averageSpeed, totalTime })),
    fastestTimes: effortsOf(distance, totalTime),
    stravaId: input.strava ? copyToStrava(context) : null,
    summary: {
      startTimestamp: input.startTime,
      endTimestamp: input.startTime + totalTime,
      totalTime,
      movingTime: totalTime,
      distance,
      averageSpeed: speed,
    },
  });
}

/** A finished class or strength session. Sent again after a lost answer, it is still the same one. */
export function saveBasicActivity(context: RunnerContext, input: SaveBasicActivityInput): Activity {
  const totalTime = (input.duration ?? 0) * 1000;
  return saveActivity(context, {
    id: `${input.type.toLowerCase()}-${context.runner}-${input.createdOn}-${input.workoutId ?? ''}`,
    type: input.type,
    recordType: 'PHONE',
    name: input.name ?? '',
    description: input.description ?? '',
    privateNote: input.privateNote ?? '',
    createdOn: input.createdOn,
    tzOffset: input.tzOffset ?? 0,
    workoutId: input.workoutId ?? null,
    stravaId: input.syncToStrava ? copyToStrava(context) : null,
    summary: {
      startTimestamp: input.createdOn,
      endTimestamp: input.createdOn + totalTime,
      totalTime,
      movingTime: totalTime,
      distance: 0,
    },
  });
}

/** Answers the copy's id. The runner may have parted from Strava since they asked for it: then there is none. */
export const copyToStrava = (context: RunnerContext): string | null =>
  connectionOf(context, 'strava') ? String(context.now()) : null;

export function sendToStrava(context: RunnerContext, id: string) {
  const stravaId = copyToStrava(context);
  if (!stravaId) throw new Refusal('Strava is not connected');
  changeActivity(context, id, { stravaId });
}

/**
 * Asked for all, by a page that shows only a copy which another recording stands for, it deletes no more than that. With an
 * entry go those that it has put right.
 */
export function deleteActivity(context: RunnerContext, id: string, withDuplicates: boolean) {
  const activity = findActivity(context, id);
  if (!activity) return;
  const { duplicates = [], workoutId } = activity;
  const all = [activity, ...duplicates];
  const isOfEntry = all.some((each) => each.id === id && isEntry(each));
  for (const each of all) {
    if (each.id === id || (withDuplicates && activity.id === id) || (isOfEntry && isEntry(each))) {
      rows(context).remove(each.id);
      streams(context).remove(each.id);
      // The workout was run all the same.
    } else if (workoutId) rows(context).change(each.id, { workoutId });
  }
  tickRecorded(context, workoutId);
}

/** A text that is missing stays; a shoe that is null is taken off. */
export function editActivity(context: RunnerContext, input: UpdateActivityInput): Activity {
  const { id, shoe, ...texts } = input;
  return changeActivity(context, id, {
    ...given(texts),
    ...(shoe !== undefined && { shoeId: shoe === '0' ? null : shoe }),
  });
}
