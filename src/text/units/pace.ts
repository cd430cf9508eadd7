import type { UnitOfMeasurementV2 } from '@/api/enums';

import { roundToDecimalPlace, zeroPad } from '../numbers';
import { getSecondsFromTimeString, parseTimeFromSeconds } from '../time';
import { metersPerUnit } from './distance';

export const NO_PACE_STRING = '--:--';
export const ROUND_LIVE_PACE_TO_SECONDS = 5;

/** One km/h and one mph, in m/s. */
export const METERS_PER_SECOND_MAP: Record<UnitOfMeasurementV2, number> = { KILOMETERS: 0.277778, MILES: 0.44704 };

export const SpeedUnitsShort = { KILOMETERS: 'kph', MILES: 'mph' } as const;
export type SpeedUnitsShort = (typeof SpeedUnitsShort)[UnitOfMeasurementV2];
export const RECORD_SPEED_UNIT_MAP_SHORT: Record<UnitOfMeasurementV2, SpeedUnitsShort> = SpeedUnitsShort;

/** In m/s. Whoever is slower stands, and has no live pace. */
const STANDING_SPEED = 0.5;
const SLOW_LAP_SHARE = 0.3;

/** 10 km in 1:05:00 come to 389.99999999999994 s a kilometre, which must not read 6:29. */
export const ROUNDING_SLACK_SECONDS = 0.001;

type Speed = number | null | undefined;
type Unit = UnitOfMeasurementV2 | null | undefined;

const isKnown = (speed: Speed): speed is number => !!speed && Number.isFinite(speed);
const perHourFactor = (unit: Unit) => (unit === 'MILES' ? 2.23694 : 3.6);

export const convertSpeedToMilesOrKilometersPerHour = (speed: number, unit: Unit): number =>
  speed * perHourFactor(unit);

export const convertSpeedToMetersPerSecond = (speed: number, unit: Unit): number => speed / perHourFactor(unit);

/** "9.0KPH" */
export const formatSpeed = (speed: number, unit: UnitOfMeasurementV2): string =>
  roundToDecimalPlace(convertSpeedToMilesOrKilometersPerHour(speed, unit), 1).toFixed(1) +
  RECORD_SPEED_UNIT_MAP_SHORT[unit].toUpperCase();

/** Seconds per kilometre or mile; 0 for a runner who stands. */
export const convertSpeedToPaceValue = (speed: Speed, unit: Unit): number =>
  isKnown(speed) && speed > STANDING_SPEED ? metersPerUnit(unit) / speed : 0;

/** "5:07"; from an hour on "1:05:07", or "+1hr" when truncated. Fractions are dropped. */
export function formatPace(seconds: number, truncate = false): string {
  const time = parseTimeFromSeconds(Math.floor(Math.abs(seconds) + ROUNDING_SLACK_SECONDS));
  if (!time.hours) return `${time.minutes}:${zeroPad(time.seconds, 2)}`;
  return truncate ? '+1hr' : `${time.hours}:${zeroPad(time.minutes, 2)}:${zeroPad(time.seconds, 2)}`;
}

/** Rounded up to a multiple of `step` seconds, so that it doesn't flicker. */
export const formatLivePace = (seconds: number, step: number): string =>
  formatPace(Math.ceil((Math.abs(seconds) - ROUNDING_SLACK_SECONDS) / step) * step);

interface PaceOptions {
  speed: Speed;
  toUnit: Unit;
  truncate?: boolean;
  livePace?: boolean;
}

export function convertSpeedToPace({ speed, toUnit, truncate, livePace }: PaceOptions): string {
  if (!isKnown(speed) || (livePace && speed <= STANDING_SPEED)) return NO_PACE_STRING;
  const seconds = metersPerUnit(toUnit) / speed;
  return livePace ? formatLivePace(seconds, ROUND_LIVE_PACE_TO_SECONDS) : formatPace(seconds, truncate);
}

/** How far two paces lie apart, as a pace itself. */
export function calculateTimeDifference(first: string, second: string): string {
  if (first.includes(NO_PACE_STRING) || second.includes(NO_PACE_STRING)) return NO_PACE_STRING;
  return formatPace(getSecondsFromTimeString(first) - getSecondsFromTimeString(second));
}

export const isSlowLap = (lapSpeed: number, referenceSpeed: number): boolean =>
  referenceSpeed !== 0 && 1 - lapSpeed / referenceSpeed >= SLOW_LAP_SHARE;
