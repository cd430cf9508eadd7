/*
 * Asks for the date of birth and sends it to the profile, in both onboarding flows. The two route
 * screens differ only in the flow they name, from which useChain finds the next page. The picked
 * day passes through the age check, and the result decides whether ProfileQuestion gets a save at
 * all, and with it whether Continue can be pressed. Going on, after a save or a skip, hands over
 * the answers that the route brought.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet } from 'react-native';

import { useAddDateOfBirthToUserMutation } from '@/api';
import { dateOfBirthText } from '@/api/dateOfBirth';
import type { OnboardingParamsV1 } from '@/running/questions/answers';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { useAnswer } from '@/running/questions/useAnswer';
import { type CalendarDay, utcDayOf } from '@/services/calendarDay';
import { useToday } from '@/services/hooks/useToday';
import type { ROUTE_DATE_OF_BIRTH, ROUTE_DATE_OF_BIRTH_V1, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppDateTimePicker } from '@/ui/AppDateTimePicker';
import { COLORS_V2, SPACING } from '@/ui/theme';
import { ErrorLabel } from '@/ui/WarningLabel';

import type { Flow } from './chain';
import { isOfAge } from './isOfAge';
import { ProfileQuestion } from './ProfileQuestion';
import { useChain } from './useChain';

export function DateOfBirthScreen({ route }: NativeStackScreenProps<RouteParams, typeof ROUTE_DATE_OF_BIRTH>) {
  return <DateOfBirthQuestion flow="V2" answers={route.params} />;
}

export function DateOfBirthScreenV1({ route }: NativeStackScreenProps<RouteParams, typeof ROUTE_DATE_OF_BIRTH_V1>) {
  return <DateOfBirthQuestion flow="V1" answers={route.params} />;
}

function DateOfBirthQuestion({ flow, answers }: { flow: Flow; answers: OnboardingParamsV1 }) {
  const goOn = useChain(flow, 'dateOfBirth');
  const today = useToday();
  const [picked, setPicked] = useAnswer<CalendarDay | undefined>('dateOfBirth', undefined);
  const [addDateOfBirth] = useAddDateOfBirthToUserMutation();

  // The field shows today until the runner has chosen.
  const day = picked ?? today;
  // Checks the day on show, picked or not, so an untouched field is judged as if the runner were
  // born today.
  const isAllowed = isOfAge(day, today);
  const save = () => addDateOfBirth({ variables: { input: { dateOfBirth: dateOfBirthText(day) } } });

  // A day that fails the check leaves save undefined, which disables Continue but not the skip
  // button of an optional question. The error is held back while the day is today, since an
  // untouched field is no mistake; picking yesterday would show it if the check fails.
  return (
    <ProfileQuestion
      texts={strings.dateOfBirth}
      isOptional={answers.isOptional}
      save={isAllowed ? save : undefined}
      onDone={() => goOn(answers)}
    >
      {(footerButtonsHeight) => (
        <DateOfBirthSelection
          footerButtonsHeight={footerButtonsHeight}
          dateOfBirth={day}
          setDateOfBirth={setPicked}
          dateOfBirthError={isAllowed || day === today ? undefined : strings.dateOfBirth.tooYoung}
        />
      )}
    </ProfileQuestion>
  );
}

interface DateOfBirthSelectionProps {
  footerButtonsHeight: number;
  dateOfBirth: CalendarDay;
  setDateOfBirth: (day: CalendarDay) => void;
  /**
   * When set, it is shown under the field and also turns the field's border red.
   */
  dateOfBirthError?: string;
}

/**
 * A date without a time is read as UTC midnight, which fits the picker's useUTC. Midnight local
 * time in a zone ahead of UTC would still be 31 December 1899 there.
 */
const EARLIEST = new Date('1900-01-01');

function DateOfBirthSelection({
  footerButtonsHeight,
  dateOfBirth,
  setDateOfBirth,
  dateOfBirthError,
}: DateOfBirthSelectionProps) {
  const today = useToday();
  const { title, subtitle, placeholder } = strings.dateOfBirth;
  return (
    <QuestionBody footerButtonsHeight={footerButtonsHeight}>
      <OnboardingTitle title={title} subtitle={subtitle} />
      {/* The app's engine knows only today's time zones, the system's calendar those of back then: days would shift. */}
      <AppDateTimePicker
        useUTC
        placeholder={placeholder}
        date={new Date(dateOfBirth)}
        onChangeDate={(date) => setDateOfBirth(utcDayOf(date))}
        minDate={EARLIEST}
        maxDate={new Date(today)}
        startsOnYear={dateOfBirth === today}
        customBorderRadius={SPACING.s12}
        style={!!dateOfBirthError && styles.refused}
      />
      {!!dateOfBirthError && <ErrorLabel label={dateOfBirthError} style={styles.error} />}
    </QuestionBody>
  );
}

const styles = StyleSheet.create({
  refused: { borderColor: COLORS_V2.secondary.red },
  error: { marginTop: SPACING.s8 },
});
