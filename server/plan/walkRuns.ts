import { paceSecondsPerKm, WALK_MPS } from './paces.ts';
import type { RunRecipe } from './types.ts';

/** Running stretches of the nine weeks, in minutes. */
const RUN_MINUTES = [1, 1.5, 2, 3, 5, 8, 12, 20, 30];
const RUNNING_PER_SESSION = [10, 12, 14, 15, 20, 24, 24, 20, 30];
const WALK_SECONDS = 90;
export const COUCH_WEEKS = RUN_MINUTES.length;
/** In a week, each with a day of rest after it. */
export const MOST_WALK_RUNS = 3;
/** After a birth or an injury the running stretches grow from 90 seconds to 12 minutes; easy runs follow. */
export const RETURN_WALK_WEEKS = 6;

export const walkRunOfReturn = (week: number, fiveKSeconds: number) =>
  walkRunOfWeek(week, RETURN_WALK_WEEKS + 2, fiveKSeconds);

/** The session of a week; shorter plans skip the first weeks. */
export function walkRunOfWeek(week: number, weeks: number, fiveKSeconds: number): RunRecipe {
  const index = Math.min(COUCH_WEEKS - 1, Math.max(0, COUCH_WEEKS - weeks + week - 1));
  const minutes = RUN_MINUTES[index]!;
  const repeats = Math.max(1, Math.round(RUNNING_PER_SESSION[index]! / minutes));
  const runningKm = (repeats * minutes * 60) / paceSecondsPerKm(fiveKSeconds, 'EASY');
  const walkingKm = (((repeats - 1) * WALK_SECONDS + 600) * WALK_MPS) / 1000;
  return {
    type: 'RUN',
    run: 'WALK_RUN',
    km: Math.round((runningKm + walkingKm) * 2) / 2,
    walkRun: { repeats, runSeconds: minutes * 60, walkSeconds: WALK_SECONDS },
  };
}
