import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { PlanEditUpdateScreen, usePlanUpdate } from '@/running/order';
import { getAllowedTrainingModes } from '@/running/plan/rules/planIds';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { TrackingEventType } from '@/services/analytics';
import type { ROUTE_TRAINING_MODE_PLAN_EDIT, RouteParams } from '@/services/routes';
import { strings } from '@/text';

import { createTrainingModeOptions, TrainingModeSelection } from '../../questionnaire/advanced/TrainingModeSelection';
import { ADVANCED_OPTIONS_DEFAULT_VALUES } from '../../questionnaire/planModel';

/** Changes how quickly the plan builds up. */
export function TrainingModePlanEditScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_TRAINING_MODE_PLAN_EDIT>) {
  const { ability, existingTrainingMode } = params;
  const planUpdate = usePlanUpdate({ refetchQueries: ['GetAdvancedSettingsPlanEditData'] });
  const [trainingMode, setTrainingMode] = useState(
    existingTrainingMode ?? ADVANCED_OPTIONS_DEFAULT_VALUES.trainingMode,
  );
  const save = () => (trainingMode === existingTrainingMode ? planUpdate.leave() : planUpdate.update({ trainingMode }));

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        button={{
          text: strings.trainingMode.submit,
          loading: planUpdate.loading,
          onPress: save,
          trackingEvent: {
            name: 'Update Training Mode Pressed',
            type: TrackingEventType.EVENT,
            properties: { trainingMode },
          },
        }}
      >
        {(height) => (
          <TrainingModeSelection
            footerButtonsHeight={height}
            options={createTrainingModeOptions(getAllowedTrainingModes(ability))}
            currentTrainingMode={trainingMode}
            setCurrentTrainingMode={setTrainingMode}
            error={planUpdate.error}
          />
        )}
      </QuestionScreen>
    </PlanEditUpdateScreen>
  );
}
