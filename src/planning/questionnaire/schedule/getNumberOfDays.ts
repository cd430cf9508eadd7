import type { Ability } from '@/api/enums';

const FEWEST_RUNS: Record<string, number | undefined> = {
  NEW_YEAR_FIT_PLAN: 1,
  SIXTEEN_WEEK_110K: 3,
  SIXTEEN_WEEK_125K: 3,
  SIXTEEN_WEEK_220K: 3,
  SIXTEEN_WEEK_250K: 3,
};

const MOST_RUNS: Partial<Record<Ability, number>> = {
  NEW_TO_RUNNING: 3,
  RETURNING_TO_RUNNING: 3,
  BEGINNER: 4,
  INTERMEDIATE: 5,
  ADVANCED: 6,
};

const MOST_RUNS_AFTER_BIRTH: Partial<Record<Ability, number>> = { INTERMEDIATE: 4, ADVANCED: 5 };

/** Every plan and ability allows this many runs a week. */
export const DEFAULT_DAYS = 3;

/** The numbers of runs a week that a plan allows a runner, ascending and without gaps. */
export function getNumberOfDays({ planId, ability }: { planId?: string | null; ability?: Ability | null }): number[] {
  const fewest = FEWEST_RUNS[planId ?? ''] ?? 2;
  const most =
    planId === 'POST_NATAL_PLAN'
      ? ((ability && MOST_RUNS_AFTER_BIRTH[ability]) ?? 3)
      : ((ability && MOST_RUNS[ability]) ?? 7);
  return Array.from({ length: most - fewest + 1 }, (_, index) => fewest + index);
}

/** The allowed number that is nearest to the given one. */
export const calculateInitialDays = (count: number, allowed: readonly number[]): number =>
  Math.min(Math.max(count, Math.min(...allowed)), Math.max(...allowed));
