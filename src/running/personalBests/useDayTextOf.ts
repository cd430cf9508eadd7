import { type Activity, type PersonalBest, useAppClient } from '@/api';
import { document } from '@/api/document';
import { formatAppDateString, formatAppDateTimeStringUTC, LocalisedDateStyle } from '@/text/dates';

const PLACE = document<Pick<Activity, 'tzOffset'>>('fragment ActivityPlace on Activity { tzOffset }');

/** Writes the day of a best: by the clock of the place, if its run is known here, and else by the phone's. */
export function useDayTextOf() {
  const client = useAppClient();
  return ({ activityId, createdOn }: Partial<Pick<PersonalBest, 'activityId' | 'createdOn'>>): string => {
    if (!createdOn) return '';
    const run = activityId ? client.readFragment({ fragment: PLACE, id: `Activity:${activityId}` }) : null;
    if (run?.tzOffset == null) return formatAppDateString(createdOn, LocalisedDateStyle.DAY_MONTH_YEAR);
    return formatAppDateTimeStringUTC(createdOn + run.tzOffset, LocalisedDateStyle.DAY_MONTH_YEAR);
  };
}
