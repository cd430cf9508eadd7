import { toInputText } from './inputDate';
import type { AppDateTimePickerProps } from './types';

const DAY_MS = 24 * 60 * 60 * 1000;

/**
 * iOS reports a turn of its month and year wheels just as it reports a tapped day. The wheels keep the day of the month,
 * or stop at the month's end or at a limit. A tap that looks like that merely leaves the calendar open.
 */
export function isTappedDay(
  before: Date,
  chosen: Date,
  { minDate, maxDate, useUTC }: Pick<AppDateTimePickerProps, 'minDate' | 'maxDate' | 'useUTC'>,
): boolean {
  const dayOf = (date: Date) => toInputText(date, useUTC);
  const [from, to] = [dayOf(before), dayOf(chosen)];
  if (from.slice(0, 7) === to.slice(0, 7)) return true;
  const keepsDay = from.slice(8) === to.slice(8);
  const endsMonth = to.slice(8) < from.slice(8) && new Date(Date.parse(to) + DAY_MS).getUTCDate() === 1;
  const isLimit = [minDate, maxDate].some((limit) => limit && dayOf(limit) === to);
  return !keepsDay && !endsMonth && !isLimit;
}
