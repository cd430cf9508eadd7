import type { ReactNode } from 'react';

import { useAppClient } from '@/api/client/useAppClient';
import { isIOS } from '@/platform/device';
import { watch } from '@/platform/watch';
import { useAuthSelector } from '@/services/authContext';
import { logger } from '@/services/logger';
import { onDemand } from '@/services/onDemand';
import { createSelectorContext } from '@/services/selectorContext';

interface AppleWatchContextValue {
  /** Fetches the workouts afresh, where a watch with our app is paired. Never rejects. */
  syncWorkoutsToWatch: () => Promise<void>;
  /** Workouts are being read from the health store. Never, until that import is built. */
  syncingAppleFitness: boolean;
}

const [AppleWatchContext, useAppleWatchSelector] = createSelectorContext<AppleWatchContextValue>('AppleWatch');
export { useAppleWatchSelector };

const workoutRequests = onDemand(() => import('@/api/generated/workout'));

async function fetchForWatch(client: ReturnType<typeof useAppClient>) {
  if (!isIOS() || !(await watch.isPaired()) || !(await watch.isAppInstalled())) return;
  const { GetAppleWatchWorkoutsDocument } = await workoutRequests.load();
  await client.query({ query: GetAppleWatchWorkoutsDocument, fetchPolicy: 'network-only' });
}

/** Keeps the companion watch's workouts up to date. Handing them to the watch is not built yet. */
export function AppleWatchProvider({ children }: { children: ReactNode }) {
  const client = useAppClient();
  const isLoggedIn = useAuthSelector((auth) => auth.isLoggedIn);

  const syncWorkoutsToWatch = async () => {
    if (!isLoggedIn) return;
    await fetchForWatch(client).catch((error: unknown) => logger.info('Could not sync the watch', error));
  };

  return <AppleWatchContext value={{ syncWorkoutsToWatch, syncingAppleFitness: false }}>{children}</AppleWatchContext>;
}
