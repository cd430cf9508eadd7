import { useEffect, useEffectEvent } from 'react';

import { clock } from '@/platform/clock';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { navigateTo } from '@/services/navigation';
import { ROUTE_TRAIN_PLAN_OVERVIEW } from '@/services/routes';
import { getBooleanFromMkkvStorage, HAS_SEEN_INTRO_WORKOUTS_SCREEN, setBooleanToMkkvStorage } from '@/services/store';

/** Shows the whole plan to a runner who comes from its introduction. With the Today tab, the Train tab begins there anyway. */
export function useIntroductionHandOff(navigation: Parameters<typeof navigateTo>[0]): void {
  const hasToday = useFeatureFlags().evaluate({ flag: FeatureFlag.TODAY_SCREEN });

  const handOff = useEffectEvent(() => {
    if (!getBooleanFromMkkvStorage(HAS_SEEN_INTRO_WORKOUTS_SCREEN)) return;
    setBooleanToMkkvStorage(HAS_SEEN_INTRO_WORKOUTS_SCREEN, false);
    if (!hasToday) navigateTo(navigation, ROUTE_TRAIN_PLAN_OVERVIEW, { hideBackButton: true });
  });

  // After the screen's first picture.
  useEffect(() => {
    const timer = clock.setTimeout(() => handOff(), 0);
    return () => clock.clearTimeout(timer);
  }, []);
}
