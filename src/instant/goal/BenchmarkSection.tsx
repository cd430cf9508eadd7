import { StyleSheet, View } from 'react-native';

import type { EstimatedRaceTimeTypeV2 } from '@/api/enums';
import { PB_ICON_MAP } from '@/running/personalBests/badges';
import { ESTIMATED_RACE_TIME_PB_MAP } from '@/running/personalBests/tables';
import { strings } from '@/text';
import { ESTIMATED_RACE_TIME_TYPE_MAP } from '@/text/constants/profile';
import { getTimeStringFromSeconds } from '@/text/time';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

import { Caption, CardFrame } from './cardParts';
import type { PlanBenchmark } from './rules';

const texts = strings.instantWorkouts.configureGoalScreen;

const CAPTIONS = { noPlan: texts.benchmarkNoPlanTitle, inactive: texts.benchmarkInactiveTitle };

interface BenchmarkSectionProps extends Pick<PlanBenchmark, 'missing' | 'time' | 'type'> {
  onPress: () => void;
}

/** The race time that sets the workout's pace, and where it comes from. */
export const BenchmarkSection = ({ missing, time, type, onPress }: BenchmarkSectionProps) => (
  <>
    <Caption>{missing ? CAPTIONS[missing] : texts.benchmarkTitle}</Caption>
    <BenchmarkPreviewCard
      estimatedRaceTime={time ? getTimeStringFromSeconds(time) : undefined}
      estimatedRaceTimeType={type}
      onPress={onPress}
    />
  </>
);

interface BenchmarkPreviewCardProps {
  estimatedRaceTime?: string;
  estimatedRaceTimeType?: EstimatedRaceTimeTypeV2;
  onPress: () => void;
}

function BenchmarkPreviewCard({ estimatedRaceTime, estimatedRaceTimeType: type, onPress }: BenchmarkPreviewCardProps) {
  const { burntSienna, codBlack, shuttleGrey } = useThemeColors();
  const label = { type: 'labelBoldSm', textTransform: 'uppercase', color: shuttleGrey.text } as const;
  return (
    <CardFrame>
      <AppTouchable onPress={onPress} style={styles.row}>
        {type && estimatedRaceTime ? (
          <>
            {PB_ICON_MAP(ESTIMATED_RACE_TIME_PB_MAP[type], 'xsmall')}
            <View style={styles.texts}>
              <View style={styles.labels}>
                <AppText {...label}>{texts.currentEstimated}</AppText>
                <AppText {...label} color={burntSienna}>
                  {ESTIMATED_RACE_TIME_TYPE_MAP(type)}
                </AppText>
                <AppText {...label}>{texts.time}</AppText>
              </View>
              <AppText type="titleMd">{estimatedRaceTime}</AppText>
            </View>
            <Icon name="chevronRight" color={codBlack} />
          </>
        ) : (
          <>
            <Icon name="stopwatch" size={SPACING.s32} color={burntSienna} />
            <View style={styles.texts}>
              <AppText type="titleXs">{texts.noBenchmarkSet}</AppText>
              <AppText type="bodySm" color={shuttleGrey.text}>
                {texts.benchmarkPrompt}
              </AppText>
            </View>
            <Icon name="plus" color={codBlack} />
          </>
        )}
      </AppTouchable>
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s12, padding: SPACING.s16 },
  texts: { flex: 1, gap: SPACING.s2 },
  labels: { flexDirection: 'row', flexWrap: 'wrap', columnGap: SPACING.s4 },
});
