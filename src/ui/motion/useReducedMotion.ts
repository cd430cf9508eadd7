import { useSyncExternalStore } from 'react';

import { system } from '@/platform/system';

/** Whether the phone's owner asked for less movement; follows the setting while the app runs. */
export const useReducedMotion = () =>
  useSyncExternalStore(system.onReducedMotion, system.reducedMotion, system.reducedMotion);
