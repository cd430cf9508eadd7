import type { UnitOfMeasurementV2 } from '@/api/enums';
import { KM_PER_MILE, MILE_PER_KM } from '@/text/units';

const DEFAULT_MAX = 200;
const round = (value: number) => Math.round(value * 1000) / 1000;

/** Kilometres. Missing or 0 means no limit of its own. */
export interface DistanceBounds {
  min?: number;
  max?: number;
}

/** Whole units and tenths, as counted on the wheels. */
export interface Distance {
  tenths: number;
  unit: UnitOfMeasurementV2;
}

export const toMeters = ({ tenths, unit }: Distance): number =>
  Math.round(round((tenths / 10) * (unit === 'MILES' ? KM_PER_MILE : 1)) * 1000);

/** The whole units that the first wheel offers. They may reach a little beyond bounds that fall between two of them. */
export function wholeUnits({ min, max }: DistanceBounds, unit: UnitOfMeasurementV2) {
  const perKm = unit === 'MILES' ? MILE_PER_KM : 1;
  return { first: min ? Math.floor(round(min * perKm)) : 0, last: max ? Math.ceil(round(max * perKm)) : DEFAULT_MAX };
}

/** The nearest distance, in tenths, that lies on the wheels and within the bounds. */
export function toAllowedDistance(
  distance: Distance,
  bounds: DistanceBounds,
  boundsUnit: UnitOfMeasurementV2,
): Distance {
  const { first, last } = wholeUnits(bounds, boundsUnit);
  const perUnit = distance.unit === 'MILES' ? KM_PER_MILE : 1;
  const lowest = Math.max(first * 10, bounds.min ? Math.ceil(round((bounds.min * 10) / perUnit)) : 0);
  const highest = Math.min(last * 10, bounds.max ? Math.floor(round((bounds.max * 10) / perUnit)) : Infinity);
  return { ...distance, tenths: Math.min(highest, Math.max(lowest, distance.tenths)) };
}
