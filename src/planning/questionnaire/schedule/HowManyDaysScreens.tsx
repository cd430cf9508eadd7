import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { useGetAllowedNumberOfWeeksQuery } from '@/api';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { useAnswer } from '@/running/questions/useAnswer';
import { TrackingEventType } from '@/services/analytics';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_DAYS_AVAILABLE_ONBOARDING,
  type ROUTE_HOW_MANY_DAYS,
  type ROUTE_HOW_MANY_DAYS_ONBOARDING,
  ROUTE_WHAT_DAYS,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';

import { useOnboardingDefaults } from '../useOnboardingDefaults';
import { createHowManyDaysOptions } from './dayOptions';
import { DEFAULT_DAYS, getNumberOfDays } from './getNumberOfDays';
import { HowManyDaysSelection } from './HowManyDaysSelection';
import { howManyDaysScreenTestIDs } from './testIDs';

/** Runs per week, for a plan of the catalogue. */
export function HowManyDaysScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_HOW_MANY_DAYS>) {
  const answer = useRunsPerWeek(getNumberOfDays(params));
  const next = () => navigateTo(navigation, ROUTE_WHAT_DAYS, { ...params, runsPerWeek: answer.days });
  return <HowManyDaysQuestion {...answer} onContinue={next} />;
}

/** Runs per week, for a plan built to a distance. */
export function HowManyDaysOnboardingScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_HOW_MANY_DAYS_ONBOARDING>) {
  const { ability, distanceGoal: raceDistance, terrain, engineVersion } = params;
  const answer = useRunsPerWeek(getNumberOfDays({ ability }));
  const runsPerWeek = answer.days;
  // Only lets the server work ahead: the question of the plan's length asks without the runs per week.
  useGetAllowedNumberOfWeeksQuery({
    variables: { input: { ability, raceDistance, terrain, runsPerWeek, engineVersion } },
  });
  const next = () => navigateTo(navigation, ROUTE_DAYS_AVAILABLE_ONBOARDING, { ...params, runsPerWeek });
  return <HowManyDaysQuestion {...answer} onContinue={next} />;
}

function useRunsPerWeek(allowed: number[]) {
  const { defaultRunsPerWeek } = useOnboardingDefaults();
  const usual = allowed.find((count) => count === defaultRunsPerWeek) ?? DEFAULT_DAYS;
  const [days, setDays] = useAnswer('runsPerWeek', usual, (earlier) => allowed.includes(earlier));
  return { allowed, days, setDays };
}

function HowManyDaysQuestion({
  allowed,
  days,
  setDays,
  onContinue,
}: ReturnType<typeof useRunsPerWeek> & { onContinue: () => void }) {
  return (
    <QuestionScreen
      testID={howManyDaysScreenTestIDs.screen}
      button={{
        text: strings.howManyDays.continueBtn,
        disabled: !allowed.includes(days),
        onPress: onContinue,
        trackingEvent: { name: 'How Many Days Continue Pressed', type: TrackingEventType.EVENT, properties: { days } },
      }}
    >
      {(footerButtonsHeight) => (
        <HowManyDaysSelection
          footerButtonsHeight={footerButtonsHeight}
          options={createHowManyDaysOptions(allowed)}
          days={days}
          setDays={setDays}
        />
      )}
    </QuestionScreen>
  );
}
