import { StyleSheet } from 'react-native';

import type { DaysOfWeek } from '@/api/enums';
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { PlanUpdateWarningLabel } from '@/running/questions/PlanUpdateWarningLabel';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { strings } from '@/text';
import { RUNNING_SCHEDULE_ARTICLE_ID } from '@/text/constants/articles';
import { AppRadioGroup, type AppRadioOption } from '@/ui/AppRadioGroup';
import { AppText } from '@/ui/AppText';
import { SPACING, useThemeColors } from '@/ui/theme';

interface DaysAvailableSelectionProps {
  footerButtonsHeight: number;
  options: AppRadioOption<DaysOfWeek>[];
  runsPerWeek?: number;
  /** In the order in which they were ticked. */
  daysArray: DaysOfWeek[];
  setDaysArray: (days: DaysOfWeek[]) => void;
  error?: unknown;
  displayUpdateWarning?: boolean;
}

export function DaysAvailableSelection({
  footerButtonsHeight,
  options,
  runsPerWeek,
  daysArray,
  setDaysArray,
  error,
  displayUpdateWarning,
}: DaysAvailableSelectionProps) {
  const colors = useThemeColors();
  const { title, subtitle, infoText, mustSelectXDays } = strings.whatDays;

  const toggle = (day: DaysOfWeek) =>
    setDaysArray(daysArray.includes(day) ? daysArray.filter((ticked) => ticked !== day) : [...daysArray, day]);

  return (
    <QuestionBody footerButtonsHeight={footerButtonsHeight} error={error} separator>
      <OnboardingTitle
        title={title}
        infoText={infoText}
        intercomArticleId={RUNNING_SCHEDULE_ARTICLE_ID}
        style={styles.title}
      />
      <AppText type="bodySm">{subtitle}</AppText>
      <AppText type="bodySmBold" color={colors.burntSienna} style={styles.hint}>
        {mustSelectXDays(runsPerWeek)}
      </AppText>
      <ErrorMessage error={error} />
      <AppRadioGroup trackingId="What Days" stack={false} options={options} value={daysArray} setValue={toggle} />
      {displayUpdateWarning && <PlanUpdateWarningLabel />}
    </QuestionBody>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: SPACING.s8 },
  hint: { marginTop: 10, marginBottom: SPACING.s24 },
});
