import { useEffect } from 'react';

import { useAppClient } from '@/api/client/useAppClient';
import { watch } from '@/platform/watch';
import { useAnalytics } from '@/services/analytics';
import { useAuthSelector } from '@/services/authContext';
import { onSignOut } from '@/services/signOut';

import { useAppleFitness } from '../appleHealth/useAppleFitness';
import type { AppleWatchContextValue } from '../AppleWatchProvider';
import { answerWatch } from './answerWatch';
import { emptyWatch } from './newestContext';
import { reportTrouble } from './reportTrouble';
import { WatchSync } from './WatchSync';

/** All that an iPhone does for its watch and with Apple Health. It outlives the sign-out, which empties the watch. */
export function AppleCompanion({ onChange }: { onChange: (value: AppleWatchContextValue) => void }) {
  const client = useAppClient();
  const isLoggedIn = useAuthSelector((auth) => auth.isLoggedIn);
  const { track } = useAnalytics();
  const { syncFromAppleFitness, syncing } = useAppleFitness();

  useEffect(() => {
    const stops = [
      watch.onMessage((message, reply) => {
        const answer = answerWatch(message);
        reply?.(answer);
      }),
      watch.onTrouble((trouble, error) => reportTrouble(trouble, error, track)),
      onSignOut('the watch', emptyWatch),
    ];
    return () => stops.forEach((stop) => stop());
  }, [track]);

  useEffect(() => {
    async function syncWorkoutsToWatch() {
      const { isPaired, isAppInstalled } = watch.link();
      if (!isLoggedIn || !isPaired || !isAppInstalled) return;
      // Another phone may have switched the watch on or off.
      await client.refetch(['GetAppleWatchUserInfo', 'GetAppleWatchWorkouts']).catch(() => {});
    }
    onChange({ syncWorkoutsToWatch, syncFromAppleFitness, syncingAppleFitness: syncing });
  }, [client, isLoggedIn, syncFromAppleFitness, syncing, onChange]);

  return isLoggedIn && <WatchSync />;
}
