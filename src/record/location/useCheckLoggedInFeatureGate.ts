import { useEffect, useEffectEvent, useState } from 'react';

import { useAuthSelector } from '@/services/authContext';
import { type FeatureFlag, useFeatureFlags } from '@/services/flags';

/** Reads a gate each time the authentication state changes; it is off for whoever isn't signed in by then. */
export function useCheckLoggedInFeatureGate(flag: FeatureFlag) {
  const authState = useAuthSelector((auth) => auth.authState);
  const isLoggedIn = useAuthSelector((auth) => auth.isLoggedIn);
  const { evaluate } = useFeatureFlags();
  const [featureEnabled, setFeatureEnabled] = useState<boolean | null>(null);

  const check = useEffectEvent(() => setFeatureEnabled(isLoggedIn && evaluate({ flag })));
  useEffect(() => {
    // eslint-disable-next-line react-hooks/set-state-in-effect -- Reading a gate is reported, so it can't be done while drawing.
    if (authState) check();
  }, [authState]);

  return { featureEnabled, gateCheckComplete: featureEnabled !== null };
}
