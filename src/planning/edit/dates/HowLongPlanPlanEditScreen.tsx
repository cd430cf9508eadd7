import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { useGetAllowedNumberOfWeeksPlanEditQuery, useGetHowLongPlanPlanEditScreenDataQuery } from '@/api';
import { PlanEditUpdateScreen, usePlanUpdate } from '@/running/order';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { TrackingEventType } from '@/services/analytics';
import { useToday } from '@/services/hooks/useToday';
import { navigateTo } from '@/services/navigation';
import { type ROUTE_HOW_LONG_PLAN_PLAN_EDIT, ROUTE_PLAN_END_DAY_PLAN_EDIT, type RouteParams } from '@/services/routes';
import { strings } from '@/text';

import { choiceText, wholeRange } from '../../questionnaire/dates/days';
import { HowLongPlanSelection } from '../../questionnaire/dates/HowLongPlanSelection';
import { LoadFailedScreen } from '../../questionnaire/dates/LoadFailedScreen';
import { baseDayOf, countWeeksUntil } from '../../questionnaire/dates/planLengthRules';
import { useLengthChoice } from '../../questionnaire/dates/useLengthChoice';
import { useOnboardingDefaults } from '../../questionnaire/useOnboardingDefaults';
import { lengthBounds } from './lengthBounds';

const testID = 'how-long-plan-plan-edit-screen';

/** Moves the end of the plan: to a day, or to a week whose day the next screen asks. */
export function HowLongPlanPlanEditScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_HOW_LONG_PLAN_PLAN_EDIT>) {
  const { planId, ability, distanceGoal, engineVersion, existingStartDate, existingEndDate, planLengthBounds } = params;
  const { defaultUOM = 'KILOMETERS' } = useOnboardingDefaults();
  const today = useToday();
  const planUpdate = usePlanUpdate();
  const plan = useGetHowLongPlanPlanEditScreenDataQuery();
  const asked = useGetAllowedNumberOfWeeksPlanEditQuery({
    variables: { input: { ability, raceDistance: distanceGoal, engineVersion } },
    skip: !!planLengthBounds,
    notifyOnNetworkStatusChange: true,
  });

  const allowed = planLengthBounds ?? wholeRange(asked.data?.getAllowedNumberOfWeeks);
  const weeksSoFar = countWeeksUntil(baseDayOf(existingStartDate), today);
  const range = lengthBounds(allowed, plan.data?.getActiveOrderV2?.plan?.activeWeekIndex, weeksSoFar);
  const { selection, endDate, isExactDay } = useLengthChoice({
    startDate: existingStartDate,
    distanceGoal,
    range,
    existingEndDate,
  });

  if (!allowed && !asked.loading) return <LoadFailedScreen testID={testID} refetch={asked.refetch} />;

  const isLoading = plan.loading || asked.loading;
  const save = () => {
    if (!isExactDay) {
      navigateTo(navigation, ROUTE_PLAN_END_DAY_PLAN_EDIT, { endDate, distanceGoal, distanceGoalUnit: defaultUOM });
    } else if (endDate === existingEndDate) planUpdate.leave();
    else void planUpdate.update({ raceDate: endDate });
  };

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        testID={testID}
        button={{
          text: isExactDay ? strings.whatStartDate.updateBtn : strings.whatStartDate.continueBtn,
          loading: planUpdate.loading,
          disabled: !allowed || !!selection.endDateError,
          onPress: save,
          trackingEvent: { name: 'Start Date Continue Pressed', type: TrackingEventType.EVENT, properties: { planId } },
        }}
        footer={{
          label: isLoading
            ? undefined
            : choiceText(selection.options, selection.choice, isExactDay ? endDate : undefined),
        }}
      >
        {(height) => (
          <HowLongPlanSelection
            {...selection}
            footerButtonsHeight={height}
            loading={isLoading}
            error={planUpdate.error}
          />
        )}
      </QuestionScreen>
    </PlanEditUpdateScreen>
  );
}
