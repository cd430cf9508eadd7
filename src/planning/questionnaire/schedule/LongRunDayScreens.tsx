import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { useGetAllowedStartDatesQuery, useGetPlansHasRaceQuery } from '@/api';
import type { DaysOfWeek } from '@/api/enums';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { useAnswer } from '@/running/questions/useAnswer';
import { TrackingEventType } from '@/services/analytics';
import { useFeatureFlags } from '@/services/flags';
import { logger } from '@/services/logger';
import { navigateTo, navigateToTarget } from '@/services/navigation';
import {
  type ROUTE_LONG_RUN_DAY_ONBOARDING,
  ROUTE_NOTIFICATIONS_ONBOARDING,
  type ROUTE_WHEN_LONG_RUN,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';

import { asksForNotifications } from '../profile/notifications/asksForNotifications';
import { useOnboardingDefaults } from '../useOnboardingDefaults';
import { afterSchedule, afterScheduleV1 } from './afterSchedule';
import { createLongRunDayOptions, determineInitialLongRunDay } from './dayOptions';
import { LongRunDaySelection } from './LongRunDaySelection';
import { whenLongRunScreenTestIDs } from './testIDs';

/** The long-run day, for a plan of the catalogue. */
export function WhenLongRunScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_WHEN_LONG_RUN>) {
  const defaults = useOnboardingDefaults();
  const answer = useLongRunDay(params.daysAvailable);
  const { data, loading, error, refetch } = useGetPlansHasRaceQuery({ notifyOnNetworkStatusChange: true });

  // Only the list of plans tells whether a race day has to be asked for.
  const next = async () => {
    const answered = data ? { data } : await refetch().catch((failure) => logger.info('No list of plans', failure));
    if (!answered?.data || !navigation.isFocused()) return;
    navigateToTarget(navigation, afterScheduleV1({ ...params, longRun: answer.day }, answered.data.plansV3, defaults));
  };

  return <LongRunDayQuestion {...answer} loading={loading && !data} error={error} onContinue={next} />;
}

/** The long-run day, for a plan built to a distance. */
export function LongRunDayOnboardingScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_LONG_RUN_DAY_ONBOARDING>) {
  const flags = useFeatureFlags();
  const defaults = useOnboardingDefaults();
  const answer = useLongRunDay(params.daysAvailable);
  const longRunDay = answer.day;

  // Only lets the server work ahead: the question of the start asks without the week's runs.
  const { ability, distanceGoal: raceDistance, raceDate, runsPerWeek, terrain, engineVersion } = params;
  useGetAllowedStartDatesQuery({
    variables: { input: { ability, raceDistance, raceDate, runsPerWeek, terrain, longRunDay, engineVersion } },
    skip: !longRunDay || !raceDate,
  });

  const next = () => {
    const answers = { ...params, longRunDay };
    // Whoever has had a plan has been here before.
    if (!defaults.defaultLongRunDay && asksForNotifications(flags)) {
      navigateTo(navigation, ROUTE_NOTIFICATIONS_ONBOARDING, answers);
    } else navigateToTarget(navigation, afterSchedule(answers, defaults));
  };

  return <LongRunDayQuestion {...answer} onContinue={next} />;
}

function useLongRunDay(daysAvailable: DaysOfWeek[] | undefined) {
  const days = daysAvailable ?? [];
  const { defaultLongRunDay } = useOnboardingDefaults();
  const options = createLongRunDayOptions(days);
  const [day, setDay] = useAnswer('longRunDay', determineInitialLongRunDay(defaultLongRunDay, days), (earlier) =>
    options.some(({ value }) => value === earlier),
  );
  return { options, day, setDay };
}

interface LongRunDayQuestionProps extends ReturnType<typeof useLongRunDay> {
  loading?: boolean;
  error?: unknown;
  onContinue: () => void;
}

function LongRunDayQuestion({ options, day, setDay, loading, error, onContinue }: LongRunDayQuestionProps) {
  return (
    <QuestionScreen
      testID={whenLongRunScreenTestIDs.screen}
      button={{
        text: strings.whenLongRun.continueBtn,
        disabled: !day,
        loading,
        onPress: onContinue,
        trackingEvent: { name: 'When Long Run Continue Pressed', type: TrackingEventType.EVENT, properties: { day } },
      }}
    >
      {(footerButtonsHeight) => (
        <LongRunDaySelection
          footerButtonsHeight={footerButtonsHeight}
          options={options}
          longRun={day}
          setLongRun={setDay}
          error={error}
        />
      )}
    </QuestionScreen>
  );
}
