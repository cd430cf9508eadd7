import { useEffect, useState } from 'react';

import type { AppClient } from '@/api/client/AppClient';
import { useAppClient } from '@/api/client/useAppClient';
import { isIOS } from '@/platform/device';
import { healthStore } from '@/platform/healthStore';
import { useAuthSelector } from '@/services/authContext';
import { AuthRef } from '@/services/authRef';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import { onDemand } from '@/services/onDemand';

/** The server takes a moment over an upload. */
const ARRIVAL_MS = 5000;

const importOnDemand = (client: AppClient, onBusy: (isBusy: boolean) => void) =>
  onDemand(async () => {
    const [{ createHealthImport }, { GetAppleFitnessUserInfoDocument }, { clock }] = await Promise.all([
      import('./importRuns'),
      import('@/api/generated/service'),
      import('@/platform/clock'),
    ]);
    return createHealthImport({
      onBusy,
      isEnabled: async () => {
        const { data } = await client.query({ query: GetAppleFitnessUserInfoDocument });
        return data?.userProfile?.appleFitness?.enabled === true;
      },
      getAuthToken: async () => (await AuthRef.current?.getIdToken()) ?? null,
      onSent: () => clock.setTimeout(() => void client.refetch(['GetAllActivitiesByDate']).catch(() => {}), ARRIVAL_MS),
    });
  });

/** Brings the runs that a watch saves to Apple Health into the app: whenever there are new ones, and when asked to. */
export function useAppleFitness() {
  const client = useAppClient();
  const isLoggedIn = useAuthSelector((auth) => auth.isLoggedIn);
  const [syncing, setSyncing] = useState(false);
  const [{ load, loaded }] = useState(() => importOnDemand(client, setSyncing));
  const [syncFromAppleFitness] = useState(() => async () => isIOS() && (await load()).syncFromAppleFitness());

  useEffect(() => {
    if (!isLoggedIn || !isIOS()) return;
    return healthStore.onWorkouts(() => void syncFromAppleFitness());
  }, [isLoggedIn, syncFromAppleFitness]);

  useOnForeground({ waitTime: 0, onForeground: () => loaded()?.retryAfterFailure() });

  return { syncFromAppleFitness, syncing };
}
