import { MobilityPilates, RunType, type StrengthType, type StrengthTypeV2 } from '@/api/enums';

import { primary, secondary } from './palettes';

type Maybe<T> = T | null | undefined;
type AnyStrengthType = Maybe<StrengthType | StrengthTypeV2>;

const RUN_COLORS: Record<RunType, string> = {
  [RunType.LongRun]: secondary.longRun,
  [RunType.EasyRun]: secondary.easyRun,
  [RunType.WalkRun]: secondary.easyRun,
  [RunType.Intervals]: secondary.yellow,
  [RunType.Hills]: secondary.hills,
  [RunType.Tempo]: secondary.lightBlue,
  [RunType.TaperIntervals]: secondary.taperIntervals,
  [RunType.BrickRun]: secondary.green,
  [RunType.TimeTrial]: secondary.brown,
  [RunType.Race]: primary.burntSienna,
  [RunType.Rest]: primary.white,
  [RunType.FreeRun]: primary.neptune,
};

/**
 * The colour by which a kind of workout is known everywhere, the same in both themes. No text is written in it: names stand
 * beside it, on a tint of it, or in `textOn` of it.
 */
export const WORKOUT_COLOR_MAP = (type: Maybe<RunType>): string => (type && RUN_COLORS[type]) || secondary.purple;

export const STRENGTH_COLOR_MAP = (_type: AnyStrengthType): string => primary.darkGrey;

export function MOBILITY_PILATES_COLOR_MAP(type: MobilityPilates): string {
  if (type === MobilityPilates.Mobility) return secondary.mobility;
  return type === MobilityPilates.Pilates ? secondary.pilates : primary.darkGrey;
}
