/*
 * Lets the runner pick a training mode from those allowed for the ability in the params. The
 * choice is local state until the button is pressed; then it is kept among the open answers and
 * sent on to the advanced settings with the rest of the params. Leaving without pressing the
 * button changes neither.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { getAllowedTrainingModes } from '@/running/plan/rules/planIds';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { useOpenAnswers } from '@/running/questions/useAnswer';
import { TrackingEventType } from '@/services/analytics';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_ADVANCED_SETTINGS_ONBOARDING,
  type ROUTE_TRAINING_MODE_ONBOARDING,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';

import { ADVANCED_OPTIONS_DEFAULT_VALUES } from '../planModel';
import { createTrainingModeOptions, TrainingModeSelection } from './TrainingModeSelection';

/** Asks how quickly the plan should build up. */
export function TrainingModeOnboardingScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_TRAINING_MODE_ONBOARDING>) {
  // Starts from the earlier answer, or else from the shared default, so there is a value to submit
  // even if the runner touches nothing.
  const [trainingMode, setTrainingMode] = useState(params.trainingMode ?? ADVANCED_OPTIONS_DEFAULT_VALUES.trainingMode);
  const { keep } = useOpenAnswers();

  // Stores the mode in both places: the open answers let it be found again after a step back, and
  // the params carry it to the next screen.
  const submit = () => {
    keep('trainingMode', trainingMode);
    navigateTo(navigation, ROUTE_ADVANCED_SETTINGS_ONBOARDING, { ...params, trainingMode });
  };

  return (
    <QuestionScreen
      button={{
        text: strings.trainingMode.submit,
        onPress: submit,
        trackingEvent: {
          name: 'Update Training Mode Pressed',
          type: TrackingEventType.EVENT,
          properties: { trainingMode: params.trainingMode },
        },
      }}
    >
      {(height) => (
        <TrainingModeSelection
          footerButtonsHeight={height}
          options={createTrainingModeOptions(getAllowedTrainingModes(params.ability))}
          currentTrainingMode={trainingMode}
          setCurrentTrainingMode={setTrainingMode}
        />
      )}
    </QuestionScreen>
  );
}
