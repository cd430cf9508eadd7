import { useSyncExternalStore } from 'react';

import { network } from '@/platform/network';

const isConnected = () => network.state() !== 'offline';

/** False only while the phone is known to be offline: before the first answer it counts as connected. */
export const useIsConnected = () => useSyncExternalStore(network.onChange, isConnected, isConnected);
