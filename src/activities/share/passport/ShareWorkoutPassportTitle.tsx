import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RunType } from '@/api';
import { PlanIcon } from '@/running/plan/look/PlanIcon';
import { strings } from '@/text';
import { AppText, TEXT_TYPES } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, SPACING, type Themes, useThemeColors } from '@/ui/theme';

import { CardTitle } from '../card/CardTitle';
import type { ShareCardData } from '../vocabulary';

interface ShareWorkoutPassportTitleProps {
  shareData: ShareCardData;
  themeOverride: Themes;
  onChangeTitle?: (title: string) => void;
}

const { lineHeight, fontSize } = TEXT_TYPES.bodyXs;
const ONE_LINE = lineHeight + SPACING.s8;

/** The run's name, with the plan that it belongs to. */
export function ShareWorkoutPassportTitle({ shareData, themeOverride, onChangeTitle }: ShareWorkoutPassportTitleProps) {
  const { codBlack, burntSienna } = useThemeColors(themeOverride);
  const { planLength, weekIndex, planName, activityTitle, linkedPlan, runType, workoutDistanceFormatted } = shareData;
  // A plan's name that takes two lines is written smaller: its height is known only once it has been laid out.
  const [planNameHeight, setPlanNameHeight] = useState<number>();
  const isMeasured = planNameHeight !== undefined;
  const isLong = isMeasured && planNameHeight > ONE_LINE;

  const hasRunType = !planName && !!runType && runType !== RunType.FreeRun;

  return (
    <View style={styles.row}>
      <View style={styles.titles}>
        {!!planLength && !!weekIndex && (
          <View style={styles.progress}>
            <Icon name="plan" size={14} color={burntSienna} />
            <AppText type="labelXs" color={codBlack} textTransform="uppercase" allowFontScaling={false}>
              {strings.shareWorkoutScreen.planProgress(weekIndex, planLength)}
            </AppText>
          </View>
        )}
        {(!planName || isMeasured) && (
          <CardTitle
            title={activityTitle}
            type="titleXs"
            color={codBlack}
            numberOfLines={planName || hasRunType ? 1 : 2}
            onChangeTitle={onChangeTitle}
          />
        )}
        {!!planName && (
          <AppText
            type="bodyXs"
            color={isMeasured ? codBlack : COLORS_V2.primary.transparent}
            numberOfLines={2}
            allowFontScaling={false}
            onLayout={({ nativeEvent }) => setPlanNameHeight((known) => known ?? nativeEvent.layout.height)}
            style={[styles.medium, isLong && styles.smaller]}
          >
            {planName}
          </AppText>
        )}
        {hasRunType && (
          <AppText type="bodyXs" color={codBlack} allowFontScaling={false} style={styles.semiBold}>
            {[strings.runTitle(runType), workoutDistanceFormatted].filter(Boolean).join(' • ')}
          </AppText>
        )}
      </View>
      {linkedPlan?.color && linkedPlan.iconText && (
        <PlanIcon
          size="xsmall"
          iconText={linkedPlan.iconText}
          color={linkedPlan.color}
          raceImage={shareData.raceImage}
          raceImageUrl={shareData.raceImageUrl}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACING.s4,
    padding: SPACING.s8,
  },
  titles: { flex: 1 },
  progress: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4 },
  medium: { fontFamily: 'Inter-Medium', fontWeight: '500' },
  semiBold: { fontFamily: 'Inter-SemiBold', fontWeight: '600' },
  smaller: { fontSize: fontSize - 2, lineHeight: lineHeight - 2 },
});
