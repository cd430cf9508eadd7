/** A workout's time of day travels as a 24-hour text, "07:30". */
import { clock } from '@/platform/clock';
import { getNumberString } from '@/text/numbers';
import {
  get24HourTimeString,
  Meridium,
  ONE_MIN_MS,
  ONE_MIN_SEC,
  roundSecondsToUpper5Minutes,
  roundToUpper5,
} from '@/text/time';

type Maybe<T> = T | null | undefined;

const MINUTES_PER_DAY = 24 * 60;
const FIVE_MINUTES_MS = 5 * ONE_MIN_MS;

const isTime = (text: Maybe<string>): text is string => /^([01]\d|2[0-3]):[0-5]\d$/.test(text ?? '');

function parse(time: string) {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return { hours, minutes };
}

/** Whole minutes since midnight. Counted on the clock's face, so that the day on which the clocks change is no special case. */
function minutesAfter(time: string, seconds: number): number {
  const { hours, minutes } = parse(time);
  return hours * 60 + minutes + Math.floor(seconds / ONE_MIN_SEC);
}

function timeAt(minutesSinceMidnight: number): string {
  const minutes = ((minutesSinceMidnight % MINUTES_PER_DAY) + MINUTES_PER_DAY) % MINUTES_PER_DAY;
  return get24HourTimeString(Math.floor(minutes / 60), minutes % 60);
}

/** Where a picker starts: today at that time, or else at the next full five minutes. */
export function getWorkoutTimeDate(time?: Maybe<string>): Date {
  if (!isTime(time)) return new Date(Math.ceil(clock.now() / FIVE_MINUTES_MS) * FIVE_MINUTES_MS);
  const { hours, minutes } = parse(time);
  return new Date(new Date(clock.now()).setHours(hours, minutes));
}

export const formatDateTo24Hour = (date: Maybe<Date>): string =>
  date ? get24HourTimeString(date.getHours(), date.getMinutes()) : '';

interface WorkoutTime {
  workout24HourTime?: Maybe<string>;
  formatTo12Hours?: boolean;
}

/** "13:00" or "1:00 PM"; empty for a text that is no time. */
export function formatWorkoutTime({ workout24HourTime, formatTo12Hours }: WorkoutTime): string {
  if (!isTime(workout24HourTime)) return '';
  if (!formatTo12Hours) return workout24HourTime;
  const { hours, minutes } = parse(workout24HourTime);
  return `${hours % 12 || 12}:${getNumberString(minutes)} ${hours >= 12 ? Meridium.PM : Meridium.AM}`;
}

/** Rounded up to five minutes. */
export const addSecondsToTime24Hour = (time: string, seconds: number): string =>
  timeAt(roundToUpper5(minutesAfter(time, seconds)));

export const removeSecondsFromTime24Hour = (time: string, seconds?: Maybe<number>): string =>
  seconds ? timeAt(minutesAfter(time, -seconds)) : time;

/** "07:00 - 07:45"; empty without a time or a duration. */
export function formatWorkoutTimeRange({
  workout24HourTime: start,
  durationSeconds,
  formatTo12Hours,
}: WorkoutTime & { durationSeconds?: Maybe<number> }): string {
  if (!isTime(start) || !durationSeconds) return '';
  const end = addSecondsToTime24Hour(start, roundSecondsToUpper5Minutes(durationSeconds));
  return [start, end].map((time) => formatWorkoutTime({ workout24HourTime: time, formatTo12Hours })).join(' - ');
}

/** A day's `duration` is one value or the two ends of a range, of which the longer is planned for. */
export const getDurationSeconds = (duration: Maybe<readonly number[]>): number | undefined =>
  duration?.[1] ?? duration?.[0];
