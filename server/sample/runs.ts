import { runAlong } from '../../src/platform/map/town.ts';
import type { Activity } from '../activity/activities.ts';
import { analyse, type Sample } from '../activity/analyse.ts';
import { saveActivity } from '../activity/save.ts';
import type { RunnerContext } from '../context.ts';
import { type RunKind, runningSeconds, runTitle } from '../plan/index.ts';
import { completeWorkout } from '../workout/changes.ts';
import type { Workout } from '../workout/workouts.ts';

const STEP_SECONDS = 10;
const METRES_PER_DEGREE = 111_320;

/** For a run of so many metres, where one is after a distance. */
type Route = (metres: number) => (distance: number) => { latitude: number; longitude: number; elevation: number };

/** Straight up the street, from one longitude to itself. */
export const dueNorth: Route = () => (distance) => ({
  latitude: 51.505 + distance / METRES_PER_DEGREE,
  longitude: -0.165,
  elevation: 22 + distance / 200,
});

/** Each kind of run goes another way; the others go south. */
const ROUTES: Partial<Record<RunKind, Route>> = {
  LONG_RUN: runAlong('west'),
  INTERVALS: runAlong('lake'),
  TAPER_INTERVALS: runAlong('lake'),
  TEMPO: runAlong('north'),
  HILLS: runAlong('north'),
  RACE: runAlong('west'),
};

/** Pace and pulse go up and down a little, always in the same way. */
export function pacedRun(km: number, secondsPerKm: number, route: Route = runAlong('south')): Sample[] {
  const metres = km * 1000;
  const placeAt = route(metres);
  const samples: Sample[] = [];
  let distance = 0;
  for (let time = 0; ; time += STEP_SECONDS) {
    const stray = 0.03 * Math.sin(time / 170) + 0.02 * Math.sin(time / 61 + 1) + 0.015 * Math.sin(time / 23);
    samples.push({
      time,
      distance,
      ...placeAt(distance),
      heartRate: Math.round(142 + 10 * Math.sin(distance / 900) + Math.min(12, distance / 800)),
      cadence: Math.round(168 + 4 * Math.sin(distance / 300)),
    });
    if (distance >= metres) return samples;
    distance = Math.min(metres, distance + (1000 / secondsPerKm) * (1 + stray) * STEP_SECONDS);
  }
}

interface Run extends Partial<Activity> {
  km: number;
  secondsPerKm: number;
  route?: Route;
}

export function recordRun(context: RunnerContext, { km, secondsPerKm, route, ...fields }: Run): Activity {
  const paced = pacedRun(km, secondsPerKm, route);
  const stretch = (km * secondsPerKm) / paced.at(-1)!.time;
  const samples = paced.map((sample) => ({ ...sample, time: sample.time * stretch }));
  const { activity, summary, streams } = analyse(samples);
  const start = context.now();
  const totalTime = Math.round(km * secondsPerKm * 1000);
  const laps = activity.kmSplits.map(([distance, seconds, averageSpeed], i) => ({
    startTimestamp: start + i * secondsPerKm * 1000,
    distance,
    movingTime: seconds * 1000,
    totalTime: seconds * 1000,
    averageSpeed,
  }));
  return saveActivity(
    context,
    {
      type: 'RUN',
      recordType: 'PHONE',
      name: 'Morning Run',
      address: 'London, United Kingdom',
      createdOn: start,
      tzOffset: -60_000 * new Date(start).getTimezoneOffset(),
      averageGpsAccuracy: 6,
      laps,
      ...activity,
      summary: {
        ...summary,
        startTimestamp: start,
        endTimestamp: start + totalTime,
        totalTime,
        movingTime: totalTime,
        distance: km * 1000,
        averageSpeed: (km * 1_000_000) / totalTime,
        calories: Math.round(km * 68),
      },
      ...fields,
    },
    streams,
  );
}

/** Runs a planned workout, by default exactly at its pace, and ticks it off. */
export function followWorkout(
  context: RunnerContext,
  workout: Workout,
  fiveK: number,
  pace = 1,
  fields: Partial<Activity> = {},
) {
  if (workout.recipe.type === 'RUN') {
    const { km, run } = workout.recipe;
    const secondsPerKm = (pace * runningSeconds(workout.recipe, fiveK)) / km;
    recordRun(context, {
      km,
      secondsPerKm,
      route: ROUTES[run],
      name: runTitle(workout.recipe, 'KILOMETERS'),
      workoutId: workout.id,
      ...fields,
    });
  }
  completeWorkout(context, workout.id, true);
}
