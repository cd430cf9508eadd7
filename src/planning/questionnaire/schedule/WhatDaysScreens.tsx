import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import type { DaysOfWeek } from '@/api/enums';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { sortDaysOfWeek } from '@/running/questions/sortDaysOfWeek';
import { useAnswer } from '@/running/questions/useAnswer';
import { TrackingEventType } from '@/services/analytics';
import { navigateTo } from '@/services/navigation';
import {
  type ROUTE_DAYS_AVAILABLE_ONBOARDING,
  ROUTE_LONG_RUN_DAY_ONBOARDING,
  type ROUTE_WHAT_DAYS,
  ROUTE_WHEN_LONG_RUN,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { WEEKDAYS } from '@/text/constants/days';

import { useOnboardingDefaults } from '../useOnboardingDefaults';
import { createDaysAvailableOptions } from './dayOptions';
import { DaysAvailableSelection } from './DaysAvailableSelection';
import { whatDaysScreenTestIDs } from './testIDs';

/** The run days, for a plan of the catalogue. */
export function WhatDaysScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_WHAT_DAYS>) {
  return (
    <WhatDaysQuestion
      runsPerWeek={params.runsPerWeek}
      onContinue={(daysAvailable) => navigateTo(navigation, ROUTE_WHEN_LONG_RUN, { ...params, daysAvailable })}
    />
  );
}

/** The run days, for a plan built to a distance. A copy of a friend's plan starts on the friend's days. */
export function DaysAvailableOnboardingScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_DAYS_AVAILABLE_ONBOARDING>) {
  return (
    <WhatDaysQuestion
      runsPerWeek={params.runsPerWeek}
      suggestedDays={params.sharePlan?.daysAvailable}
      onContinue={(daysAvailable) =>
        navigateTo(navigation, ROUTE_LONG_RUN_DAY_ONBOARDING, { ...params, daysAvailable })
      }
    />
  );
}

interface WhatDaysQuestionProps {
  runsPerWeek?: number;
  /** Ticked at first, in place of the runner's earlier days. */
  suggestedDays?: DaysOfWeek[];
  onContinue: (daysAvailable: DaysOfWeek[]) => void;
}

function WhatDaysQuestion({ runsPerWeek, suggestedDays, onContinue }: WhatDaysQuestionProps) {
  const { defaultDaysAvailable } = useOnboardingDefaults();
  // A friend's days are asked about anew, whatever the runner has chosen for a plan of their own.
  const question = `days${suggestedDays?.join() ?? ''}`;
  const [days, setDays] = useAnswer(question, () => [...new Set(suggestedDays ?? defaultDaysAvailable ?? WEEKDAYS)]);
  return (
    <QuestionScreen
      testID={whatDaysScreenTestIDs.screen}
      button={{
        text: strings.whatDays.continueBtn,
        disabled: days.length < (runsPerWeek ?? 1),
        onPress: () => onContinue(sortDaysOfWeek(days)),
        trackingEvent: { name: 'What Day Of Week Continue Pressed', type: TrackingEventType.EVENT },
      }}
    >
      {(footerButtonsHeight) => (
        <DaysAvailableSelection
          footerButtonsHeight={footerButtonsHeight}
          options={createDaysAvailableOptions()}
          runsPerWeek={runsPerWeek}
          daysArray={days}
          setDaysArray={setDays}
        />
      )}
    </QuestionScreen>
  );
}
