import type { PersonalBest } from '@/api';
import { formatAppDateString, formatAppDateTimeStringUTC, LocalisedDateStyle } from '@/text/dates';

/** The day on which a best was run, by the clock of that place, wherever the phone is now. */
export function dayTextOf({ createdOn, tzOffset }: Partial<Pick<PersonalBest, 'createdOn' | 'tzOffset'>>): string {
  if (!createdOn) return '';
  if (tzOffset == null) return formatAppDateString(createdOn, LocalisedDateStyle.DAY_MONTH_YEAR);
  return formatAppDateTimeStringUTC(createdOn + tzOffset, LocalisedDateStyle.DAY_MONTH_YEAR);
}
