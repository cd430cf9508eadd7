import type { UnitOfMeasurementV2 } from '@/api/enums';

import { roundToDecimalPlace } from '../numbers';

export const METERS_PER_KM = 1000;
export const METERS_PER_MILE = 1609.344;
export const KM_PER_MILE = 1.60934;
export const MILE_PER_KM = 0.621371;

/** The unit after a distance, and after a pace as "/km". */
export const RECORD_UNIT_MAP_SHORT: Record<UnitOfMeasurementV2, 'km' | 'mi'> = { KILOMETERS: 'km', MILES: 'mi' };

/** Whole numbers stay whole: 5000 metres are 5 kilometres. 0 for a distance that isn't known. */
export function convertMetersRounded(
  meters: number | null | undefined,
  unit: UnitOfMeasurementV2,
  decimals = 2,
): number {
  if (!meters || !Number.isFinite(meters)) return 0;
  return roundToDecimalPlace(Math.abs(meters) / (unit === 'MILES' ? METERS_PER_MILE : METERS_PER_KM), decimals);
}

/** The stopwatch's time before it has one. */
const NEVER = Number.MAX_SAFE_INTEGER;

/** "1:05", and from an hour on "1:02:05". Whole days are dropped. */
export function convertMsToDigitDisplay(ms: number): string {
  'worklet';
  if (!ms || !Number.isFinite(ms) || ms === NEVER) return '0:00';
  const hours = Math.floor((ms % 86_400_000) / 3_600_000);
  const minutes = Math.floor((ms % 3_600_000) / 60_000);
  const seconds = String(Math.floor((ms % 60_000) / 1000)).padStart(2, '0');
  return hours > 0 ? `${hours}:${String(minutes).padStart(2, '0')}:${seconds}` : `${minutes}:${seconds}`;
}
