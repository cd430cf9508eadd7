import { type ReactNode, useContext } from 'react';

import { createSelectorContext } from '@/services/selectorContext';

import { useHealthConnect } from './healthConnect/useHealthConnect';

type HealthConnectContextValue = ReturnType<typeof useHealthConnect>;

const [ValueProvider, useSelector, HealthConnectContext] =
  createSelectorContext<HealthConnectContextValue>('HealthConnect');

export const HealthConnectProvider = ({ children }: { children: ReactNode }) => (
  <ValueProvider value={useHealthConnect()}>{children}</ValueProvider>
);

export function useHealthConnectSelector<S>(select: (value: HealthConnectContextValue) => S): S {
  if (!useContext(HealthConnectContext)) {
    throw new Error('useHealthConnectSelector must be used within a HealthConnectProvider');
  }
  return useSelector(select);
}
