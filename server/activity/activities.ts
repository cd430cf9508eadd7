import type { ActivityType, Intensity, PbType, RecordType, RunType, TreadmillType } from '../../src/api/enums.ts';
import type { Objects } from '../../src/api/generated/resolvers.ts';
import type { RunnerContext } from '../context.ts';
import { Refusal } from '../refusal.ts';
import { type Row, table } from '../store.ts';
import { mergeRuns } from './merge.ts';

export interface Effort {
  type: PbType;
  /** Milliseconds. */
  time: number;
  distance: number;
}

/** [metres, seconds, metres per second]. */
export type Split = [number, number, number];

export type Summary = NonNullable<Objects<object>['ActivitySummary']> & {
  startTimestamp: number;
  totalTime: number;
  movingTime?: number | null;
  distance: number;
};

export type Lap = Objects<object>['ActivityLap'] & {
  distance?: number | null;
  movingTime?: number | null;
  totalTime?: number | null;
  averageSpeed?: number | null;
  /** A phone that follows a workout ends a lap with each step, and tells what kind of step it was. */
  lapIntensity?: Intensity;
};

/** One recorded or entered session, as it came in. */
export interface Activity extends Row {
  runner: string;
  type: ActivityType;
  treadmillType?: TreadmillType | null;
  recordType: RecordType;
  runType?: RunType | null;
  name: string;
  description: string;
  privateNote: string;
  address?: string | null;
  createdOn: number;
  tzOffset: number;
  /** The planned or one-off workout that it was linked to. */
  workoutId: string | null;
  shoeId?: string | null;
  summary: Summary;
  laps: Lap[];
  /** Missing where only the totals are known. */
  metresByMinute?: number[];
  kmSplits: Split[];
  mileSplits: Split[];
  fastestTimes: Effort[];
  averageGpsAccuracy?: number | null;
  mapPolyline?: string | null;
  routeSVG?: string | null;
  stravaId?: string | null;
  /** When the run type of an unplanned run is known. */
  classifiedAt?: number;
  /** When the runner last changed which of its facts. */
  changedAt?: Partial<Record<keyof Activity, number>>;
  /** When it was entered by hand. */
  enteredAt?: number;
  /** What an entry tells of, though its start doesn't say so. */
  recordingId?: string;
  /** Not served before this moment. */
  arrivesAt?: number;
  /** Other recordings of the same run, which this one stands for. */
  duplicates?: Activity[];
}

/** A run's samples, which only its own page asks for. */
export interface Streams extends Row {
  values: Objects<object>['ActivityStreams'];
}

export const rows = table<Activity>('activity_activities');
export const streams = table<Streams>('activity_streams');

/** What its card shows, in whole seconds: the totals of a month or a shoe are the sum of its cards. */
export const timeOf = ({ summary }: Activity): number =>
  1000 * Math.floor((summary.movingTime ?? summary.totalTime) / 1000);

export const isRun = ({ type }: Activity) => type === 'RUN' || type === 'INDOOR_RUN';

const newestFirst = (a: Activity, b: Activity) => b.createdOn - a.createdOn;

/** All that has arrived, newest first, one for each session. */
export function activitiesOf(context: RunnerContext): readonly Activity[] {
  return context.store.compute(`activities ${context.runner}`, () => {
    const all = allRecordings(context);
    return [...mergeRuns(all.filter(isRun)), ...all.filter((activity) => !isRun(activity))].toSorted(newestFirst);
  });
}

/** Every recording on its own, newest first. */
export function allRecordings(context: RunnerContext): Activity[] {
  const arrived = rows(context)
    .ofRunner(context.runner)
    .filter(({ arrivesAt }) => !arrivesAt);
  return arrived.toSorted(newestFirst);
}

/** By its own id or that of a recording that it stands for. */
export function findActivity(context: RunnerContext, id: string, isMerged = true): Activity | undefined {
  if (!isMerged) return allRecordings(context).find((activity) => activity.id === id);
  return activitiesOf(context).find(
    (activity) => activity.id === id || activity.duplicates?.some((duplicate) => duplicate.id === id),
  );
}

export function ownActivity(context: RunnerContext, id: string): Activity {
  const activity = findActivity(context, id);
  if (!activity) throw new Refusal(`No activity "${id}"`);
  return activity;
}

/** Changes the activity and whatever recordings it stands for, since any of them may hold the fact. */
export function changeActivity(context: RunnerContext, id: string, fields: Partial<Activity>): Activity {
  const activity = ownActivity(context, id);
  const changes = Object.fromEntries(Object.keys(fields).map((field) => [field, context.now()]));
  for (const each of [activity, ...(activity.duplicates ?? [])]) {
    const { changedAt } = rows(context).get(each.id)!;
    rows(context).change(each.id, { ...fields, changedAt: { ...changedAt, ...changes } });
  }
  return ownActivity(context, id);
}

/** Serves the recordings whose time has come. */
export function receiveArrivals(context: RunnerContext) {
  for (const { id, arrivesAt } of rows(context).ofRunner(context.runner)) {
    if (arrivesAt && arrivesAt <= context.now()) rows(context).change(id, { arrivesAt: undefined });
  }
}
