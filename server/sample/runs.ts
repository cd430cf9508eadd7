import type { Activity } from '../activity/activities.ts';
import { analyse, type Sample } from '../activity/analyse.ts';
import { saveActivity } from '../activity/save.ts';
import type { RunnerContext } from '../context.ts';
import { RUN_TITLES, runningSeconds } from '../plan/index.ts';
import { completeWorkout } from '../workout/changes.ts';
import type { Workout } from '../workout/workouts.ts';

const STEP_SECONDS = 10;
const HOME = { latitude: 51.505, longitude: -0.165 };
const METRES_PER_DEGREE = 111_320;

/** Where a run of so many metres is after a distance. A long one goes round several times. */
export function onLoop(distance: number, metres: number) {
  const radius = Math.min(1200, metres / (2 * Math.PI));
  const angle = distance / radius;
  const wobble = 1 + 0.12 * Math.sin(5 * angle);
  return {
    latitude: HOME.latitude + (radius * wobble * Math.sin(angle)) / METRES_PER_DEGREE,
    longitude: HOME.longitude + (radius * (1 - wobble * Math.cos(angle))) / (METRES_PER_DEGREE * 0.62),
    elevation: 22 + 9 * Math.sin(angle) + 3 * Math.sin(4 * angle),
  };
}

/** Straight up the street, from one longitude to itself. */
export const dueNorth = (distance: number) => ({
  latitude: HOME.latitude + distance / METRES_PER_DEGREE,
  longitude: HOME.longitude,
  elevation: 22 + distance / 200,
});

/** A loop through the park: pace, height and pulse go up and down a little, always in the same way. */
export function loop(km: number, secondsPerKm: number, placeAt = onLoop): Sample[] {
  const metres = km * 1000;
  const samples: Sample[] = [];
  let distance = 0;
  for (let time = 0; ; time += STEP_SECONDS) {
    samples.push({
      time,
      distance,
      ...placeAt(distance, metres),
      heartRate: Math.round(142 + 10 * Math.sin(distance / 900) + Math.min(12, distance / 800)),
      cadence: Math.round(168 + 4 * Math.sin(distance / 300)),
    });
    if (distance >= metres) return samples;
    const speed = (1000 / secondsPerKm) * (1 + 0.05 * Math.sin(distance / 700));
    distance = Math.min(metres, distance + speed * STEP_SECONDS);
  }
}

interface Run extends Partial<Activity> {
  km: number;
  secondsPerKm: number;
  /** Round the park unless given. */
  placeAt?: typeof onLoop;
}

export function recordRun(context: RunnerContext, { km, secondsPerKm, placeAt, ...fields }: Run): Activity {
  const paced = loop(km, secondsPerKm, placeAt);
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
    recordRun(context, { km, secondsPerKm, name: RUN_TITLES[run], workoutId: workout.id, ...fields });
  }
  completeWorkout(context, workout.id, true);
}
