import { onFoot, type Progress, type Sample } from './analyse.ts';

/** Metres. Whoever went on foot for less was on a ride from the start. */
const SHORTEST_RUN = 1000;
/** The share of a way home in which a car may have gone as slowly as a runner. */
const TRAFFIC = 0.2;

const wayOf = (samples: Progress[]) => (samples.at(-1)?.distance ?? 0) - (samples[0]?.distance ?? 0);

/**
 * Somebody forgot to stop, and went home by car: that way isn't part of the run. Whoever ran on afterwards was on no way
 * home, or a position was wrong for a moment.
 */
export function withoutWayHome(samples: Sample[]): Sample[] {
  const run = onFoot(samples);
  const rest = samples.slice(run.length);
  const isRunFirst = run[0]?.time === samples[0]?.time && wayOf(run) > SHORTEST_RUN;
  return isRunFirst && wayOf(onFoot(rest)) < TRAFFIC * wayOf(rest) ? samples.slice(0, run.length) : samples;
}
