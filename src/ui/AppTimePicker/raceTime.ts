import type { EstimatedRaceTimeTypeV2 } from '@/api/enums';
import { getMaxHourForRaceType } from '@/text/constants/raceTimes';

export interface ParsedTime {
  hour: number;
  minute: number;
  second: number;
}

/** Seconds. */
export interface TimeBounds {
  min: number;
  max: number;
}

const MINUTE = 60;
const HOUR = 60 * MINUTE;

const toSeconds = ({ hour, minute, second }: ParsedTime) => hour * HOUR + minute * MINUTE + second;

const split = (seconds: number): ParsedTime => ({
  hour: Math.floor(seconds / HOUR),
  minute: Math.floor((seconds % HOUR) / MINUTE),
  second: Math.floor(seconds % MINUTE),
});

/** Bounds of its own go before those of a race distance; without either, a day is the limit. */
export function timeLimits(bounds?: TimeBounds, type?: EstimatedRaceTimeTypeV2): TimeBounds {
  if (bounds) return { min: Math.max(0, bounds.min), max: Math.max(0, bounds.max) };
  return { min: 0, max: ((type ? getMaxHourForRaceType(type) : 23) + 1) * HOUR - 1 };
}

/** The nearest time within the limits. */
export const toAllowedTime = (time: ParsedTime, { min, max }: TimeBounds): ParsedTime =>
  split(Math.min(max, Math.max(min, toSeconds(time))));

/** The last value that each part offers. Only the end narrows minutes and seconds. */
export function lastChoices(time: ParsedTime, { max }: TimeBounds) {
  const last = split(max);
  const isLastHour = time.hour === last.hour;
  return {
    hour: last.hour,
    minute: isLastHour ? last.minute : 59,
    second: isLastHour && time.minute === last.minute ? last.second : 59,
  };
}
