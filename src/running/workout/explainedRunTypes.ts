import { RunType } from '@/api/enums';

import { WORKOUT_SORT } from './runTypes';

interface IntroComment {
  key?: RunType | null;
  value?: string | null;
}

/** The types of run that a plan explains, the easiest first. Intervals before a race are explained as intervals. */
export const explainedRunTypes = (comments: readonly (IntroComment | null)[] | null | undefined): RunType[] =>
  (comments ?? [])
    .flatMap((comment) => (comment?.key && comment.value ? [comment.key] : []))
    .filter((runType) => runType !== RunType.TaperIntervals)
    .sort((a, b) => WORKOUT_SORT.indexOf(a) - WORKOUT_SORT.indexOf(b));
