import { useSyncExternalStore } from 'react';

import { appState } from '@/services/appState';

/** Not even one of the system's questions lies over the app. */
export const isInFront = (): boolean => appState.current() === 'active';

export const useIsInFront = (): boolean => useSyncExternalStore(appState.subscribe, isInFront);
