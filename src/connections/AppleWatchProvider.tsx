import { type ReactNode, useState } from 'react';

import { isIOS } from '@/platform/device';
import { useAuthSelector } from '@/services/authContext';
import { onDemand, useOnDemand } from '@/services/onDemand';
import { createSelectorContext } from '@/services/selectorContext';

export interface AppleWatchContextValue {
  /** Fetches the workouts afresh, where a watch with our app is paired. Never rejects. */
  syncWorkoutsToWatch: () => Promise<void>;
  /** Imports the runs that are new in Apple Health; false where there is none. Never rejects. */
  syncFromAppleFitness: () => Promise<boolean>;
  syncingAppleFitness: boolean;
}

const WITHOUT_WATCH: AppleWatchContextValue = {
  syncWorkoutsToWatch: async () => {},
  syncFromAppleFitness: async () => false,
  syncingAppleFitness: false,
};

const [AppleWatchContext, useAppleWatchSelector] = createSelectorContext('AppleWatch', WITHOUT_WATCH);
export { useAppleWatchSelector };

const companion = onDemand(() => import('./watch/AppleCompanion'));

/** Exchanges workouts with the Apple Watch and with Apple Health. */
export function AppleWatchProvider({ children }: { children: ReactNode }) {
  const isLoggedIn = useAuthSelector((auth) => auth.isLoggedIn);
  const AppleCompanion = useOnDemand(companion, isLoggedIn && isIOS())?.AppleCompanion;
  const [value, setValue] = useState(WITHOUT_WATCH);
  return (
    <AppleWatchContext value={value}>
      {children}
      {AppleCompanion && <AppleCompanion onChange={setValue} />}
    </AppleWatchContext>
  );
}
