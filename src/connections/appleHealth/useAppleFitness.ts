import { useEffect, useState } from 'react';

import type { AppClient } from '@/api/client/AppClient';
import { useAppClient } from '@/api/client/useAppClient';
import { GetAppleFitnessUserInfoDocument } from '@/api/generated/service';
import { clock } from '@/platform/clock';
import { healthStore } from '@/platform/healthStore';
import { useAuthSelector } from '@/services/authContext';
import { AuthRef } from '@/services/authRef';
import { useOnForeground } from '@/services/hooks/useOnForeground';

import { createHealthImport } from './importRuns';

/** The server takes a moment over an upload. */
const ARRIVAL_MS = 5000;

const createImport = (client: AppClient, onBusy: (isBusy: boolean) => void) =>
  createHealthImport({
    onBusy,
    isEnabled: async () => {
      const ask = (fetchPolicy: 'network-only' | 'cache-only') =>
        client.query({ query: GetAppleFitnessUserInfoDocument, fetchPolicy });
      // Another device may have switched it off. Without a signal nothing can be sent, so the last answer will do.
      const { data } = await ask('network-only').catch(() => ask('cache-only'));
      return data?.userProfile?.appleFitness?.enabled === true;
    },
    getAuthToken: async () => (await AuthRef.current?.getIdToken()) ?? null,
    onSent: () => clock.setTimeout(() => void client.refetch(['GetAllActivitiesByDate']).catch(() => {}), ARRIVAL_MS),
  });

/** Brings the runs that a watch saves to Apple Health into the app: whenever there are new ones, and when asked to. */
export function useAppleFitness() {
  const client = useAppClient();
  const isLoggedIn = useAuthSelector((auth) => auth.isLoggedIn);
  const [syncing, setSyncing] = useState(false);
  const [{ syncFromAppleFitness, lookAgain }] = useState(() => createImport(client, setSyncing));

  useEffect(
    () => (isLoggedIn ? healthStore.onWorkouts(() => void syncFromAppleFitness()) : undefined),
    [isLoggedIn, syncFromAppleFitness],
  );
  useOnForeground({ waitTime: 0, onForeground: lookAgain });

  return { syncFromAppleFitness, syncing };
}
