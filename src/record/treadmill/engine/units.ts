import type { UnitOfMeasurementV2 } from '@/api/enums';
import { convertSpeedToMetersPerSecond, convertSpeedToMilesOrKilometersPerHour, KM_PER_MILE } from '@/text/units';

// Machines give speeds in hundredths of km/h and inclines in tenths of a percent, and are told speeds in km/h.

/** In km/h or mph. */
export const formatTreadmillSpeed = (raw: number, unit: UnitOfMeasurementV2 = 'KILOMETERS'): number =>
  raw / 100 / (unit === 'MILES' ? KM_PER_MILE : 1);

/** In percent. */
export const formatTreadmillIncline = (raw: number): number => raw / 10;

export const treadmillSpeedToMPS = (raw: number): number => convertSpeedToMetersPerSecond(raw / 100, 'KILOMETERS');

export const treadmillTimeToMilliseconds = (seconds: number): number => seconds * 1000;

export const toKmh = (speed: number): number => convertSpeedToMilesOrKilometersPerHour(speed, 'KILOMETERS');
