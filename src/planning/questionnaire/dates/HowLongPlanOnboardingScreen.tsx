import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { useGetAllowedNumberOfWeeksQuery } from '@/api';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { TrackingEventType } from '@/services/analytics';
import { navigateTo, navigateToTarget } from '@/services/navigation';
import {
  type ROUTE_HOW_LONG_PLAN_ONBOARDING,
  ROUTE_PLAN_END_DAY_ONBOARDING,
  type RouteParams,
} from '@/services/routes';
import { today } from '@/services/today';
import { strings } from '@/text';
import { PLAN_LENGTH_RANGE } from '@/text/constants/plans';

import { unitsOrPlanReady } from '../nextStep';
import { useOnboardingDefaults } from '../useOnboardingDefaults';
import { wholeRange } from './days';
import { HowLongPlanSelection } from './HowLongPlanSelection';
import { LoadFailedScreen } from './LoadFailedScreen';
import { useLengthChoice } from './useLengthChoice';

const testID = 'how-long-plan-onboarding-screen';

/** Asks how long a plan without a race should be. */
export function HowLongPlanOnboardingScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_HOW_LONG_PLAN_ONBOARDING>) {
  const { ability, distanceGoal, engineVersion, startDate } = params;
  const defaults = useOnboardingDefaults();
  const { data, loading, refetch } = useGetAllowedNumberOfWeeksQuery({
    variables: { input: { ability, raceDistance: distanceGoal, engineVersion } },
    notifyOnNetworkStatusChange: true,
  });
  const range = wholeRange(data?.getAllowedNumberOfWeeks) ?? PLAN_LENGTH_RANGE;
  const length = useLengthChoice({ startDate: startDate ?? today(), distanceGoal, range });

  if (!data && !loading) return <LoadFailedScreen testID={testID} refetch={refetch} />;

  const onPressContinue = () => {
    const answers = { ...params, endDate: length.endDate };
    if (length.isExactDay) navigateToTarget(navigation, unitsOrPlanReady(answers, defaults));
    else navigateTo(navigation, ROUTE_PLAN_END_DAY_ONBOARDING, answers);
  };

  return (
    <QuestionScreen
      testID={testID}
      button={{
        text: strings.whatStartDate.continueBtn,
        disabled: !data || !!length.selection.endDateError,
        onPress: onPressContinue,
        trackingEvent: {
          name: 'How Long Plan Continue Button Pressed',
          type: TrackingEventType.EVENT,
          properties: { endDate: length.trackedDate },
        },
      }}
    >
      {(height) => <HowLongPlanSelection footerButtonsHeight={height} loading={!data} {...length.selection} />}
    </QuestionScreen>
  );
}
