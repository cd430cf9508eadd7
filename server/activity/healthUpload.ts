import { z } from 'zod';

import { profileOf, zoneOffsetAt } from '../account/profiles.ts';
import type { RunnerContext } from '../context.ts';
import { between, moment, text, timeZone } from '../input.ts';
import type { Activity } from './activities.ts';
import { addressOf } from './address.ts';
import { analyse, type Sample } from './analyse.ts';
import { saveActivity } from './save.ts';
import { activeShoe } from './shoes.ts';

const span = { startTimestamp: moment, endTimestamp: moment };
const series = z.array(z.object({ ...span, value: z.number() })).default([]);

/** A run as a watch or another app has saved it to Apple Health. */
export const healthWorkout = z.object({
  ...span,
  id: z.string().regex(/^[\w-]{1,100}$/),
  name: text,
  activityType: z.enum(['RUN', 'INDOOR_RUN']),
  recordType: z.literal('APPLE_FITNESS'),
  timeZone: timeZone.optional().catch(undefined),
  route: z
    .array(
      z.object({
        timestamp: moment,
        latitude: between(-90, 90),
        longitude: between(-180, 180),
        altitude: z.number(),
      }),
    )
    .default([]),
  distance: z.array(z.object({ ...span, distance: between(0, 1e6) })).default([]),
  hr: series,
  cadence: series,
});

type Series = z.output<typeof series>;

const lastBefore = (list: Series, time: number) => list.findLast(({ endTimestamp }) => endTimestamp <= time);

/** Steps are counted, not their rhythm. */
function stepsPerMinute(steps: Series[number] | undefined): number | undefined {
  const minutes = steps && (steps.endTimestamp - steps.startTimestamp) / 60_000;
  return minutes ? steps.value / minutes : undefined;
}

/** The same run again changes nothing, so a phone may send it until it has heard our answer. */
export function receiveHealthWorkout(context: RunnerContext, workout: z.output<typeof healthWorkout>): Activity {
  const { id, name, activityType, recordType, startTimestamp: start, endTimestamp, route, hr, cadence } = workout;
  const totalTime = Math.max(0, endTimestamp - start);
  let metres = 0;
  const measured = [{ endTimestamp: start, distance: 0 }, ...workout.distance].map((sample) => {
    metres += sample.distance;
    return { endTimestamp: sample.endTimestamp, metres };
  });
  const samples = measured.map(({ endTimestamp: time, metres: distance }): Sample => {
    const point = route.findLast(({ timestamp }) => timestamp <= time) ?? route[0];
    return {
      time: Math.max(0, (time - start) / 1000),
      distance,
      latitude: point?.latitude,
      longitude: point?.longitude,
      elevation: point?.altitude,
      heartRate: lastBefore(hr, time)?.value,
      cadence: stepsPerMinute(lastBefore(cadence, time)),
    };
  });
  const { activity, summary, streams } = analyse(samples);
  const arrivesAt = context.now() + context.settings.uploadSeconds * 1000;
  return saveActivity(
    context,
    {
      ...activity,
      id,
      name,
      type: activityType,
      recordType,
      createdOn: start,
      tzOffset: zoneOffsetAt(workout.timeZone ?? profileOf(context).timeZone, start),
      address: addressOf(route[0]),
      shoeId: activeShoe(context)?.id,
      summary: {
        ...summary,
        startTimestamp: start,
        endTimestamp,
        totalTime,
        movingTime: totalTime,
        distance: metres,
        averageSpeed: totalTime > 0 ? metres / (totalTime / 1000) : 0,
      },
      arrivesAt,
      classifiedAt: arrivesAt + context.settings.runTypeSeconds * 1000,
    },
    streams,
  );
}
