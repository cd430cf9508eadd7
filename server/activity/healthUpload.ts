import { z } from 'zod';

import { profileOf, zoneOffsetAt } from '../account/profiles.ts';
import type { RunnerContext } from '../context.ts';
import { between, moment, text, timeZone } from '../input.ts';
import { Refusal } from '../refusal.ts';
import { connectionOf } from '../service/connections.ts';
import { type Activity, rows } from './activities.ts';
import { addressOf } from './address.ts';
import { analyse, type Sample } from './analyse.ts';
import { coverSameTime, isEntry } from './merge.ts';
import { saveActivity } from './save.ts';
import { activeShoe } from './shoes.ts';

const span = { startTimestamp: moment, endTimestamp: moment };
/** What an app has measured or noted beside the run. If it makes no sense, the run can do without it. */
const extras = <Shape extends z.ZodType>(shape: Shape) => z.array(shape).default([]).catch([]);
const series = extras(z.object({ ...span, value: z.number() }));

/** A run as a watch or another app has saved it to Apple Health. */
export const healthWorkout = z.object({
  ...span,
  id: z.string().regex(/^[\w-]{1,100}$/),
  name: text,
  activityType: z.enum(['RUN', 'INDOOR_RUN']),
  recordType: z.literal('APPLE_FITNESS'),
  timeZone: timeZone.optional().catch(undefined),
  calories: between(0, 1e6).optional().catch(undefined),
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
  power: series,
  /** Metres. */
  strideLength: series,
  /** Milliseconds. */
  groundContact: series,
  /** Centimetres. */
  verticalOscillation: series,
  events: extras(z.object({ ...span, type: z.number() })),
});

type HealthWorkout = z.output<typeof healthWorkout>;
type Span = Pick<HealthWorkout, 'startTimestamp' | 'endTimestamp'>;
type Way = HealthWorkout['distance'];
type Series = z.output<typeof series>;
type Route = HealthWorkout['route'];

/** Apple's numbers for what interrupts a run and lets it go on: a press, or the watch by itself. */
const PAUSES = [1, 5];
const RESUMES = [2, 6];

function pausesOf({ events, startTimestamp, endTimestamp }: HealthWorkout): Span[] {
  const pauses: Span[] = [];
  let since: number | undefined;
  const inOrder = events
    .filter((event) => event.startTimestamp >= startTimestamp)
    .toSorted((a, b) => a.startTimestamp - b.startTimestamp);
  for (const { type, startTimestamp: time } of [...inOrder, { type: RESUMES[0]!, startTimestamp: endTimestamp }]) {
    if (PAUSES.includes(type)) since ??= time;
    if (!RESUMES.includes(type) || since === undefined) continue;
    pauses.push({ startTimestamp: since, endTimestamp: time });
    since = undefined;
  }
  return pauses;
}

const pausedUntil = (time: number, pauses: Span[]): number =>
  pauses.reduce(
    (sum, { startTimestamp, endTimestamp }) => sum + Math.max(0, Math.min(time, endTimestamp) - startTimestamp),
    0,
  );

const EARTH_RADIUS = 6_371_009;

function metresBetween(from: Route[number], to: Route[number]): number {
  const radians = Math.PI / 180;
  const north = (to.latitude - from.latitude) * radians;
  const east = (to.longitude - from.longitude) * radians * Math.cos(((from.latitude + to.latitude) / 2) * radians);
  return EARTH_RADIUS * Math.hypot(north, east);
}

const wayAlong = (route: Route): Way =>
  route.slice(1).map((point, i) => ({
    startTimestamp: route[i]!.timestamp,
    endTimestamp: point.timestamp,
    distance: metresBetween(route[i]!, point),
  }));

const ended = ({ endTimestamp }: Span) => endTimestamp;

/** The last of them that was there at a time; asked for later and later times. */
function follow<T>(list: T[], timeOf: (each: T) => number): (time: number) => T | undefined {
  const inOrder = list.toSorted((a, b) => timeOf(a) - timeOf(b));
  let next = 0;
  return (time) => {
    while (next < inOrder.length && timeOf(inOrder[next]!) <= time) next++;
    return inOrder[next - 1];
  };
}

/** Steps are counted, not their rhythm. */
function stepsPerMinute(steps: Series[number] | undefined): number | undefined {
  const minutes = steps && (steps.endTimestamp - steps.startTimestamp) / 60_000;
  return minutes ? steps.value / minutes : undefined;
}

/** At the start, and wherever a part of the way ends. */
function samplesOf(workout: HealthWorkout, pauses: Span[]): Sample[] {
  const { startTimestamp: start, distance } = workout;
  const route = workout.route.toSorted((a, b) => a.timestamp - b.timestamp);
  // Without the runner's consent to read distances, the route tells it.
  const way = distance.some((part) => part.distance > 0) ? distance : wayAlong(route);
  const isPaused = (time: number) =>
    pauses.some(({ startTimestamp, endTimestamp }) => time > startTimestamp && time < endTimestamp);
  // A watch goes on counting while its wearer walks to a tap.
  const run = way.filter(({ startTimestamp, endTimestamp }) => !isPaused((startTimestamp + endTimestamp) / 2));

  const pointAt = follow(route, ({ timestamp }) => timestamp);
  const stepsAt = follow(workout.cadence, ended);
  const measured = (list: Series, unit = 1) => {
    const sampleAt = follow(list, ended);
    return (time: number) => {
      const sample = sampleAt(time);
      return sample && sample.value * unit;
    };
  };
  const heartRate = measured(workout.hr);
  const power = measured(workout.power);
  const strideLength = measured(workout.strideLength);
  const groundContactTime = measured(workout.groundContact, 1 / 1000);
  const verticalOscillation = measured(workout.verticalOscillation, 1 / 100);
  let metres = 0;
  return [{ startTimestamp: start, endTimestamp: start, distance: 0 }, ...run].map((part) => {
    const time = part.endTimestamp;
    metres += part.distance;
    const point = pointAt(time) ?? route[0];
    return {
      time: Math.max(0, (time - start) / 1000),
      movingTime: Math.max(0, (time - start - pausedUntil(time, pauses)) / 1000),
      distance: metres,
      latitude: point?.latitude,
      longitude: point?.longitude,
      elevation: point?.altitude,
      heartRate: heartRate(time),
      cadence: stepsPerMinute(stepsAt(time)),
      power: power(time),
      strideLength: strideLength(time),
      groundContactTime: groundContactTime(time),
      verticalOscillation: verticalOscillation(time),
    };
  });
}

/** Entered for a workout before its watch has synced, a run has the start that the form proposes: about that time. */
function linkEntry(context: RunnerContext, recording: Activity) {
  const { distance } = recording.summary;
  const entry = rows(context)
    .ofRunner(context.runner)
    .findLast(
      (each) =>
        isEntry(each) &&
        each.workoutId &&
        Math.abs(each.summary.distance - distance) < distance / 10 &&
        coverSameTime(each, recording),
    );
  if (entry) rows(context).change(entry.id, { recordingId: recording.id });
}

/**
 * The same run again changes nothing, so a phone may send it until it has heard our answer. None comes in without its
 * runner's consent, which they may have taken back on another phone.
 */
export function receiveHealthWorkout(context: RunnerContext, workout: HealthWorkout): Activity {
  if (!connectionOf(context, 'appleFitness')) throw new Refusal('The import from Apple Health is switched off', 403);
  const { id, name, activityType, recordType, startTimestamp: start, endTimestamp, route, calories } = workout;
  const pauses = pausesOf(workout);
  const samples = samplesOf(workout, pauses);
  const totalTime = Math.max(0, endTimestamp - start);
  const movingTime = Math.max(0, totalTime - pausedUntil(endTimestamp, pauses));
  const { distance } = samples.at(-1)!;
  const { activity, summary, streams } = analyse(samples);
  const arrivesAt = context.now() + context.settings.uploadSeconds * 1000;
  const isNew = !rows(context).get(id);
  const saved = saveActivity(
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
        movingTime,
        distance,
        averageSpeed: movingTime > 0 ? distance / (movingTime / 1000) : 0,
        // The app sends 0 for what it doesn't know.
        calories: calories || null,
      },
      arrivesAt,
      classifiedAt: arrivesAt + context.settings.runTypeSeconds * 1000,
    },
    streams,
  );
  if (isNew) linkEntry(context, saved);
  return saved;
}
