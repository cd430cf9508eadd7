import { z } from 'zod';

import { ActivityType, Intensity, RecordType } from '../../src/api/enums.ts';
import type { RecordedActivity } from '../../src/running/recording/model.ts';
import type { RunnerContext } from '../context.ts';
import { between, metres, milliseconds, moment, text, zoneOffset } from '../input.ts';
import type { Activity } from './activities.ts';
import { addressOf } from './address.ts';
import { analyse } from './analyse.ts';
import { copyToStrava, saveActivity } from './save.ts';
import { activeShoe } from './shoes.ts';

/**
 * A refused run never leaves the phone, so a figure that the run can do without is dropped where it makes no sense.
 * (What a sensor gave as "not a number" arrives as null.)
 */
const dispensable = <Shape extends z.ZodType>(shape: Shape) => shape.optional().catch(undefined);

const speed = dispensable(between(0, 1e6));
const elevation = dispensable(between(-20_000, 20_000));
const position = { latitude: dispensable(between(-90, 90)), longitude: dispensable(between(-180, 180)) };
const words = text.nullish().transform((value) => value ?? '');

/** What a whole run and each of its laps tell. */
const figures = {
  startCoordinate: dispensable(z.object(position)),
  endCoordinate: dispensable(z.object(position)),
  movingTime: dispensable(milliseconds),
  averageSpeed: speed,
  maxSpeed: speed,
  maxElevation: elevation,
  minElevation: elevation,
};

const lap = z.object({
  ...figures,
  startTimestamp: dispensable(moment),
  totalTime: dispensable(milliseconds),
  distance: dispensable(metres),
  lapIntensity: dispensable(z.enum(Intensity)),
});

/** What only the app or the support team reads. */
type Unread =
  | 'address'
  | 'appVersion'
  | 'batteryLevel'
  | 'deviceName'
  | 'events'
  | 'externalId'
  | 'gpsVersion'
  | 'instantWorkoutMetadata'
  | 'logs'
  | 'plannedWorkoutMetadata'
  | 'syncStrava';

/** A run as the phone has recorded it. What isn't named here is dropped: a new field of a run belongs here or above. */
export const upload = z.object({
  workoutId: words,
  syncStrava: z.boolean().nullish(),
  workout: z.object({
    id: z.string().regex(/^[\w-]{1,100}$/),
    type: z.enum(ActivityType),
    recordType: z.enum(RecordType),
    name: words,
    description: words,
    privateNote: words,
    workoutId: words,
    tzOffset: zoneOffset.default(0),
    averageGpsAccuracy: dispensable(metres),
    summary: z.object({ ...figures, startTimestamp: moment, totalTime: milliseconds, distance: metres }),
    laps: z.array(lap).max(25_000).default([]),
    waypoints: z
      .array(z.object({ ...position, timestamp: moment, movingTime: figures.movingTime, distance: metres, elevation }))
      .default([]),
  } satisfies Record<Exclude<keyof RecordedActivity, Unread>, z.ZodType>),
});

/** Stored at once and served a moment later, as the hosted service takes time to look at a run. */
export function receiveRun(
  context: RunnerContext,
  { workoutId, workout, syncStrava }: z.output<typeof upload>,
): Activity {
  const { id, type, recordType, name, description, privateNote, tzOffset, summary, laps, waypoints } = workout;
  const start = summary.startTimestamp;
  const samples = waypoints.map(({ timestamp, movingTime, ...waypoint }) => ({
    ...waypoint,
    time: (timestamp - start) / 1000,
    movingTime: movingTime && movingTime / 1000,
  }));
  const found = analyse(samples, recordType === 'PHONE');
  const arrivesAt = context.now() + context.settings.uploadSeconds * 1000;
  return saveActivity(
    context,
    {
      id,
      type,
      recordType,
      name,
      description,
      privateNote,
      tzOffset,
      laps,
      ...found.activity,
      createdOn: start,
      address: addressOf(summary.startCoordinate ?? waypoints[0]),
      workoutId: workoutId || workout.workoutId || null,
      shoeId: activeShoe(context)?.id,
      stravaId: syncStrava ? copyToStrava(context) : null,
      averageGpsAccuracy: workout.averageGpsAccuracy ?? null,
      summary: {
        ...summary,
        // A treadmill tells none.
        maxSpeed: summary.maxSpeed || found.summary.maxSpeed,
        endTimestamp: start + summary.totalTime,
        elevationGain: found.summary.elevationGain,
      },
      arrivesAt,
      classifiedAt: arrivesAt + context.settings.runTypeSeconds * 1000,
    },
    found.streams,
  );
}
