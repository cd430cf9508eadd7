import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { PlanEditUpdateScreen, usePlanUpdate } from '@/running/order';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { TrackingEventType } from '@/services/analytics';
import { useToday } from '@/services/hooks/useToday';
import type { ROUTE_PLAN_END_DAY_PLAN_EDIT, RouteParams } from '@/services/routes';
import { strings } from '@/text';

import { choiceText } from '../../questionnaire/dates/days';
import { calculateEndDate, createPlanEndDayOptions, SUNDAY_INDEX } from '../../questionnaire/dates/endDayRules';
import { PlanEndDaySelection } from '../../questionnaire/dates/PlanEndDaySelection';

/** Ends the plan on a day of the week that was just chosen. */
export function PlanEndDayPlanEditScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_PLAN_END_DAY_PLAN_EDIT>) {
  const today = useToday();
  const planUpdate = usePlanUpdate();
  const [dayIndex, setDayIndex] = useState(SUNDAY_INDEX);
  // The last week may be the present one, whose past days are gone.
  const options = createPlanEndDayOptions(params.endDate).filter(
    ({ value }) => calculateEndDate(params.endDate, value) >= today,
  );
  const raceDate = calculateEndDate(params.endDate, dayIndex);

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        testID="plan-end-day-plan-edit-screen"
        button={{
          text: strings.whatPlanEndDay.updateBtn,
          disabled: raceDate < today,
          loading: planUpdate.loading,
          onPress: () => planUpdate.update({ raceDate }),
          trackingEvent: {
            name: 'When End Day Update Pressed',
            type: TrackingEventType.EVENT,
            properties: { dayIndex },
          },
        }}
        footer={{ label: choiceText(options, dayIndex, raceDate) }}
      >
        {(height) => (
          <PlanEndDaySelection
            footerButtonsHeight={height}
            options={options}
            endDayIndex={dayIndex}
            setEndDayIndex={setDayIndex}
            distanceGoal={params.distanceGoal}
            distanceGoalUnit={params.distanceGoalUnit}
            displayEditWarning
            error={planUpdate.error}
          />
        )}
      </QuestionScreen>
    </PlanEditUpdateScreen>
  );
}
