import { MobilityPilates, RunType, type StrengthType, type StrengthTypeV2 } from '@/api/enums';

import { primary, secondary } from './palettes';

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

/** The colour by which a kind of workout is known everywhere, the same in both themes. */
export const WORKOUT_COLOR_MAP = (type: RunType): string => RUN_COLORS[type] ?? secondary.purple;

export const STRENGTH_COLOR_MAP = (_type: StrengthType | StrengthTypeV2): string => primary.darkGrey;

export function MOBILITY_PILATES_COLOR_MAP(type: MobilityPilates): string {
  if (type === MobilityPilates.Mobility) return secondary.mobility;
  return type === MobilityPilates.Pilates ? secondary.pilates : primary.darkGrey;
}
