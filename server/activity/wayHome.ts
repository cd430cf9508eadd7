import type { RunnerContext } from '../context.ts';
import { activitiesOf, isRun } from './activities.ts';
import { FASTEST_KM, fastestOver, onFoot, type Progress, riddenKm, type Sample, WARM, wayOf } from './analyse.ts';

/** Metres. Whoever went on foot for less was on a ride from the start. */
const SHORTEST_RUN = 1000;
/** Seconds. Somebody of whom too few runs are known may run a kilometre as fast as this. */
const STRANGERS_KM = 215;
/** Metres. A shorter stretch may be a runner's last effort. */
const SHORTEST_RIDE = 1500;
/** The share of a way home in which a car may have gone as slowly as a runner. */
const TRAFFIC = 0.2;
/** So many of a runner's recordings may hold a ride themselves. */
const WRONG_RUNS = 2;
/** So much faster than ever before is nobody from one day to the next. */
const BEYOND_PROVEN = 1.25;
/** Whoever has begun nearly as fast as ever was in a race, and doesn't get much faster than that. */
const RACED = 1.05;

/** The seconds for the fastest kilometre of this runner, after more runs than may be wrong. */
function provenKm(context: RunnerContext): number | undefined {
  const times = activitiesOf(context)
    .filter(isRun)
    .flatMap(({ fastestTimes }) => fastestTimes.filter(({ type }) => type === 'KM').map(({ time }) => time / 1000));
  return times.toSorted((a, b) => a - b)[WRONG_RUNS];
}

/** The seconds below which a kilometre was ridden: much faster than this run began, and than its runner ever ran. */
function fastestKmOf(context: RunnerContext, samples: Progress[]): number {
  if (wayOf(samples) < WARM + SHORTEST_RIDE) return FASTEST_KM;
  const start = fastestOver(
    samples.filter(({ distance }) => distance <= WARM),
    1000,
  );
  const proven = provenKm(context);
  const possible = proven ? proven / BEYOND_PROVEN : STRANGERS_KM;
  const hasRaced = proven && start < proven * RACED;
  return Math.max(FASTEST_KM, hasRaced ? riddenKm(start) : Math.min(riddenKm(start), possible));
}

/** The run before a ride that lasts until the end. Whoever ran on afterwards was on no way home. */
function runBefore(samples: Sample[], fastestKm: number, shortestRide = 0): Sample[] | undefined {
  const run = onFoot(samples, fastestKm);
  const rest = samples.slice(run.length);
  const isRunFirst = run[0]?.time === samples[0]?.time && wayOf(run) > SHORTEST_RUN;
  const isRide = wayOf(rest) > shortestRide && wayOf(onFoot(rest, fastestKm)) < TRAFFIC * wayOf(rest);
  return isRunFirst && isRide ? samples.slice(0, run.length) : undefined;
}

/** Somebody forgot to stop, and went home by car, tram or bike: that way isn't part of the run. */
export function withoutWayHome(context: RunnerContext, samples: Sample[]): Sample[] {
  const run = runBefore(samples, fastestKmOf(context, samples), SHORTEST_RIDE);
  return run ?? runBefore(samples, FASTEST_KM) ?? samples;
}
