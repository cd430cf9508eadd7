import { type ComponentRef, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import { clock } from '@/platform/clock';
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { PlanUpdateWarningLabel } from '@/running/questions/PlanUpdateWarningLabel';
import { QuestionBody } from '@/running/questions/QuestionBody';
import type { CalendarDay } from '@/services/calendarDay';
import { useTimeout } from '@/services/hooks/useTimeout';
import { useToday } from '@/services/hooks/useToday';
import { strings } from '@/text';
import { RUNNING_SCHEDULE_ARTICLE_ID } from '@/text/constants/articles';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppRadioGroup } from '@/ui/AppRadioGroup';
import { AppSegmentedControl } from '@/ui/AppSegmentedControl';
import { AppText } from '@/ui/AppText';
import { AppTextInput } from '@/ui/AppTextInput';
import { ANIMATION_DELAY } from '@/ui/motion';
import { SPACING, useTheme } from '@/ui/theme';

import { DayField } from '../dates/DayField';
import { later, nextMondayAfter } from '../dates/days';
import { createRaceDayOptions, latestRaceDate } from './raceDayRules';
import type { RaceDayForm } from './useRaceDayForm';

interface RaceDaySelectionProps {
  footerButtonsHeight: number;
  form: RaceDayForm;
  /** "Half Marathon" */
  raceDistanceName: string;
  /** The plan exists: says what an update does to it. */
  isEdit?: boolean;
  planStart?: CalendarDay;
  error?: unknown;
}

const texts = strings.whenRaceDay;

export function RaceDaySelection({
  footerButtonsHeight,
  form,
  raceDistanceName,
  isEdit,
  planStart,
  error,
}: RaceDaySelectionProps) {
  const theme = useTheme();
  const today = useToday();
  const column = useRef<ComponentRef<typeof ScrollView>>(null);
  const scrollTimerRef = useTimeout();
  const [closesPicker, setClosesPicker] = useState(false);
  const { hasRace, name, warning } = form;
  const earliest = nextMondayAfter(today);

  const onShowIosPicker = () => {
    setClosesPicker(false);
    clock.clearTimeout(scrollTimerRef.current);
    // The calendar has to be laid out before it can be scrolled to.
    scrollTimerRef.current = clock.setTimeout(
      () => column.current?.scrollToEnd({ animated: true }),
      ANIMATION_DELAY.dly100,
    );
  };

  return (
    <>
      <QuestionBody ref={column} footerButtonsHeight={footerButtonsHeight} error={error}>
        <OnboardingTitle
          title={texts.title}
          infoText={texts.infoText}
          intercomArticleId={RUNNING_SCHEDULE_ARTICLE_ID}
        />
        <AppSegmentedControl
          theme={theme}
          values={texts.answers}
          selectedIndex={hasRace ? 0 : 1}
          onChange={({ nativeEvent }) => form.setHasRace(nativeEvent.selectedSegmentIndex === 0)}
        />
        <AppText style={styles.explanation}>
          {hasRace ? texts.subtitleRaceDate : texts.subtitle(raceDistanceName)}
        </AppText>
        <ErrorMessage error={error} />
        {hasRace ? (
          <View style={styles.fields}>
            <DayField
              day={form.raceDate}
              onChangeDay={form.onChangeDate}
              min={earliest}
              max={later(earliest, latestRaceDate(today, planStart))}
              placeholder={texts.datePickerPlaceholder}
              error={form.dateMessage}
              forceClose={closesPicker}
              onShowIosPicker={onShowIosPicker}
              onHideIosPicker={() => setClosesPicker(false)}
            />
            <AppTextInput
              value={name.text}
              onChangeText={form.onChangeName}
              onFocus={() => setClosesPicker(true)}
              placeholder={texts.raceNamePlaceholder}
              aria-label={texts.raceNamePlaceholder}
              autoCapitalize="words"
              autoCorrect={false}
              submitBehavior="blurAndSubmit"
              isInvalid={!!name.error}
              errorMessage={name.error}
              hideNetworkError
            />
            {isEdit && <AppText type="bodySm">{texts.updateWarningMsg}</AppText>}
          </View>
        ) : (
          <>
            <AppRadioGroup
              trackingId="Race Day"
              stack={false}
              options={createRaceDayOptions()}
              value={form.raceDay}
              setValue={form.onSetRaceDay}
            />
            {isEdit && <PlanUpdateWarningLabel />}
          </>
        )}
      </QuestionBody>
      <AppAlertModalV2
        type="WARNING"
        isOpen={warning.isOpen}
        onClose={warning.close}
        title={texts.warningModalTitle}
        message={warning.message}
        confirmBtn={{ text: texts.errors.errorConfirmation, onPress: warning.close }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  explanation: { marginVertical: SPACING.s16 },
  fields: { gap: SPACING.s12 },
});
