import { type ReactNode, useEffect } from 'react';

import { useAppClient } from '@/api/client/useAppClient';
import { isIOS } from '@/platform/device';
import { watch } from '@/platform/watch';
import { useAnalytics } from '@/services/analytics';
import { useAuthSelector } from '@/services/authContext';
import { onDemand, useOnDemand } from '@/services/onDemand';
import { createSelectorContext } from '@/services/selectorContext';
import { onSignOut } from '@/services/signOut';

import { useAppleFitness } from './appleHealth/useAppleFitness';
import { emptyWatch } from './watch/newestContext';
import { useWatchLink } from './watch/useWatchLink';

interface AppleWatchContextValue {
  /** Fetches the workouts afresh, where a watch with our app is paired. Never rejects. */
  syncWorkoutsToWatch: () => Promise<void>;
  /** Imports the runs that are new in Apple Health; false where there is none. Never rejects. */
  syncFromAppleFitness: () => Promise<boolean>;
  syncingAppleFitness: boolean;
}

const [AppleWatchContext, useAppleWatchSelector] = createSelectorContext<AppleWatchContextValue>('AppleWatch', {
  syncWorkoutsToWatch: async () => {},
  syncFromAppleFitness: async () => false,
  syncingAppleFitness: false,
});
export { useAppleWatchSelector };

const companion = onDemand(() => import('./watch/companion'));

/** Hears the watch from the app's start: one of its messages may be what has started it. */
function useWatchMessages() {
  const { track } = useAnalytics();
  useEffect(() => {
    if (!isIOS()) return;
    const stops = [
      watch.onMessage(async (message, reply) => {
        const answer = (await companion.load()).answerWatch(message);
        reply?.(answer);
      }),
      watch.onTrouble(async (trouble, error) => (await companion.load()).reportTrouble(trouble, error, track)),
      onSignOut('the watch', emptyWatch),
    ];
    return () => stops.forEach((stop) => stop());
  }, [track]);
}

function useAppleWatch(): AppleWatchContextValue {
  const client = useAppClient();
  const isLoggedIn = useAuthSelector((auth) => auth.isLoggedIn);
  const { syncFromAppleFitness, syncing } = useAppleFitness();

  const syncWorkoutsToWatch = async () => {
    const { isPaired, isAppInstalled } = watch.link();
    if (!isLoggedIn || !isPaired || !isAppInstalled) return;
    await client.refetch(['GetAppleWatchWorkouts']).catch(() => {});
  };
  return { syncWorkoutsToWatch, syncFromAppleFitness, syncingAppleFitness: syncing };
}

/** Exchanges workouts with the Apple Watch and with Apple Health. */
export function AppleWatchProvider({ children }: { children: ReactNode }) {
  useWatchMessages();
  const value = useAppleWatch();
  const isLoggedIn = useAuthSelector((auth) => auth.isLoggedIn);
  const hasWatch = useWatchLink().isPaired;
  const WatchSync = useOnDemand(companion, isLoggedIn && hasWatch)?.WatchSync;

  return (
    <AppleWatchContext value={value}>
      {children}
      {isLoggedIn && WatchSync && <WatchSync />}
    </AppleWatchContext>
  );
}
