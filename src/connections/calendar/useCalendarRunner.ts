import { useGetConnecetdAppsInfoQuery } from '@/api';
import { useOnReconnect } from '@/services/hooks/useOnReconnect';

import type { ConnectedRunner } from '../apps/connectedApps';

/** The runner with their calendar's address. The store keeps no address, so a restarted app has to fetch it. */
export function useCalendarRunner(): ConnectedRunner | null | undefined {
  const { data, refetch } = useGetConnecetdAppsInfoQuery({ fetchPolicy: 'cache-and-network' });
  const runner = data?.userProfile;
  useOnReconnect(() => !runner?.iCalendarUrl && refetch().catch(() => {}));
  return runner;
}
