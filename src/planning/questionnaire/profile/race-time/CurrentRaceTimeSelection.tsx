import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { EstimatedRaceTimeTypeV2 } from '@/api/enums';
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { PlanUpdateWarningLabel } from '@/running/questions/PlanUpdateWarningLabel';
import { QuestionBody } from '@/running/questions/QuestionBody';
import type { createCurrentRaceTimeOptions } from '@/running/questions/raceTime';
import { ExperimentFlag, useFeatureFlags } from '@/services/flags';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import { strings } from '@/text';
import { ESTIMATED_CURRENT_RACE_TIME_ARTICLE_ID } from '@/text/constants/articles';
import { AppPillGroup } from '@/ui/AppPillGroup';
import { AppText, FONT_WEIGHTS } from '@/ui/AppText';
import { AppTimePicker } from '@/ui/AppTimePicker';
import { SPACING, useThemeColors } from '@/ui/theme';

import { whatsYourRaceTimeScreenTestIDs } from '../testIDs';
import { type RaceTime, withType } from './useRaceTimeChoice';
import { useWordColors } from './wordColors';

interface CurrentRaceTimeSelectionProps {
  footerButtonsHeight: number;
  options: ReturnType<typeof createCurrentRaceTimeOptions>;
  raceTime: RaceTime;
  setRaceTime: (raceTime: RaceTime) => void;
  /** Asks for a time to aim at, and for no distance. */
  isC25k?: boolean;
  /** In kilometres. */
  distanceGoal?: number;
  error?: unknown;
  displayUpdateWarning?: boolean;
  displayAdditionalInfo?: boolean;
}

/** Kilometres. Below this goal, a marathon time is a poor guide. */
const SHORT_GOAL = 10;

export function CurrentRaceTimeSelection({
  footerButtonsHeight,
  options,
  raceTime,
  setRaceTime,
  isC25k,
  distanceGoal,
  error,
  displayUpdateWarning,
  displayAdditionalInfo,
}: CurrentRaceTimeSelectionProps) {
  const texts = strings.whatsYourRaceTime;
  const colors = useThemeColors();
  const { primaryColor, secondaryColor } = useWordColors();
  const hasRendered = useHasRendered();
  // The picker takes a time only when it is made.
  const [pickerKey, setPickerKey] = useState(0);

  const { type } = raceTime;
  const chooseType = (chosen: EstimatedRaceTimeTypeV2) => {
    const next = withType(raceTime, chosen);
    if (next.hour !== raceTime.hour) setPickerKey(pickerKey + 1);
    setRaceTime(next);
  };

  return (
    <QuestionBody
      footerButtonsHeight={footerButtonsHeight}
      error={error}
      contentContainerStyle={{ paddingBottom: footerButtonsHeight + SPACING.s56 }}
    >
      <OnboardingTitle
        title={texts.title}
        experimentWord={texts.experimentWord}
        isChangeTextColourExperiment={primaryColor}
        infoText={texts.infoText}
        intercomArticleId={ESTIMATED_CURRENT_RACE_TIME_ARTICLE_ID}
        style={styles.title}
      />
      <ErrorMessage error={error} />
      <View style={styles.column}>
        {isC25k ? (
          <AppText>{texts.raceTimeDescriptionC25K}</AppText>
        ) : (
          <>
            {displayAdditionalInfo && <AppText>{texts.raceTimeDescriptionEditScreen}</AppText>}
            <Description wordColor={secondaryColor} />
            <View style={styles.fullWidth}>
              <AppPillGroup
                trackingId="Race Time Type"
                padding={SPACING.s8}
                options={options}
                value={type}
                setValue={chooseType}
                pillBackground={colors.white}
                style={styles.pills}
              />
            </View>
          </>
        )}
        {type === 'MARATHON' && !!distanceGoal && distanceGoal < SHORT_GOAL && (
          <AppText color={colors.burntSienna} textAlign="center">
            {texts.chooseWarning}
          </AppText>
        )}
        <Statement raceTime={raceTime} isC25k={isC25k} />
        {hasRendered && (
          <AppTimePicker
            key={pickerKey}
            parsedTime={raceTime}
            type={type}
            color={colors.codBlack}
            onChange={(hour, minute, second) => setRaceTime({ type, hour, minute, second })}
          />
        )}
        {displayUpdateWarning && <PlanUpdateWarningLabel />}
      </View>
    </QuestionBody>
  );
}

function Description({ wordColor }: { wordColor?: string }) {
  const { evaluateExperimentFlag } = useFeatureFlags();
  const { part1, boldText, part2 } = strings.whatsYourRaceTime.raceTimeDescriptionGeneric;
  return (
    <AppText>
      {part1}
      <AppText color={wordColor} style={styles.heavy}>
        {boldText}
      </AppText>
      {part2(evaluateExperimentFlag({ flag: ExperimentFlag.CHANGE_COLOUR_OF_TEXT_IN_ONBOARDING }))}
    </AppText>
  );
}

function Statement({
  raceTime: { type, hour, minute, second },
  isC25k,
}: Pick<CurrentRaceTimeSelectionProps, 'raceTime' | 'isC25k'>) {
  const colors = useThemeColors();
  const { timeTitle, timeTitleC25k } = strings.whatsYourRaceTime;
  const words = (isC25k ? timeTitleC25k : timeTitle)(type, hour, minute, second);
  return (
    <AppText
      type="titleSm"
      textAlign="center"
      testID={whatsYourRaceTimeScreenTestIDs.iRunText}
      style={[styles.extraBold, styles.statement]}
    >
      {words.iRun}
      <AppText type="titleSm" color={colors.burntSienna} style={styles.extraBold}>
        {words.distance}
      </AppText>
      {words.in}
      {words.time}
    </AppText>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: SPACING.s8 },
  column: { gap: SPACING.s16 },
  // On a small phone the fourth distance reaches into the margin.
  fullWidth: { marginHorizontal: -SPACING.s16 },
  pills: { paddingHorizontal: SPACING.s16 },
  statement: { marginTop: SPACING.s16 },
  heavy: { fontFamily: 'Inter-Bold', fontWeight: FONT_WEIGHTS.heavy },
  extraBold: { fontFamily: 'Manrope-ExtraBold', fontWeight: FONT_WEIGHTS.extraBold },
});
