import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { type RefetchList, useAppClient, useGetActionCardsQuery, useUpdateTimeZoneMutation } from '@/api';
import { clock } from '@/platform/clock';
import { appState } from '@/services/appState';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import { useOnReconnect } from '@/services/hooks/useOnReconnect';
import { logger } from '@/services/logger';

const COUNTED_BY_DAYS: RefetchList = ['GetWeekDetail', 'GetAppleWatchWorkouts'];
const FIRST_PAUSE_MS = 5000;
const LONGEST_PAUSE_MS = 300_000;

/**
 * The server counts the plan's days in the time zone that it was told last. After a flight, or once another phone has
 * told of its own, it hears of this one's as soon as the runner is here, and is asked for the plan again.
 */
export function useTimeZoneReport() {
  // Every answer with the plan tells it, too.
  const known = useGetActionCardsQuery({ fetchPolicy: 'cache-only' }).data?.userProfile?.timeZone;
  const [updateTimeZone] = useUpdateTimeZoneMutation();
  const reported = useRef<string>(undefined);
  const [failures, setFailures] = useState(0);
  const client = useAppClient();

  const report = () => {
    const timeZone = clock.timeZone();
    const isElsewhere = !!known && known !== timeZone;
    if (timeZone === reported.current && !isElsewhere) return;
    reported.current = timeZone;
    const refetchQueries = isElsewhere ? COUNTED_BY_DAYS : [];
    updateTimeZone({ variables: { input: { timeZone } }, refetchQueries }).then(
      () => setFailures(0),
      (error: unknown) => {
        reported.current = undefined;
        setFailures((count) => count + 1);
        logger.info('The time zone was not sent', error);
      },
    );
  };

  const start = useEffectEvent(() => {
    // A phone that nobody looks at doesn't contradict the one in use.
    if (!reported.current || appState.current() === 'active') report();
  });
  useEffect(() => start(), [known]);
  useOnForeground({ waitTime: 0, onForeground: report });
  useOnReconnect(report);

  // On a weak signal the phone is never offline. Where the plan gets through, the report may do so too.
  const tryAgain = useEffectEvent(() => {
    if (!reported.current && appState.current() !== 'background') report();
  });
  useEffect(() => {
    if (failures === 0) return;
    const pause = Math.min(FIRST_PAUSE_MS * 2 ** (failures - 1), LONGEST_PAUSE_MS);
    const timer = clock.setTimeout(() => tryAgain(), pause);
    const stop = client.onPlanAnswer(() => tryAgain());
    return () => {
      clock.clearTimeout(timer);
      stop();
    };
  }, [failures, client]);
}
