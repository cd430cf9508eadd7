import { type EstimatedRaceTimeTypeV2, PbType } from '@/api/enums';
import { PB_COLORS } from '@/ui/theme';

/** As sentences name the distances. */
export const PB_LABEL_MAP: Record<PbType, string> = {
  KM: '1K',
  MILE: 'Mi',
  TWOMI: '2MI',
  FIVEKM: '5K',
  FIVEMI: '5MI',
  TENKM: '10K',
  TENMI: '10MI',
  HALFMARATHON: '13.1',
  MARATHON: '26.2',
  FIFTYKM: '50K',
  HUNDREDKM: '100K',
};

export const PB_COLORS_MAP: Record<PbType, string> = {
  KM: PB_COLORS.oneKm,
  MILE: PB_COLORS.oneMile,
  TWOMI: PB_COLORS.twoMile,
  FIVEKM: PB_COLORS.fiveKm,
  FIVEMI: PB_COLORS.fiveMile,
  TENKM: PB_COLORS.tenKm,
  TENMI: PB_COLORS.tenMile,
  HALFMARATHON: PB_COLORS.halfMarathon,
  MARATHON: PB_COLORS.marathon,
  FIFTYKM: PB_COLORS.fiftyKm,
  HUNDREDKM: PB_COLORS.hundredKm,
};

/** The personal best of the distance that an estimate is about. */
export const ESTIMATED_RACE_TIME_PB_MAP: Record<EstimatedRaceTimeTypeV2, PbType> = {
  MILE: PbType.Mile,
  FIVE_K: PbType.Fivekm,
  TEN_K: PbType.Tenkm,
  HALF: PbType.Halfmarathon,
  MARATHON: PbType.Marathon,
};

/** As headings name the distances, shortest first. */
export const PB_TEXT_MAP: Record<PbType, string> = {
  ...PB_LABEL_MAP,
  MILE: '1MI',
  HALFMARATHON: 'Half Marathon',
  MARATHON: 'Marathon',
};

export const pbTypes = Object.keys(PB_TEXT_MAP) as PbType[];

/** A copy, shortest distance first. */
export const sortPBs = <T extends { distance?: number | null }>(pbs: readonly T[] | null | undefined): T[] =>
  [...(pbs ?? [])].sort((a, b) => (a.distance && b.distance ? a.distance - b.distance : 0));
