import type { UnitOfMeasurementV2 } from '@/api/enums';
import { locale } from '@/platform/locale';

import { roundToDecimalPlace } from '../numbers';

export const METERS_PER_KM = 1000;
export const METERS_PER_MILE = 1609.344;
export const KM_PER_MILE = 1.60934;
export const MILE_PER_KM = 0.621371;
const METERS_PER_FOOT = 0.3048;

export const NO_DISTANCE_STRING = '0.00';

export const DistanceUnitsShort = { KILOMETERS: 'km', MILES: 'mi' } as const;
export type DistanceUnitsShort = (typeof DistanceUnitsShort)[UnitOfMeasurementV2];

/** The unit after a distance, and after a pace as "/km". */
export const RECORD_UNIT_MAP_SHORT: Record<UnitOfMeasurementV2, DistanceUnitsShort> = DistanceUnitsShort;

type Meters = number | null | undefined;

/** The unit wherever the runner has not chosen one. */
export const getDefaultUom = (): UnitOfMeasurementV2 => (locale.isMetric() ? 'KILOMETERS' : 'MILES');

export const metersPerUnit = (unit: UnitOfMeasurementV2 | null | undefined): number =>
  unit === 'MILES' ? METERS_PER_MILE : METERS_PER_KM;

/** Whole numbers stay whole: 5000 metres are 5 kilometres. 0 for a distance that isn't known. */
export function convertMetersRounded(meters: Meters, unit: UnitOfMeasurementV2, decimals = 2): number {
  if (!meters || !Number.isFinite(meters)) return 0;
  // Scaled before the division: 1005 m are 1.00499… km to a computer, and must still round up.
  const factor = 10 ** decimals;
  return Math.round((Math.abs(meters) * factor) / metersPerUnit(unit)) / factor;
}

/** "5.00". Asked for one decimal, a distance below one unit still gets two: "0.85". */
export function convertMeters(meters: Meters, unit: UnitOfMeasurementV2, decimals = 2): string {
  if (!meters || !Number.isFinite(meters)) return (0).toFixed(decimals);
  const shown = decimals === 1 && meters < metersPerUnit(unit) ? 2 : decimals;
  return convertMetersRounded(meters, unit, shown).toFixed(shown);
}

/** What isn't known is not 0. */
export const convertKnownMeters = (meters: Meters, unit: UnitOfMeasurementV2): string =>
  typeof meters === 'number' ? convertMeters(meters, unit) : '--';

/** Metres, or feet (without their sign) for a runner who counts in miles. */
export function elevationValue(meters: Meters, unit: UnitOfMeasurementV2 | null | undefined, decimals = 0): number {
  if (typeof meters !== 'number' || !Number.isFinite(meters)) return 0;
  return roundToDecimalPlace(unit === 'MILES' ? Math.abs(meters) / METERS_PER_FOOT : meters, decimals);
}

export const convertMilesToKilometers = (miles: number): number => roundToDecimalPlace(miles * KM_PER_MILE, 3);

export const convertKilometersToMiles = (kilometers: number): number =>
  roundToDecimalPlace(kilometers * MILE_PER_KM, 3);

export const formatDistance = (meters: Meters, unit: UnitOfMeasurementV2 = 'KILOMETERS') => ({
  value: convertMeters(meters, unit),
  unit: RECORD_UNIT_MAP_SHORT[unit],
});

/** "5.00km" */
export const formatDistanceString = (meters: Meters, unit: UnitOfMeasurementV2 = 'KILOMETERS'): string =>
  convertMeters(meters, unit) + RECORD_UNIT_MAP_SHORT[unit];

/** A lap reads like any distance: one without a distance as "0.00". */
export const formatLapDistance = (meters: Meters, unit: UnitOfMeasurementV2) => formatDistance(meters, unit);
