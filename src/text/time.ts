import { clock } from '@/platform/clock';

import { getNumberString } from './numbers';

export const ONE_SEC_MS = 1000;
export const ONE_MIN_MS = 60_000;
export const ONE_HOUR_MS = 3_600_000;
export const ONE_DAY_MS = 86_400_000;
export const ONE_MIN_SEC = 60;
export const ONE_HOUR_SEC = 3600;
export const WEEKS_PER_MONTH = 4.34812;

export interface ParsedTime {
  hour?: number;
  minute?: number;
  second?: number;
}

export const Meridium = { AM: 'AM', PM: 'PM' } as const;
export type Meridium = (typeof Meridium)[keyof typeof Meridium];

export const getTimeInSeconds = (hours: number, minutes: number, seconds: number): number =>
  hours * ONE_HOUR_SEC + minutes * ONE_MIN_SEC + seconds;

/** "1:05:07", or "05:07" below an hour unless the hours are forced. */
export function getTimeString(hours: number, minutes: number, seconds: number, forceHours = false): string {
  const time = `${getNumberString(minutes)}:${getNumberString(Math.floor(seconds))}`;
  return hours || forceHours ? `${hours}:${time}` : time;
}

/** The seconds keep their fraction. */
export const parseTimeFromSeconds = (seconds: number) => ({
  hours: Math.floor(seconds / ONE_HOUR_SEC),
  minutes: Math.floor((seconds % ONE_HOUR_SEC) / ONE_MIN_SEC),
  seconds: seconds % ONE_MIN_SEC,
});

export function getTimeStringFromSeconds(seconds: number, forceHours = false): string {
  const time = parseTimeFromSeconds(seconds);
  return getTimeString(time.hours, time.minutes, time.seconds, forceHours);
}

/** Reads "1:05:07", "05:07" or "07" from the right; parts that the text lacks are absent. */
export function parseTimeString(text: string): ParsedTime {
  const [second, minute, hour] = text.split(':').map(parseFloat).reverse();
  return { hour, minute, second };
}

/** 0 for a text that is no time. */
export function getSecondsFromTimeString(text: string): number {
  const { hour = 0, minute = 0, second = NaN } = parseTimeString(text);
  return getTimeInSeconds(hour, minute, second) || 0;
}

/** "1m 5s"; a negative difference gets a plus, since fewer seconds left means more time taken. */
export function timeDifferenceString(seconds: number): string {
  const total = Math.floor(Math.abs(seconds));
  const minutes = Math.floor(total / ONE_MIN_SEC);
  const text = `${minutes ? `${minutes}m ` : ''}${total % ONE_MIN_SEC}s`;
  return seconds < 0 ? `+${text}` : text;
}

/** The device's time of day, for a picker of hours and minutes. */
export function getTimeFromDate(date: Date, twelveHour = false) {
  const hours = date.getHours();
  const minutes = date.getMinutes();
  if (!twelveHour) return { hours, minutes, meridium: undefined };
  return { hours: hours % 12 || 12, minutes, meridium: hours >= 12 ? Meridium.PM : Meridium.AM };
}

/** "07:05" */
export const get24HourTimeString = (hours: number, minutes: number): string =>
  `${getNumberString(hours)}:${getNumberString(minutes)}`;

export const roundToUpper5 = (value: number): number => Math.ceil(value / 5) * 5;

export const roundSecondsToUpper5Minutes = (seconds: number): number => Math.ceil(seconds / 300) * 300;

export const delay = (ms: number): Promise<void> => new Promise((resolve) => clock.setTimeout(resolve, ms));
