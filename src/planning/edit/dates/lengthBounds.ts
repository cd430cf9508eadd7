import { PLAN_LENGTH_RANGE } from '@/text/constants/plans';

import type { Range } from '../../questionnaire/dates/days';

/**
 * A plan can't get shorter than the runner has come, nor than the weeks that have gone by since its start. One who is
 * past the longest length can still end it this week.
 */
export function lengthBounds(
  allowed: Range<number> | undefined,
  activeWeekIndex?: number | null,
  weeksSoFar = 0,
): Range<number> {
  const { min, max } = allowed ?? PLAN_LENGTH_RANGE;
  const reached = Math.max((activeWeekIndex ?? 0) + 1, weeksSoFar);
  return { min: Math.max(min, reached), max: Math.max(max, reached) };
}
