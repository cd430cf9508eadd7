import { useState } from 'react';

import type { TrainingMode } from '@/api/enums';
import { getAllowedTrainingModes } from '@/running/plan/rules/planIds';
import type { OnboardingParams } from '@/running/questions/answers';
import { useOpenAnswers } from '@/running/questions/useAnswer';

import { isWithin } from '../dates/days';
import { useSuggestedMileages } from './useSuggestedMileages';

type AdvancedSettings = Pick<OnboardingParams, 'weeklyMileage' | 'longestRun' | 'trainingMode'>;

/**
 * The answers with the advanced settings that the runner made before a step back, as far as they still suit the others.
 * Once the settings are opened again, the answers themselves bring them along.
 */
export function useEarlierSettings(answers: OnboardingParams): OnboardingParams {
  const kept = useOpenAnswers();
  const [opened] = useState(answers);
  const [earlier] = useState<AdvancedSettings>(() => ({
    weeklyMileage: kept.get('weeklyMileage') as number | undefined,
    longestRun: kept.get('longestRun') as number | undefined,
    trainingMode: kept.get('trainingMode') as TrainingMode | undefined,
  }));
  const suggested = useSuggestedMileages(answers);
  if (answers !== opened) return answers;

  const suits = (answer: 'weeklyMileage' | 'longestRun') => {
    const km = earlier[answer];
    const range = suggested[answer];
    return km !== undefined && (!range || isWithin(km, range));
  };
  const { trainingMode } = earlier;
  return {
    ...answers,
    ...(suits('weeklyMileage') && { weeklyMileage: earlier.weeklyMileage }),
    ...(suits('longestRun') && { longestRun: earlier.longestRun }),
    ...(trainingMode && getAllowedTrainingModes(answers.ability).includes(trainingMode) && { trainingMode }),
  };
}
