import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { useGetPlanStartDateConstraintsQuery, useGetPlanStartDatePlanEditDataQuery } from '@/api';
import { PlanEditUpdateScreen, usePlanUpdate } from '@/running/order';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { TrackingEventType } from '@/services/analytics';
import { parseDay } from '@/services/calendarDay';
import { useToday } from '@/services/hooks/useToday';
import type { ROUTE_PLAN_START_DATE_PLAN_EDIT, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { useTheme } from '@/ui/theme';

import { choiceText, wholeRange } from '../../questionnaire/dates/days';
import { LoadFailedScreen } from '../../questionnaire/dates/LoadFailedScreen';
import { PlanStartDateSelection } from '../../questionnaire/dates/PlanStartDateSelection';
import { useStartChoice } from '../../questionnaire/dates/useStartChoice';
import { lengthBounds } from './lengthBounds';
import { offerOtherStarts } from './offerOtherStarts';

const testID = 'plan-start-date-plan-edit-screen';

/** Moves the start of a plan that is still in its first week. */
export function PlanStartDatePlanEditScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_PLAN_START_DATE_PLAN_EDIT>) {
  const { planId, ability, distanceGoal, engineVersion, existingEndDate: raceDate } = params;
  const { planStartDateBounds, planLengthBounds } = params;
  const theme = useTheme();
  const planUpdate = usePlanUpdate();
  const today = useToday();
  const plan = useGetPlanStartDatePlanEditDataQuery();
  const goal = { ability, raceDistance: distanceGoal, engineVersion };
  const asked = useGetPlanStartDateConstraintsQuery({
    variables: { allowedStartDateInput: { ...goal, raceDate }, allowedNumberOfWeeksInput: goal },
    skip: !!planStartDateBounds && !!planLengthBounds,
    notifyOnNetworkStatusChange: true,
  });

  const allowedStarts = planStartDateBounds ?? asked.data?.getAllowedStartDates;
  const lengths = lengthBounds(
    planLengthBounds ?? wholeRange(asked.data?.getAllowedNumberOfWeeks),
    plan.data?.getActiveOrderV2?.plan?.activeWeekIndex,
  );
  const offer = offerOtherStarts({ ...params, today, lengths, theme });
  const maxDate = parseDay(allowedStarts?.max) ?? undefined;
  const { selection, planStart, isOutOfRange } = useStartChoice({ today, offer, raceDate, maxDate, planLengthBounds });

  if (!allowedStarts && !asked.loading) return <LoadFailedScreen testID={testID} refetch={asked.refetch} />;

  const isLoading = plan.loading || asked.loading;
  const save = () =>
    planStart === params.existingStartDate ? planUpdate.leave() : planUpdate.update({ startDate: planStart });

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        testID={testID}
        button={{
          text: strings.whatStartDate.updateBtn,
          loading: planUpdate.loading,
          disabled: !allowedStarts || isOutOfRange,
          onPress: save,
          trackingEvent: { name: 'Start Date Continue Pressed', type: TrackingEventType.EVENT, properties: { planId } },
        }}
        footer={{ label: isLoading ? undefined : choiceText(selection.options, selection.choice, planStart) }}
      >
        {(height) => (
          <PlanStartDateSelection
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
