import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { useAnswer } from '@/running/questions/useAnswer';
import { TrackingEventType } from '@/services/analytics';
import { navigateToTarget } from '@/services/navigation';
import type { ROUTE_PLAN_END_DAY_ONBOARDING, RouteParams } from '@/services/routes';
import { strings } from '@/text';

import { unitsOrPlanReady } from '../nextStep';
import { useOnboardingDefaults } from '../useOnboardingDefaults';
import { choiceText } from './days';
import { calculateEndDate, createPlanEndDayOptions, SUNDAY_INDEX } from './endDayRules';
import { PlanEndDaySelection } from './PlanEndDaySelection';

/** Asks on which day of its last week the plan ends. */
export function PlanEndDayOnboardingScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_PLAN_END_DAY_ONBOARDING>) {
  const defaults = useOnboardingDefaults();
  const [dayIndex, setDayIndex] = useAnswer<number>('endDay', SUNDAY_INDEX);
  const options = createPlanEndDayOptions(params.endDate);
  const answers = { ...params, endDate: calculateEndDate(params.endDate, dayIndex) };

  return (
    <QuestionScreen
      testID="plan-end-day-onboarding-screen"
      button={{
        text: strings.whatPlanEndDay.continueBtn,
        onPress: () => navigateToTarget(navigation, unitsOrPlanReady(answers, defaults)),
        trackingEvent: {
          name: 'When End Day Continue Pressed',
          type: TrackingEventType.EVENT,
          properties: { dayIndex },
        },
      }}
      footer={{ label: choiceText(options, dayIndex, answers.endDate) }}
    >
      {(height) => (
        <PlanEndDaySelection
          footerButtonsHeight={height}
          options={options}
          endDayIndex={dayIndex}
          setEndDayIndex={setDayIndex}
          distanceGoal={params.distanceGoal ?? 0}
          distanceGoalUnit={params.distanceGoalUnit}
        />
      )}
    </QuestionScreen>
  );
}
