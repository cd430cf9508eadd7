import type { EstimatedRaceTimeTypeV2, PbType } from '@/api/enums';

/** The personal best of the distance that an estimate is about. */
export const ESTIMATED_RACE_TIME_PB_MAP: Record<EstimatedRaceTimeTypeV2, PbType> = {
  MILE: 'MILE',
  FIVE_K: 'FIVEKM',
  TEN_K: 'TENKM',
  HALF: 'HALFMARATHON',
  MARATHON: 'MARATHON',
};
