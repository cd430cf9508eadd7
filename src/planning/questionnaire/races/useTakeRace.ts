import { useGetUserUomQuery } from '@/api';
import { useFeatureFlags } from '@/services/flags';
import { navigateToTarget } from '@/services/navigation';

import { showsTestimonial } from '../profile/optional/experiments';
import { useEngineVersion } from '../useEngineVersion';
import { type RaceGoal, stepAfterRace } from './stepAfterRace';

/** Goes on to the first question about a chosen or newly entered race. */
export function useTakeRace(navigation: Parameters<typeof navigateToTarget>[0]) {
  const flags = useFeatureFlags();
  const engineVersion = useEngineVersion();
  const isNewUser = !useGetUserUomQuery().data?.getActiveOrderV2;

  return (race: RaceGoal) => {
    const answers = { ...race.answers, engineVersion };
    navigateToTarget(navigation, stepAfterRace({ ...race, answers }, showsTestimonial(flags, isNewUser)));
  };
}
