import { useGetConnecetdAppsInfoQuery } from '@/api';

import type { ConnectedRunner } from '../apps/connectedApps';

/** The runner with their calendar's address. The store keeps no address, so a restarted app has to fetch it. */
export function useCalendarRunner(): ConnectedRunner | null | undefined {
  return useGetConnecetdAppsInfoQuery({ fetchPolicy: 'cache-and-network' }).data?.userProfile;
}
