/*
 * Turns the answers into a request for mileage defaults and hands back a checked range for each
 * distance, with the loading state and a way to ask again.
 */
import { useGetAdvancedSettingsDefaultsQuery } from '@/api';
import type { OnboardingParams } from '@/running/questions/answers';

import { ADVANCED_OPTIONS_DEFAULT_VALUES } from '../planModel';
import { mileageRangeOf } from './mileage';

/** The distances that the server suggests and accepts for the answers so far. All screens share one request. */
export function useSuggestedMileages(answers: OnboardingParams) {
  const { ability, runsPerWeek, engineVersion } = answers;
  // The answers are the query's variables, so a changed ability, goal or date asks anew. A missing
  // training mode is sent as the default one.
  const { data, loading, refetch } = useGetAdvancedSettingsDefaultsQuery({
    variables: {
      defaultMileagesInput: {
        ability,
        raceDistance: answers.distanceGoal,
        runsPerWeek,
        trainingMode: answers.trainingMode ?? ADVANCED_OPTIONS_DEFAULT_VALUES.trainingMode,
        planStartDate: answers.startDate,
        goalRaceDate: answers.endDate,
        engineVersion,
      },
    },
    notifyOnNetworkStatusChange: true,
  });
  // Undefined before the first answer; both ranges are then undefined too.
  const suggested = data?.getUserDefaultMileages;
  return {
    weeklyMileage: mileageRangeOf(suggested?.totalWeekly),
    longestRun: mileageRangeOf(suggested?.longRun),
    loading,
    refetch,
  };
}
