import { Watch } from '@/api/enums';
import { formatAppDateString, LocalisedDateStyle } from '@/text/dates';
import { connectedApps } from '@/text/table/connectedApps';

type Maybe<T> = T | null | undefined;

/** When each watch service last received a run. */
export interface WatchTimes {
  garminUpdatedAt?: Maybe<string>;
  corosUpdatedAt?: Maybe<string>;
  suuntoUpdatedAt?: Maybe<string>;
}

const FIELDS: Partial<Record<Watch, keyof WatchTimes>> = {
  [Watch.Garmin]: 'garminUpdatedAt',
  [Watch.Coros]: 'corosUpdatedAt',
  [Watch.Suunto]: 'suuntoUpdatedAt',
};

/** "Last synced 05/03/2026 at 07:30" */
export function getLastSynced(watch: Watch, day: Maybe<WatchTimes>): string | undefined {
  const field = FIELDS[watch];
  const time = field && day?.[field];
  return time ? connectedApps.lastSynced(formatAppDateString(time, LocalisedDateStyle.LONG, true)) : undefined;
}
