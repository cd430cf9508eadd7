import { useEffect, useEffectEvent } from 'react';

import { type RefetchList, useUpdateTimeZoneMutation } from '@/api';
import { clock } from '@/platform/clock';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import { useOnReconnect } from '@/services/hooks/useOnReconnect';
import { logger } from '@/services/logger';
import { getStringFromMkkvStorage, setStringToMkkvStorage } from '@/services/store';

const COUNTED_BY_DAYS: RefetchList = ['GetWeekDetail', 'GetAppleWatchWorkouts'];

/**
 * The server counts the plan's days in the time zone that it was told last. It hears of the phone's when the runner
 * arrives and after a flight. What it answers is no reason to tell it again: it may have another name for the zone.
 */
export function useTimeZoneReport() {
  const [updateTimeZone] = useUpdateTimeZoneMutation();

  const isNew = () => clock.timeZone() !== getStringFromMkkvStorage('TIME_ZONE_SENT');
  const report = () => {
    const timeZone = clock.timeZone();
    updateTimeZone({ variables: { input: { timeZone } }, refetchQueries: isNew() ? COUNTED_BY_DAYS : [] }).then(
      () => setStringToMkkvStorage('TIME_ZONE_SENT', timeZone),
      (error: unknown) => logger.info('The time zone was not sent', error),
    );
  };
  const reportNew = () => isNew() && report();

  const start = useEffectEvent(report);
  useEffect(() => start(), []);
  useOnForeground({ waitTime: 0, onForeground: reportNew });
  useOnReconnect(reportNew);
}
