import { type ComponentType, useState } from 'react';

import { useGetUserOnboardingDefaultsQuery } from '@/api';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import { AppScreen } from '@/ui/AppScreen';

const LONGEST_WAIT_MS = 1500;

/** A step takes its default once. One that can be the first of its stack waits a moment for the earlier answers. */
export function withDefaults<Props extends object>(Step: ComponentType<Props>): ComponentType<Props> {
  return function StepWithDefaults(props) {
    const { data, loading } = useGetUserOnboardingDefaultsQuery();
    const hasWaited = useHasRendered(LONGEST_WAIT_MS);
    // Once shown it stays, also while the answers are asked for again.
    const [isShown, setIsShown] = useState(false);
    if (!isShown && (data || !loading || hasWaited)) setIsShown(true);
    return isShown ? <Step {...props} /> : <AppScreen />;
  };
}
