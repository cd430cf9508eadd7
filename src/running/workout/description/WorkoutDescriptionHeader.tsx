import { StyleSheet, View } from 'react-native';

import { type Day, SpeedUomV2 } from '@/api';
import type { TrackingEvent } from '@/services/analytics';
import { strings } from '@/text';
import { SPEED_UOM_V2_MAP } from '@/text/constants/profile';
import { spoken } from '@/text/spoken';
import { AppPillSegmentedControl } from '@/ui/AppPillSegmentedControl';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

import { copyWorkoutDescriptionToKeyboard, isCopyAllowed } from './copy';

interface SurfaceChoice {
  speedType: SpeedUomV2;
  setSpeedType: (speedType: SpeedUomV2) => void;
}

/** The title line over the steps of a run that belongs to no plan. */
export const WorkoutDescriptionHeader = ({ workout, ...choice }: { workout: Day } & SurfaceChoice) => (
  <DescriptionTitle
    onPressCopy={isCopyAllowed(workout.lockedV3) ? () => void copyWorkoutDescriptionToKeyboard(workout) : undefined}
    choice={choice}
  />
);

interface DescriptionTitleProps {
  onPressCopy?: () => void;
  copyEvent?: TrackingEvent;
  /** Outdoor or treadmill. */
  choice?: SurfaceChoice;
}

const SURFACES = [SpeedUomV2.Outdoor, SpeedUomV2.Treadmill].map((value) => ({ value, label: SPEED_UOM_V2_MAP(value) }));

export function DescriptionTitle({ onPressCopy, copyEvent, choice }: DescriptionTitleProps) {
  const { shuttleGrey } = useThemeColors();
  return (
    <View style={styles.line}>
      {onPressCopy && (
        <AppTouchable aria-label={spoken.copy} hitSlop={HIT_SLOP.s16} onPress={onPressCopy} trackingEvent={copyEvent}>
          <Icon name="copy" color={shuttleGrey.text} />
        </AppTouchable>
      )}
      <AppText type="titleSm" role="heading" style={styles.title}>
        {strings.trainDayDetailScreen.description}
      </AppText>
      {choice && <AppPillSegmentedControl value={choice.speedType} setValue={choice.setSpeedType} options={SURFACES} />}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: SPACING.s4, margin: SPACING.s16 },
  title: { flexGrow: 1 },
});
