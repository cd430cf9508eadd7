import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { ActivityType, type RunType } from '@/api';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, hexWithOpacity, HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';
import { WORKOUT_COLOR_MAP } from '@/ui/theme/workoutColors';
import { WorkoutTypeIcon } from '@/ui/WorkoutTypeIcon';

import { AnimatedBorder } from './AnimatedBorder';

export const ANALYSING_BUTTON_SIZE = { width: 145, height: 28 };

const { aiBurntSienna, aiNeptune } = COLORS_V2.secondary;
const { transparent } = COLORS_V2.primary;
const RING_COLORS = [aiBurntSienna, aiNeptune, transparent, transparent] as const;
const RING = SPACING.s2;
const ICON = SPACING.s16;

const tinted = (color: string) => ({ backgroundColor: hexWithOpacity(color, 0.3) });

const RunTypeIcon = ({ runType }: { runType: RunType }) => (
  <WorkoutTypeIcon activityType={ActivityType.Run} runType={runType} width={ICON} fill={useThemeColors().codBlack} />
);

export function AnalysingRunType() {
  const { background, codBlack } = useThemeColors();
  return (
    <AnimatedBorder sliderHeight={RING} sliderGradientColors={RING_COLORS} innerContainerColor={background}>
      <View role="status" style={[styles.row, styles.analysing]}>
        <Icon name="run" size={ICON} color={codBlack} />
        <AppText type="bodySmBold" style={styles.grows}>
          {strings.activitySummary.analyzing}
        </AppText>
        <Icon name="sparkle" size={SPACING.s24} color={aiBurntSienna} />
      </View>
    </AnimatedBorder>
  );
}

export function AddRunTypeButton({ onPress }: { onPress: () => void }) {
  const { background, burntSienna, codBlack } = useThemeColors();
  return (
    <AppTouchable
      hitSlop={HIT_SLOP.s16}
      onPress={onPress}
      style={[styles.row, styles.chip, styles.add, tinted(background), { borderColor: burntSienna }]}
    >
      <Icon name="plus" size={ICON} color={codBlack} />
      <AppText type="bodySmBold">{strings.activitySummary.addRunType}</AppText>
    </AppTouchable>
  );
}

export function SuggestedRunTypeButton({
  predictedRunType,
  onPress,
}: {
  predictedRunType: RunType;
  onPress: () => void;
}) {
  return (
    <AppTouchable
      hitSlop={HIT_SLOP.s16}
      onPress={onPress}
      style={[styles.row, styles.chip, styles.suggested, tinted(WORKOUT_COLOR_MAP(predictedRunType))]}
    >
      <RunTypeIcon runType={predictedRunType} />
      <AppText type="bodySmBold">{strings.runTitle(predictedRunType) + strings.activitySummary.suggested}</AppText>
      <View style={styles.mark}>
        <Icon name="sparkle" size={SPACING.s20} color={aiBurntSienna} />
      </View>
    </AppTouchable>
  );
}

export function RunTypeSelectionButton({ currentRunType, onPress }: { currentRunType: RunType; onPress: () => void }) {
  const { codBlack } = useThemeColors();
  return (
    <AppTouchable onPress={onPress} style={[styles.row, styles.chip, tinted(WORKOUT_COLOR_MAP(currentRunType))]}>
      <RunTypeIcon runType={currentRunType} />
      <AppText type="bodySmBold">{strings.runTitle(currentRunType)}</AppText>
      <Icon name="chevronDown" size={ICON} color={codBlack} />
    </AppTouchable>
  );
}

export function RunTypeWithIcon({ runType, style }: { runType: RunType; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.row, styles.label, tinted(WORKOUT_COLOR_MAP(runType)), style]}>
      <RunTypeIcon runType={runType} />
      <AppText type="buttonXs">{strings.runTitle(runType)}</AppText>
    </View>
  );
}

const { width, height } = ANALYSING_BUTTON_SIZE;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4 },
  chip: { height, paddingHorizontal: SPACING.s8, borderRadius: SPACING.s2 },
  analysing: {
    minWidth: width - 2 * RING,
    height: height - 2 * RING,
    paddingLeft: SPACING.s6,
    paddingRight: SPACING.s2,
  },
  grows: { flexGrow: 1 },
  add: { minWidth: width, justifyContent: 'center', borderRadius: SPACING.s4, borderWidth: 1 },
  suggested: { paddingRight: 0, borderRadius: SPACING.s4 },
  mark: { width: height, alignItems: 'center' },
  label: { padding: SPACING.s8, borderRadius: SPACING.s2 },
});
