/*
 * Asks for the day a plan starts and passes the answers on to the next onboarding step. With a
 * race date it first fetches the allowed start dates; those bounds shape the offer, and the offer
 * feeds the choice that the selection shows. While the bounds are on their way the options are
 * skeletons and the button is disabled, and a failed fetch replaces the screen. Without a race
 * date nothing is fetched and the offer is ready at once.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { useGetAllowedStartDatesQuery } from '@/api';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { TrackingEventType } from '@/services/analytics';
import { parseDay } from '@/services/calendarDay';
import { useToday } from '@/services/hooks/useToday';
import { navigateTo, navigateToTarget } from '@/services/navigation';
import {
  type ROUTE_PLAN_START_DATE_ONBOARDING,
  ROUTE_START_DAY_CONFIRMATION_ONBOARDING,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { useTheme } from '@/ui/theme';

import { useOnboardingDefaults } from '../useOnboardingDefaults';
import { afterStartDate } from './afterStartDate';
import { LoadFailedScreen } from './LoadFailedScreen';
import { offerStarts } from './offerStarts';
import { PlanStartDateSelection } from './PlanStartDateSelection';
import { shouldAskFirstRunDay } from './startDateRules';
import { useStartChoice } from './useStartChoice';

const testID = 'plan-start-date-onboarding-screen';

/** Asks when the plan starts. */
export function PlanStartDateOnboardingScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_PLAN_START_DATE_ONBOARDING>) {
  const { ability, distanceGoal, raceDate, engineVersion, daysAvailable } = params;
  const theme = useTheme();
  const defaults = useOnboardingDefaults();
  const today = useToday();
  // A refetch sets loading again because of notifyOnNetworkStatusChange, so a retry swaps the
  // failure screen for the skeletons.
  const { data, loading, refetch } = useGetAllowedStartDatesQuery({
    variables: { input: { ability, raceDistance: distanceGoal, raceDate, engineVersion } },
    skip: !raceDate,
    notifyOnNetworkStatusChange: true,
  });

  const allowed = data?.getAllowedStartDates;
  const window = { min: parseDay(allowed?.min) ?? undefined, max: parseDay(allowed?.max) ?? undefined };
  const offer = offerStarts({ today, raceDate, distanceGoal, window, theme });
  const start = useStartChoice({ today, offer, raceDate, maxDate: window.max, countsNow: true });

  const isWaiting = !!raceDate && !data;
  // No data and no request under way means that the fetch failed. The return comes after the
  // hooks, which React needs in the same order on every render.
  if (isWaiting && !loading) return <LoadFailedScreen testID={testID} refetch={refetch} />;

  const onPressContinue = () => {
    // The plan can start before today when it is joined midway: with today 2025-05-07 and a start
    // on 2025-04-21, startsAhead is false.
    const answers = { ...params, startDate: start.planStart, startsAhead: start.planStart >= today };
    if (shouldAskFirstRunDay({ startDate: start.planStart, daysAvailable })) {
      navigateTo(navigation, ROUTE_START_DAY_CONFIRMATION_ONBOARDING, answers);
    } else navigateToTarget(navigation, afterStartDate(answers, defaults));
  };

  return (
    <QuestionScreen
      testID={testID}
      button={{
        text: strings.whatStartDate.continueBtn,
        disabled: isWaiting || start.isOutOfRange,
        onPress: onPressContinue,
        trackingEvent: {
          name: 'Start Date Continue Pressed',
          type: TrackingEventType.EVENT,
          properties: { startDate: start.chosenDate },
        },
      }}
    >
      {(height) => <PlanStartDateSelection footerButtonsHeight={height} loading={isWaiting} {...start.selection} />}
    </QuestionScreen>
  );
}
