import { PLAN_LENGTH_RANGE } from '@/text/constants/plans';

import type { Range } from '../../questionnaire/dates/days';

/** A plan can't get shorter than the runner has come. One who is past the longest length can still end it this week. */
export function lengthBounds(allowed: Range<number> | undefined, activeWeekIndex?: number | null): Range<number> {
  const { min, max } = allowed ?? PLAN_LENGTH_RANGE;
  const reached = (activeWeekIndex ?? 0) + 1;
  return { min: Math.max(min, reached), max: Math.max(max, reached) };
}
