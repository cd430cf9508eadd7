import { useIsConnected } from '@/services/useIsConnected';

import { useOnChange } from './useOnChange';

/** Acts each time the phone is back online: what failed for want of a signal is asked for again. */
export const useOnReconnect = (act: () => unknown): void =>
  useOnChange(useIsConnected(), (wasConnected) => !wasConnected && act());
