import { StyleSheet, View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';

import { ActivityType, type RunType } from '@/api/enums';
import { strings } from '@/text';
import { ANIMATION_DURATION } from '@/ui/motion';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { SPACING } from '@/ui/theme';

import { CreateInstantWorkoutButton } from './CreateInstantWorkoutButton';
import { RecordBanner, RecordBannerType } from './RecordBanner';

interface RecordActivityPopupBannersProps {
  /** Without it only the warning of an old phone shows. */
  canDisplay: boolean;
  isOpenStep: boolean;
  isWarmup: boolean;
  isOldAndroid?: boolean;
  isTrackIntervals?: boolean;
  /** The treadmill's deck tilts for the next step. */
  isInclinePrepared?: boolean;
  isGpsEnabled?: boolean;
  isLowGpsAccuracy?: boolean;
  handlePoorGpsAccuracyIconPress?: () => void;
  handleTrackIntervalsIconPress?: () => void;
  /** The chip shows with both of these. */
  onPressCreateWorkout?: () => void;
  onClearWorkout?: () => void;
  /** Of the workout in the recorder. */
  runType?: RunType | null;
  runTitle?: string | null;
}

const CHIP_MOVES = LinearTransition.duration(ANIMATION_DURATION.dur100);

/** Notices of what may spoil the run or surprise the runner, and under them the chip that adds a workout. */
export function RecordActivityPopupBanners({
  canDisplay,
  isOpenStep,
  isWarmup,
  isOldAndroid,
  isTrackIntervals,
  isInclinePrepared,
  isGpsEnabled,
  isLowGpsAccuracy,
  handlePoorGpsAccuracyIconPress,
  handleTrackIntervalsIconPress,
  onPressCreateWorkout,
  onClearWorkout,
  runType,
  runTitle,
}: RecordActivityPopupBannersProps) {
  const texts = strings.recordActivity;
  const mayWarn = canDisplay && !isOldAndroid;
  return (
    <View style={styles.stack}>
      {mayWarn && isLowGpsAccuracy && isGpsEnabled && (
        <Notice text={texts.poorGpsBanner} onPress={handlePoorGpsAccuracyIconPress} />
      )}
      {isOldAndroid && <Notice text={texts.oldAndroidBanner} onPress={handlePoorGpsAccuracyIconPress} />}
      {mayWarn && isTrackIntervals && (
        <Notice text={texts.trackIntervalBanner} onPress={handleTrackIntervalsIconPress} />
      )}
      {canDisplay && isInclinePrepared && <Notice text={strings.recordFeedback.speakPrepareIncline} />}
      {canDisplay && isOpenStep && !isTrackIntervals && (
        <Notice text={isWarmup ? texts.openStepWarmupBanner : texts.openStepBanner} />
      )}
      {onPressCreateWorkout && onClearWorkout && (
        <Animated.View layout={CHIP_MOVES} style={styles.chip}>
          <SkiaShadow type="card" canvasRadius={SPACING.s16}>
            <CreateInstantWorkoutButton
              currentActivity={runType && runTitle ? { activityType: ActivityType.Run, runType, runTitle } : undefined}
              onCreateWorkout={onPressCreateWorkout}
              onClearWorkout={onClearWorkout}
            />
          </SkiaShadow>
        </Animated.View>
      )}
    </View>
  );
}

const Notice = (props: { text: string; onPress?: () => void }) => (
  <RecordBanner {...props} type={RecordBannerType.GREY} rounded animated style={styles.notice} />
);

const styles = StyleSheet.create({
  stack: { pointerEvents: 'box-none' },
  notice: { marginTop: SPACING.s8 },
  chip: { alignSelf: 'center', marginHorizontal: SPACING.s8 },
});
