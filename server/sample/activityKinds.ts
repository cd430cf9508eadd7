/*
 * Makes one sample activity of each kind for a given person and saves it like a real one. The
 * person's "on" gives a context set to another day, counted from today, which places the
 * activities in the past. Simple runs are left to recordRun, while watchRun builds a full
 * recording: it turns legs of steady speed into samples and laps, has them analysed and saves the
 * result with its streams. The session of repeats also needs an active plan, and completes a
 * workout in it.
 */
import { runAlong } from '../../src/platform/map/town.ts';
import { daysBetween } from '../../src/services/calendarDay.ts';
import { type Activity, type Lap } from '../activity/activities.ts';
import { analyse, type Sample } from '../activity/analyse.ts';
import { createManualActivity, saveActivity, saveBasicActivity } from '../activity/save.ts';
import { activeShoe } from '../activity/shoes.ts';
import type { RunnerContext } from '../context.ts';
import { activeOrder } from '../order/orders.ts';
import { Refusal } from '../refusal.ts';
import { completeWorkout } from '../workout/changes.ts';
import { workouts } from '../workout/workouts.ts';
import type { Person } from './people.ts';
import { dueNorth, type Leg, legsOf, recordRun } from './runs.ts';

/** One activity of each kind that its page has to show. Every one is given a name by which tests find it. */
export const ACTIVITY_KINDS = {
  intervals: plannedIntervals,

  /** Still being looked at when its world begins. */
  unclassified: ({ on, now }) =>
    recordRun(on(-1, 7), {
      km: 6.4,
      secondsPerKm: 352,
      name: 'Run by the river',
      averageGpsAccuracy: 18,
      classifiedAt: now.now() + now.settings.runTypeSeconds * 1000,
    }),

  // The paces are seconds per kilometre and are turned into metres per second: 330 becomes about
  // 3.03.
  treadmill: ({ on }) =>
    watchRun(
      on(-2, 19),
      [330, 315, 300, 360].map((pace) => ({ metres: 1200, speed: 1000 / pace })),
      {
        name: 'Rainy day',
        type: 'INDOOR_RUN',
        treadmillType: 'DUMB',
        recordType: 'APPLE_WATCH',
      },
    ),

  // The last eight hexadecimal digits of a new id become a decimal number, which serves both as
  // the Strava id and, with a prefix, as the activity's own.
  import: ({ on }) => {
    const context = on(-3, 12);
    const stravaId = String(parseInt(context.newId().slice(-8), 16));
    return recordRun(context, {
      id: `strava-${stravaId}`,
      stravaId,
      km: 8.2,
      secondsPerKm: 318,
      recordType: 'STRAVA',
      name: 'Lunch loop with Kelvo ✅',
      description: 'Twice round the lake with the club.',
      averageGpsAccuracy: null,
    });
  },

  /** Phone and watch recorded the same run. */
  merged: ({ on }) => {
    // One context for both recordings puts them on the same evening. Only the watch's is returned;
    // the phone's is saved on the side.
    const context = on(-4, 17);
    recordRun(context, { km: 12, secondsPerKm: 340, name: 'Evening Run', route: runAlong('north') });
    return watchRun(context, everyKilometre(12.05, 340), { name: 'Park and back', privateNote: 'Left calf tight.' });
  },

  strength: ({ on }) =>
    saveBasicActivity(on(-5, 18), {
      type: 'STRENGTH',
      name: 'Legs and core',
      createdOn: on(-5, 18).now(),
      duration: 2100,
    }),

  // The laps, in metres and seconds, must add up to the whole: 5000 metres and 1680 seconds. The
  // duration is in milliseconds, so it is 1,680,000.
  manual: ({ on }) => {
    const laps = [
      [2000, 690],
      [400, 95],
      [400, 170],
      [400, 93],
      [1800, 632],
    ] as const;
    return createManualActivity(on(-6), {
      type: 'RUN',
      name: 'Track, no watch',
      startTime: on(-6).now(),
      duration: 1_680_000,
      additionalRunInfo: {
        runType: 'INTERVALS',
        distance: 5000,
        laps: laps.map(([distance, totalTime]) => ({ distance, totalTime, averageSpeed: distance / totalTime })),
      },
    });
  },

  /** Has neither a name nor a summary. */
  bare: ({ on }) => {
    const createdOn = on(-7).now();
    const summary = { startTimestamp: 0, totalTime: 0, distance: 0 };
    return saveActivity(on(-7), { type: 'RUN', recordType: 'FITBIT', createdOn, summary });
  },

  /** Too short for a map that hides both its ends. */
  toTheBus: ({ on }) => recordRun(on(-9, 8), { km: 0.35, secondsPerKm: 260, name: 'To the bus' }),

  /** Has no width. */
  dueNorth: ({ on }) =>
    recordRun(on(-10, 8), { km: 3, secondsPerKm: 310, name: 'Up the street', route: dueNorth, routeSVG: null }),

  /** A sample each second of all that a watch measures. */
  fourHours: ({ on }) => watchRun(on(-8), everyKilometre(42.2, 14_400 / 42.2), { name: 'Four hours' }, 1),
} satisfies Record<string, (person: Person) => Activity>;

export type ActivityKind = keyof typeof ACTIVITY_KINDS;

/**
 * The last leg is what is left over: 42.2 km make 43 legs, 42 of a full kilometre and one of about
 * 200 metres.
 */
const everyKilometre = (km: number, secondsPerKm: number): Leg[] =>
  Array.from({ length: Math.ceil(km) }, (_, index) => ({
    metres: 1000 * Math.min(1, km - index),
    speed: 1000 / secondsPerKm,
  }));

/**
 * In metres per second, about 357 seconds for a kilometre.
 */
const JOG_SPEED = 2.8;

/** The plan's first session of repeats, run with a lap for each step: most on target, some beside it. */
function plannedIntervals(person: Person): Activity {
  const { now, today, on } = person;
  const workout = workouts(now)
    .ofParent(activeOrder(now)?.id ?? '')
    .filter(({ recipe, completed }) => recipe.type === 'RUN' && recipe.repeats && !completed)
    .toSorted((a, b) => a.week - b.week)[0];
  // Refuses when there is no such session, and tells the compiler that the recipe is a run.
  if (workout?.recipe.type !== 'RUN') throw new Refusal('The plan has no open session of repeats');

  // The factor stays between 0.97 and 1.03; it is exactly 1 for index 0 and about 1.025 for index
  // 1.
  const legs = legsOf(now, workout, JOG_SPEED, (index) => 1 + 0.03 * Math.sin(index));
  // A run can't have been recorded in the future: a session of four days ago keeps its day (-4),
  // while one of today or later is moved to yesterday (-1).
  const morning = on(Math.min(-1, daysBetween(today, workout.date!)), 9);
  completeWorkout(morning, workout.id, true);
  return watchRun(morning, legs, {
    name: 'Round the lake with the club',
    recordType: 'APPLE_WATCH',
    workoutId: workout.id,
    description: 'Strong until the last repeat.',
  });
}

/** Between -1 and 1 without a pattern, and the same each time. */
const jitter = (index: number, sensor: number) => (Math.sin(index * 12.9898 + sensor * 78.233) * 43_758.5453) % 1;

/** A run with a lap for each leg, and with the unsteady figures of real sensors. */
function watchRun(context: RunnerContext, legs: Leg[], fields: Partial<Activity>, stepSeconds = 5): Activity {
  const isOutdoors = fields.type !== 'INDOOR_RUN';
  const start = context.now();
  // Needed before the first sample, because the route is laid out for the whole length.
  const total = legs.reduce((sum, { metres }) => sum + metres, 0);
  const placeAt = runAlong(fields.workoutId ? 'lake' : 'north')(total);
  const samples: Sample[] = [];
  const speeds: number[] = [];
  const laps: Lap[] = [];
  // Seconds, metres and heartbeats per minute, carried on from leg to leg. With every sample the
  // pulse covers stepSeconds / 30 of the way to its target, a sixth at 5 seconds. If the target is
  // 145, the first step leads from 105 to about 112.
  let [time, distance, pulse] = [0, 0, 105];

  for (const { metres, speed } of legs) {
    const seconds = metres / speed;
    // Whole steps are fitted to the leg, so their length differs a little from stepSeconds: 396
    // seconds make 79 steps of about 5.01. Even the shortest leg gets one.
    const count = Math.max(1, Math.round(seconds / stepSeconds));
    let climb = 0;
    // Only the first leg has a sample at its start. For later ones that point is the last sample
    // of the leg before, and would be there twice.
    for (let step = samples.length ? 1 : 0; step <= count; step++) {
      const index = samples.length;
      const here = distance + (metres * step) / count;
      const place = isOutdoors ? placeAt(here) : undefined;
      // Only rises count. Without an earlier height, as at the very first sample or indoors,
      // Infinity makes the difference negative and nothing is added. It has to come before the
      // push, while the last sample is still the previous one.
      climb += Math.max(0, (place?.elevation ?? 0) - (samples.at(-1)?.elevation ?? Infinity));
      // The heart follows the pace slowly, and drifts up with the distance.
      pulse += ((85 + 20 * speed + here / 3000 + 5 * Math.sin(here / 900) - pulse) * stepSeconds) / 30;
      // At most 6% off the leg's speed. One value for each sample, so that both lists share their
      // index.
      speeds.push(speed * (1 + 0.03 * Math.sin(here / 250) + 0.03 * jitter(index, 1)));
      samples.push({
        ...place,
        time: time + (seconds * step) / count,
        distance: here,
        heartRate: Math.round(pulse + 2 * jitter(index, 2)),
        cadence: Math.round(Math.min(126 + 14 * speed, 60 + 45 * speed) + 3 * jitter(index, 3)),
      });
    }
    const movingTime = Math.round(seconds * 1000);
    const lap = { distance: metres, movingTime, totalTime: movingTime, averageSpeed: speed, elevationGain: climb };
    // The time so far is still the start of this lap; it is moved on only afterwards.
    laps.push({ ...lap, startTimestamp: start + Math.round(time * 1000) });
    time += seconds;
    distance += metres;
  }

  const found = analyse(samples);
  // One figure for each sample, up to 2% off its formula. Each sensor number gives a different
  // jitter, and 1 to 3 are used for speed, pulse and cadence.
  const measured = (sensor: number, decimals: number, of: (speed: number, index: number) => number) =>
    speeds.map((speed, index) => Number((of(speed, index) * (1 + 0.02 * jitter(index, sensor))).toFixed(decimals)));
  const dynamics = {
    power: measured(4, 0, (speed) => 78 * speed),
    strideLength: measured(5, 2, (speed, index) => (60 * speed) / samples[index]!.cadence!),
    groundContactTime: measured(6, 3, (speed) => 0.34 - 0.03 * speed),
    verticalOscillation: measured(7, 4, (speed) => 0.065 + 0.006 * speed),
  };
  // Without a starting value reduce throws on an empty list, so there has to be at least one leg.
  const mean = (values: number[]) => values.reduce((sum, value) => sum + value) / values.length;
  // Compares two at a time, since four hours with a sample each second would mean some 14,400
  // arguments for one call of Math.max.
  const most = (values: number[]) => values.reduce((a, b) => Math.max(a, b));
  const totalTime = Math.round(time * 1000);

  // Later entries win: the caller's fields come last and replace defaults such as type and
  // recordType, and a summary among them would replace the whole one. Among the streams, those
  // made here take the place of any of the same name from the analysis. Heights that are missing
  // stay as they are instead of being rounded.
  return saveActivity(
    context,
    {
      type: 'RUN',
      recordType: 'GARMIN',
      address: isOutdoors ? 'London, United Kingdom' : null,
      createdOn: start,
      tzOffset: -60_000 * new Date(start).getTimezoneOffset(),
      shoeId: activeShoe(context)?.id,
      laps,
      ...found.activity,
      summary: {
        ...found.summary,
        startTimestamp: start,
        endTimestamp: start + totalTime,
        totalTime,
        movingTime: totalTime,
        distance,
        averageSpeed: distance / time,
        maxSpeed: most(speeds),
        calories: Math.round(0.068 * distance),
        averagePower: mean(dynamics.power),
        maxPower: most(dynamics.power),
        averageStrideLength: mean(dynamics.strideLength),
        maxStrideLength: most(dynamics.strideLength),
        averageGroundContactTime: mean(dynamics.groundContactTime),
        maxGroundContactTime: most(dynamics.groundContactTime),
        averageVerticalOscillation: mean(dynamics.verticalOscillation),
        maxVerticalOscillation: most(dynamics.verticalOscillation),
      },
      ...fields,
    },
    {
      ...found.streams,
      ...dynamics,
      distance: samples.map((sample) => Number(sample.distance.toFixed(1))),
      speed: speeds.map((speed) => Number(speed.toFixed(3))),
      elevation: found.streams.elevation.map((height) => height && Number(height.toFixed(1))),
    },
  );
}
