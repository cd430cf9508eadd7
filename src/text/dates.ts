import { dateFormatter, LocalisedDateStyle } from './dateStyles';
import { getUserLanguageLocale } from './locale';

export { LocalisedDateStyle } from './dateStyles';

/** A moment: a date, milliseconds since 1970, or an ISO 8601 text. */
export type Moment = Date | number | string;

type DateStyle = Exclude<LocalisedDateStyle, 'TIME'>;

/** Any value: true only for a date that holds a time. */
export const isValidDate = (value: unknown): value is Date => value instanceof Date && !Number.isNaN(value.getTime());

const FROM_THE_RIGHT = /[\u0590-\u08ff]/;

/** A date that runs from right to left, in one piece: it neither moves to the right edge nor turns its line around. */
const isolated = (text: string) => (FROM_THE_RIGHT.test(text) ? `\u200e\u2068${text}\u2069` : text);

/**
 * A date in the runner's language, on the device's calendar unless `inUTC` is set. With the time it reads
 * "5 Mar 2026 at 18:30", or "5 Mar 2026 at 18:30 - 19:15". An invalid date gives the empty text.
 */
export function formatAppDateString(
  moment: Moment,
  style: DateStyle,
  withTime = false,
  endTime?: Moment,
  inUTC = false,
): string {
  const date = new Date(moment);
  if (!isValidDate(date)) return '';

  const language = getUserLanguageLocale();
  const dateText = isolated(dateFormatter(language, style, inUTC).format(date));
  if (!withTime) return dateText;

  const times = dateFormatter(language, LocalisedDateStyle.TIME, inUTC);
  const end = endTime === undefined ? null : new Date(endTime);
  const timeText = isolated(times.format(date)) + (isValidDate(end) ? ` - ${isolated(times.format(end))}` : '');
  return `${dateText} at ${timeText}`;
}

/**
 * The same on the UTC calendar. Days from the server are UTC midnights, and activities are shown in the zone they were
 * recorded in by adding that zone's offset: both would shift on the device's calendar.
 */
export const formatAppDateTimeStringUTC = (moment: Moment, style: DateStyle, withTime?: boolean, endTime?: Moment) =>
  formatAppDateString(moment, style, withTime, endTime, true);

/** The time of day on the device, on a 24-hour clock. */
export function formatTimeFromDate(date: Date): string {
  return isValidDate(date) ? dateFormatter(getUserLanguageLocale(), 'CLOCK_TIME').format(date) : '';
}

/** "Tue, Mar 4, 2025, 07:05 PM", in whatever language. */
export const formatSessionTime = (moment: Date): string => dateFormatter('en-US', 'WHOLE').format(moment);

/** "March 9, 2025" in whatever language, for a day from the server. What is no date gives the empty text. */
export function formatEventDay(day: string | null | undefined): string {
  const date = new Date(day ?? '');
  return isValidDate(date) ? dateFormatter('en-US', 'NAMED_DAY', true).format(date) : '';
}
