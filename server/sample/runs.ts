import { runAlong } from '../../src/platform/map/town.ts';
import type { Activity } from '../activity/activities.ts';
import { analyse, type Sample } from '../activity/analyse.ts';
import { saveActivity } from '../activity/save.ts';
import type { RunnerContext } from '../context.ts';
import { workoutPlace } from '../order/plan.ts';
import { paceSecondsPerKm, type RunKind, runningSeconds, runTitle, type Step } from '../plan/index.ts';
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

/** A part of a run at one pace, in metres a second. */
export interface Leg {
  metres: number;
  speed: number;
}

const metresOf = (legs: Leg[]) => legs.reduce((sum, { metres }) => sum + metres, 0);
const secondsOf = (legs: Leg[]) => legs.reduce((sum, { metres, speed }) => sum + metres / speed, 0);

const REST_SPEED = 1.3;
const OPEN_STEP_METRES = 1000;

const writtenOut = (steps: Step[]): Step[] =>
  steps.flatMap((step) =>
    step.repeatValue ? Array.from({ length: step.repeatValue }, () => writtenOut(step.steps)).flat() : step,
  );

/** One for each step of a planned run. The factor tells how much faster than planned it is run. */
export function legsOf(
  context: RunnerContext,
  workout: Workout,
  easySpeed: number,
  factor: (index: number) => number,
): Leg[] {
  const { stepsV2 } = workoutPlace(context, workout.id)!.day as { stepsV2: () => Step[] };
  return writtenOut(stepsV2()).map(({ paces, intensity, durationType, durationValue, durationValueType }, index) => {
    const speed = (paces?.average.mps ?? (intensity === 'REST' ? REST_SPEED : easySpeed)) * factor(index);
    const unit = durationType === 'TIME' ? speed : durationValueType === 'MILE' ? 1609.344 : 1000;
    return { speed, metres: durationValue ? durationValue * unit : OPEN_STEP_METRES };
  });
}

/** Pace and pulse go up and down a little, always in the same way. */
function pacedRun(legs: Leg[], route: Route = runAlong('south')): Sample[] {
  const ends = legs.map((_, index) => metresOf(legs.slice(0, index + 1)));
  const metres = ends.at(-1)!;
  const placeAt = route(metres);
  const samples: Sample[] = [];
  let distance = 0;
  for (let time = 0; ; time += STEP_SECONDS) {
    const { speed } = legs[ends.findIndex((end) => distance < end)] ?? legs.at(-1)!;
    const stray = 0.03 * Math.sin(time / 170) + 0.02 * Math.sin(time / 61 + 1) + 0.015 * Math.sin(time / 23);
    samples.push({
      time,
      distance,
      ...placeAt(distance),
      heartRate: Math.round(142 + 10 * Math.sin(distance / 900) + Math.min(12, distance / 800)),
      cadence: Math.round(168 + 4 * Math.sin(distance / 300)),
    });
    if (distance >= metres) return samples;
    distance = Math.min(metres, distance + speed * (1 + stray) * STEP_SECONDS);
  }
}

interface Run extends Partial<Activity> {
  km: number;
  secondsPerKm: number;
  route?: Route;
}

export const recordRun = (context: RunnerContext, { km, secondsPerKm, ...run }: Run): Activity =>
  recordLegs(context, [{ metres: km * 1000, speed: 1000 / secondsPerKm }], run);

/** With a lap for each leg, or for each kilometre of a run at one pace. */
function recordLegs(context: RunnerContext, legs: Leg[], { route, ...fields }: Partial<Run>): Activity {
  const distance = metresOf(legs);
  const seconds = secondsOf(legs);
  const paced = pacedRun(legs, route);
  const stretch = seconds / paced.at(-1)!.time;
  const samples = paced.map((sample) => ({ ...sample, time: sample.time * stretch }));
  const { activity, summary, streams } = analyse(samples);
  const start = context.now();
  const totalTime = Math.round(seconds * 1000);
  const parts =
    legs.length > 1 ? legs.map(({ metres, speed }) => [metres, metres / speed, speed] as const) : activity.kmSplits;
  let lapStart = start;
  const laps = parts.map(([length, lapSeconds, averageSpeed]) => {
    const lapTime = Math.round(lapSeconds * 1000);
    const startTimestamp = lapStart;
    lapStart += lapTime;
    return { startTimestamp, distance: length, movingTime: lapTime, totalTime: lapTime, averageSpeed };
  });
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
        distance,
        averageSpeed: (distance * 1000) / totalTime,
        calories: Math.round(distance * 0.068),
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
  const { recipe } = workout;
  if (recipe.type === 'RUN') {
    const isFast = recipe.run !== 'HILLS' && (recipe.repeats ?? recipe.tempoKm);
    const legs = isFast
      ? legsOf(context, workout, 1000 / paceSecondsPerKm(fiveK, 'EASY'), (index) => (1 + 0.02 * Math.sin(index)) / pace)
      : [{ metres: recipe.km * 1000, speed: (recipe.km * 1000) / (pace * runningSeconds(recipe, fiveK)) }];
    recordLegs(context, legs, {
      route: ROUTES[recipe.run],
      name: runTitle(recipe, 'KILOMETERS'),
      workoutId: workout.id,
      ...fields,
    });
  }
  completeWorkout(context, workout.id, true);
}
