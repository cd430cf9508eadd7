import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { useAppClient } from '@/api';
import { clock } from '@/platform/clock';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import { isRecorderBusy } from '@/services/recordingStatus';
import { ONE_MIN_MS } from '@/text/time';

/** What the runner changes within the app reaches the page by itself: hopping between screens needs no requests. */
const FRESH_MS = 5 * ONE_MIN_MS;

/** The page stays mounted for days, and catches up when the runner returns to it or to the app. */
export function useRefreshOnReturn(refreshWeather: () => void): void {
  const client = useAppClient();
  const screen = useNavigation();
  const refreshedAt = useRef<number>(undefined);

  // The plan is then refreshed by `HomeChecks`.
  useOnForeground({
    waitTime: 0,
    onForeground() {
      refreshedAt.current = clock.now();
      refreshWeather();
    },
  });

  const catchUp = useEffectEvent(() => {
    if (refreshedAt.current === undefined) refreshedAt.current = clock.now();
    if (isRecorderBusy() || clock.now() - refreshedAt.current < FRESH_MS) return;
    refreshedAt.current = clock.now();
    void client.refreshPlan();
    refreshWeather();
  });
  useEffect(() => {
    catchUp();
    return screen.addListener('focus', () => catchUp());
  }, [screen]);
}
