import { type ReactNode, useContext, useEffect, useState } from 'react';

import { isAndroid } from '@/platform/device';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { onDemand, useOnDemand } from '@/services/onDemand';
import { createSelectorContext } from '@/services/selectorContext';

import type { HealthConnectContextValue } from './healthConnect/followHealthConnect';

const NOT_OFFERED: HealthConnectContextValue = {
  healthConnectToggleInfoText: '',
  showHealthConnectToggle: false,
  healthConnectToggleEnabled: false,
  healthConnectAuthorized: false,
  requestHealthConnectPermissions: async () => false,
  revokeHealthConnectPermissions: async () => {},
};

const [ValueProvider, useSelector, HealthConnectContext] =
  createSelectorContext<HealthConnectContextValue>('HealthConnect');

const engine = onDemand(() => import('./healthConnect/followHealthConnect'));

/** Android's store of health data. It is left untouched where it isn't offered. */
export function HealthConnectProvider({ children }: { children: ReactNode }) {
  const isOffered = useFeatureFlags().evaluate({ flag: FeatureFlag.HEALTH_CONNECT_SYNC }) && isAndroid();
  const follow = useOnDemand(engine, isOffered)?.followHealthConnect;
  const [value, setValue] = useState(NOT_OFFERED);
  useEffect(() => (isOffered ? follow?.(setValue) : undefined), [isOffered, follow]);
  return <ValueProvider value={isOffered ? value : NOT_OFFERED}>{children}</ValueProvider>;
}

export function useHealthConnectSelector<S>(select: (value: HealthConnectContextValue) => S): S {
  if (!useContext(HealthConnectContext)) {
    throw new Error('useHealthConnectSelector must be used within a HealthConnectProvider');
  }
  return useSelector(select);
}
