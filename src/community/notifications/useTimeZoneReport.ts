import { useEffect, useEffectEvent, useRef } from 'react';

import { type RefetchList, useGetActionCardsQuery, useUpdateTimeZoneMutation } from '@/api';
import { clock } from '@/platform/clock';
import { appState } from '@/services/appState';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import { useOnReconnect } from '@/services/hooks/useOnReconnect';
import { logger } from '@/services/logger';

const COUNTED_BY_DAYS: RefetchList = ['GetWeekDetail', 'GetAppleWatchWorkouts'];

/**
 * The server counts the plan's days in the time zone that it was told last. After a flight, or once another phone has
 * told of its own, it hears of this one's as soon as the runner is here, and is asked for the plan again.
 */
export function useTimeZoneReport() {
  // Every answer with the plan tells it, too.
  const known = useGetActionCardsQuery({ fetchPolicy: 'cache-only' }).data?.userProfile?.timeZone;
  const [updateTimeZone] = useUpdateTimeZoneMutation();
  const reported = useRef<string>(undefined);

  const report = () => {
    const timeZone = clock.timeZone();
    const isElsewhere = !!known && known !== timeZone;
    if (timeZone === reported.current && !isElsewhere) return;
    reported.current = timeZone;
    const refetchQueries = isElsewhere ? COUNTED_BY_DAYS : [];
    updateTimeZone({ variables: { input: { timeZone } }, refetchQueries }).catch((error: unknown) => {
      reported.current = undefined;
      logger.info('The time zone was not sent', error);
    });
  };

  const start = useEffectEvent(() => {
    // A phone that nobody looks at doesn't contradict the one in use.
    if (!reported.current || appState.current() === 'active') report();
  });
  useEffect(() => start(), [known]);
  useOnForeground({ waitTime: 0, onForeground: report });
  useOnReconnect(report);
}
