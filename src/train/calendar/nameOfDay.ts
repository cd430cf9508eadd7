import { DAYS_OF_WEEK_MAP } from '@/text/constants/days';
import { formatAppDateString, LocalisedDateStyle } from '@/text/dates';

import { dateInWeek, decodeDropzoneIdentifier } from './model/identifiers';

/** "Tuesday, Jun 9": what a screen reader says of the day that this zone stands for. */
export function nameOfDay(dropzone: string): string {
  const { weekStart, dayOfWeek } = decodeDropzoneIdentifier(dropzone);
  if (!dayOfWeek) return '';
  return `${DAYS_OF_WEEK_MAP[dayOfWeek]}, ${formatAppDateString(dateInWeek(weekStart, dayOfWeek), LocalisedDateStyle.SHORT)}`;
}
