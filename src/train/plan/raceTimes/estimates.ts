import type { EstimatedRaceTimeTypeV2 } from '@/api/enums';

type Maybe<T> = T | null | undefined;

export interface RaceTimeEstimate {
  key?: Maybe<EstimatedRaceTimeTypeV2>;
  secs?: Maybe<number>;
  display?: Maybe<string>;
}

export type EstimateList = readonly Maybe<RaceTimeEstimate>[];

/** Race distances in kilometres, as plans state them. */
const KEYS: Record<number, EstimatedRaceTimeTypeV2> = {
  1.6: 'MILE',
  5: 'FIVE_K',
  10: 'TEN_K',
  21.1: 'HALF',
  42.2: 'MARATHON',
};

export const estimateKeyOf = (km: Maybe<number>): EstimatedRaceTimeTypeV2 | undefined => KEYS[km ?? 0];

export interface EstimateRow {
  key: EstimatedRaceTimeTypeV2;
  current: string;
  final?: Maybe<string>;
  /** Seconds by which the runner gets faster; absent unless both times are known. */
  gain?: number;
}

/** The estimates beside those of the race itself. The shortest distance, which comes first, is left out. */
export function otherEstimates(current: EstimateList, final: EstimateList, raceKey?: EstimatedRaceTimeTypeV2) {
  return current.slice(1).flatMap((now): EstimateRow[] => {
    if (!now?.key || now.key === raceKey) return [];
    const then = final.find((estimate) => estimate?.key === now.key);
    const gain = now.secs && then?.secs ? now.secs - then.secs : undefined;
    return [{ key: now.key, current: now.display ?? '', final: then?.display, gain }];
  });
}
