import { type Activity, ActivityType, type GetFullActivityQuery, type PbType, RecordType, RunType } from '@/api';
import { getRunActivityMetadata } from '@/running/activity/metadata';
import { pbTypes } from '@/running/personalBests/tables';
import { withoutSignature } from '@/running/recording/names';
import { type FlattenedStep, flattenWorkoutSteps, flattenWorkoutStepsCombineRest } from '@/running/workout/steps';
import { activityTitle } from '@/text/table/activityTitle';
import { ONE_SEC_MS } from '@/text/time';
import { METERS_PER_KM, METERS_PER_MILE } from '@/text/units';

import { getLapsToDisplay } from '../laps/lapBars';
import type { Lap } from '../laps/types';

export type FullActivity = NonNullable<GetFullActivityQuery['getActivity']>;

/** A list names a run without a name by its day and time. Its own page shows these anyway, and just says "run". */
export const displayNameOf = ({ name, type }: Pick<FullActivity, 'name' | 'type'>): string =>
  name ? withoutSignature(name) : activityTitle(type).toLowerCase();

/** The laps of other sources don't follow the workout's steps. */
const FOLLOWING_STEPS: readonly RecordType[] = [
  RecordType.AppleWatch,
  RecordType.Phone,
  RecordType.Garmin,
  RecordType.Coros,
  RecordType.AppleFitness,
  RecordType.Suunto,
  RecordType.Manual,
];

/** Since then the watch app records rests that follow each other as one lap, which they always were by hand. */
const WATCH_JOINS_RESTS_AFTER = Date.UTC(2022, 11, 9, 14);

/** One step for each lap. */
export function plannedStepsOf(activity: FullActivity): FlattenedStep[] | undefined {
  const { recordType, createdOn } = activity;
  if (!recordType || !FOLLOWING_STEPS.includes(recordType)) return undefined;
  const day = getRunActivityMetadata(activity);
  // On a treadmill the phone follows steps of their own: nobody jogs back down a hill there.
  const isLedOnTreadmill = recordType === RecordType.Phone && activity.type === ActivityType.IndoorRun;
  const steps = (isLedOnTreadmill && day?.treadmill?.stepsV2) || day?.stepsV2 || [];
  const joinsRests =
    recordType === RecordType.Manual ||
    (recordType === RecordType.AppleWatch && (createdOn ?? 0) > WATCH_JOINS_RESTS_AFTER);
  return joinsRests ? flattenWorkoutStepsCombineRest(steps) : flattenWorkoutSteps(steps);
}

/** With total times in seconds, as only laps entered by hand have them. */
export function lapsOf(activity: FullActivity): Lap[] | undefined {
  // Where paces vary by design, a stray last lap has to be spotted by narrower bounds.
  const isIntervals = getRunActivityMetadata(activity)?.runType === RunType.Intervals;
  const rangeSensitivity = activity.type === ActivityType.IndoorRun ? -1 : isIntervals ? -1.9 : 0;
  const perSecond = activity.recordType === RecordType.Manual ? 1 : ONE_SEC_MS;
  return getLapsToDisplay({ laps: activity.laps, rangeSensitivity })?.map((lap) => ({
    ...lap,
    totalTime: lap.totalTime && Math.floor(lap.totalTime / perSecond),
  }));
}

const AUTO_LAP_TOLERANCE = 70;

/** Laps that a watch ended by itself at every kilometre or mile only repeat the splits. */
export function areLapsWorthShowing(laps: readonly Lap[] = [], steps: readonly FlattenedStep[] = []): boolean {
  const areAutomatic = [METERS_PER_KM, METERS_PER_MILE].some((length) =>
    laps.every(({ distance }) => distance && Math.abs(distance - length) < AUTO_LAP_TOLERANCE),
  );
  return laps.length > 1 && (steps.length > 0 || !areAutomatic);
}

export interface BestEffortItem {
  /** Milliseconds. */
  time: number;
  type: PbType;
  isPb: boolean;
  /** The personal best still stands. */
  isActivePb: boolean;
}

/** The shortest distance first. */
export function bestEffortsOf({
  fastestTimes,
  pbs,
  activePbs,
}: Pick<Activity, 'fastestTimes' | 'pbs' | 'activePbs'>): BestEffortItem[] {
  return (fastestTimes ?? [])
    .flatMap(({ time, type, distance }) =>
      time && time > 0 && type && pbTypes.includes(type) ? { time, type, distance } : [],
    )
    .sort((a, b) => (a.distance && b.distance ? a.distance - b.distance : 0))
    .map(({ time, type }) => ({ time, type, isPb: !!pbs?.includes(type), isActivePb: !!activePbs?.includes(type) }));
}

/** Whether there may be more to chart than pace and height. */
export function hasExtraData({ streams, summary }: Pick<Activity, 'streams' | 'summary'>): boolean {
  const { maxCadence, maxGroundContactTime, maxHeartRate, maxPower, maxStrideLength, maxVerticalOscillation } =
    summary ?? {};
  const peaks = [maxCadence, maxGroundContactTime, maxHeartRate, maxPower, maxStrideLength, maxVerticalOscillation];
  return !!streams?.heartRate?.length || peaks.some(Boolean);
}

/** Watches of other makers send their runs to Strava themselves. */
export function shouldDisplayStravaSync(
  { stravaActivities, recordType }: Pick<Activity, 'stravaActivities' | 'recordType'>,
  hasStravaToken: boolean,
): boolean {
  const isOurs = recordType === RecordType.Phone || recordType === RecordType.AppleWatch;
  return hasStravaToken && isOurs && !stravaActivities?.length;
}
