import type { RecordType } from '@/api/enums';
import { connectedApps } from '@/text/table/connectedApps';

const RECORD_TYPE_TITLES: Record<RecordType, string> = {
  PHONE: connectedApps.phone,
  GARMIN: connectedApps.garmin,
  COROS: connectedApps.coros,
  APPLE_FITNESS: connectedApps.appleFitness,
  APPLE_WATCH: connectedApps.appleWatch,
  STRAVA: connectedApps.strava,
  FITBIT: connectedApps.fitbit,
  SUUNTO: connectedApps.suunto,
  MANUAL: '',
};

/** What recorded an activity; empty for one entered by hand. */
export const getRecordTypeTitle = (recordType: RecordType | null | undefined): string =>
  (recordType && RECORD_TYPE_TITLES[recordType]) || '';
