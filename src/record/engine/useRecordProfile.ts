import { useEffect, useRef } from 'react';

import { useAppClient } from '@/api/client/useAppClient';
import { GetUserRecordSettingsDocument, useGetUserRecordSettingsQuery } from '@/api/generated/account';
import { useAuthSelector } from '@/services/authContext';
import { logger } from '@/services/logger';

/** The runner's recording settings, asked for anew whenever they enter another part of the app. */
export function useRecordProfile() {
  const { isLoggedIn, authState } = useAuthSelector(({ isLoggedIn, authState }) => ({ isLoggedIn, authState }));
  const client = useAppClient();
  const { data, refetch } = useGetUserRecordSettingsQuery({ fetchPolicy: 'cache-and-network', skip: !isLoggedIn });
  const before = useRef({ isLoggedIn, authState });

  useEffect(() => {
    const hasMoved = isLoggedIn && before.current.isLoggedIn && before.current.authState !== authState;
    before.current = { isLoggedIn, authState };
    if (hasMoved) refetch().catch((error: unknown) => logger.info('Could not load the recording settings', error));
  }, [isLoggedIn, authState, refetch]);

  // A run that is taken up at a launch needs them before it is known who is signed in.
  const known = authState ? data : client.readQuery({ query: GetUserRecordSettingsDocument });
  return known?.userProfile;
}
