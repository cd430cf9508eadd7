/*
 * Chooses one of three colours for a step, in order of precedence: orange for an open warm-up,
 * then blue, then green, which a missing step gets too.
 */
import { Intensity } from '@/api/enums';
import { type FlattenedStep, stepIsOpenWarmupStep } from '@/running/workout/steps';
import { isSlowLap } from '@/text/units';
import { COLORS_V2, type Themes } from '@/ui/theme/colors';

type Maybe<T> = T | null | undefined;

/** Of a step's bar while recording: rests and slow laps are blue, efforts green. */
export function getColorForStep(
  step: Maybe<FlattenedStep>,
  theme: Themes,
  workoutAverageSpeed?: Maybe<number>,
  lapAverageSpeed?: Maybe<number>,
): string {
  if (stepIsOpenWarmupStep(step)) return COLORS_V2.secondary.orange;
  // A missing or zero speed counts as unknown, so a caller that passes no speeds, such as the
  // current step's title, gets its colour from the step alone.
  const isSlow = !!workoutAverageSpeed && !!lapAverageSpeed && isSlowLap(lapAverageSpeed, workoutAverageSpeed);
  return isSlow || step?.intensity === Intensity.Rest ? COLORS_V2[theme].oceanBlue : COLORS_V2[theme].forestGreen;
}
