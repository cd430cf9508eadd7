/*
 * Lets a runner confirm or decline a run on the start day, then goes on to the step that
 * afterStartDate picks. The screen holds the answer as a boolean and derives from the start date
 * whether the texts speak of today or tomorrow; the selection below draws the group and hands a
 * change back. The answer travels on as overrideStartDay, which decides whether the start may be
 * moved to a Monday.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import type { DaysOfWeek } from '@/api/enums';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { useAnswer } from '@/running/questions/useAnswer';
import { TrackingEventType } from '@/services/analytics';
import { useToday } from '@/services/hooks/useToday';
import { navigateToTarget } from '@/services/navigation';
import type { ROUTE_START_DAY_CONFIRMATION_ONBOARDING, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { dateToDaysOfWeek } from '@/text/calendar';
import { AppRadioGroup, type AppRadioOption } from '@/ui/AppRadioGroup';

import { useOnboardingDefaults } from '../useOnboardingDefaults';
import { afterStartDate } from './afterStartDate';

const texts = strings.startDayConfirmation;

/**
 * Both labels are fixed; the info text alone depends on whether the start is today or tomorrow.
 */
const generateStartDayConfirmationSelectionOptions = (userSetToday: boolean): AppRadioOption<boolean>[] => [
  { value: true, label: texts.options.yes.title, info: texts.options.yes.info(userSetToday) },
  { value: false, label: texts.options.no.title, info: texts.options.no.info(userSetToday) },
];

/** Asks a runner who starts today or tomorrow, on a day without a run, whether to run then after all. */
export function StartDayConfirmationOnboardingScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_START_DAY_CONFIRMATION_ONBOARDING>) {
  const defaults = useOnboardingDefaults();
  const today = useToday();
  // Without a start date in the params the question is about today.
  const startDate = params.startDate ?? today;
  // The key contains the day, so a different start date asks for its answer under a different key.
  // False, the first answer, means no run on that day.
  const [overrideStartDay, setOverrideStartDay] = useAnswer<boolean>(`runsOn${startDate}`, false);
  // Past days count as today as well. A start on 2025-05-08 is tomorrow on 2025-05-07, and turns
  // into today once that day comes.
  const userSetToday = startDate <= today;

  return (
    <QuestionScreen
      testID="start-day-confirmation-onboarding-screen"
      button={{
        text: texts.continueBtn,
        // Declining can move the start: on Wednesday 2025-05-07 with only Monday and Tuesday
        // available it becomes 2025-05-12, while true keeps the 7th.
        onPress: () => navigateToTarget(navigation, afterStartDate({ ...params, overrideStartDay }, defaults)),
        trackingEvent: { name: 'First run day confirmation continue button pressed', type: TrackingEventType.EVENT },
      }}
    >
      {(height) => (
        <StartDayConfirmationSelection
          footerButtonsHeight={height}
          options={generateStartDayConfirmationSelectionOptions(userSetToday)}
          userSetToday={userSetToday}
          userSetStartDay={dateToDaysOfWeek(startDate)}
          overrideStartDay={overrideStartDay}
          setOverrideStartDay={setOverrideStartDay}
        />
      )}
    </QuestionScreen>
  );
}

interface StartDayConfirmationSelectionProps {
  footerButtonsHeight: number;
  options: AppRadioOption<boolean>[];
  /** Otherwise the start is tomorrow. */
  userSetToday: boolean;
  userSetStartDay: DaysOfWeek;
  overrideStartDay: boolean;
  setOverrideStartDay: (value: boolean) => void;
}

function StartDayConfirmationSelection({
  footerButtonsHeight,
  options,
  userSetToday,
  userSetStartDay,
  overrideStartDay,
  setOverrideStartDay,
}: StartDayConfirmationSelectionProps) {
  return (
    <QuestionBody footerButtonsHeight={footerButtonsHeight}>
      <OnboardingTitle title={texts.title(userSetToday)} subtitle={texts.subtitle(userSetToday, userSetStartDay)} />
      <AppRadioGroup
        trackingId="Start Day Confirmation"
        stack={false}
        options={options}
        value={overrideStartDay}
        setValue={setOverrideStartDay}
      />
    </QuestionBody>
  );
}
