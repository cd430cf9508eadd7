import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { strings } from '@/text';
import { formatSpeed } from '@/text/units';
import { AppText } from '@/ui/AppText';
import { ANIMATION_DURATION } from '@/ui/motion';
import { ProgressDonutChart } from '@/ui/ProgressDonutChart';
import { SPACING, useThemeColors } from '@/ui/theme';

import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';

/** A smaller one has no room for the large texts. */
const LARGE_RING = 260;
/** A smaller one would run through the seconds. */
const SMALLEST_RING = 150;

/** The seconds of rest that are left, in a ring that empties. */
export function RestTimer({ unit, testID }: { unit: UnitOfMeasurementV2; testID?: string }) {
  const color = useThemeColors().lapColors.slow;
  const [size, setSize] = useState(0);
  const { time, duration, estimatedSpeed } = useRecordTreadmillActivity((recorder) => {
    const duration = recorder.flatSteps[recorder.currentStepIndex]?.durationValue ?? 0;
    return {
      duration,
      time: Math.round(recorder.lapRemainingTime === null ? duration : recorder.lapRemainingTime / 1000),
      estimatedSpeed: recorder.device ? 0 : recorder.paceTarget,
    };
  });
  const texts = strings.recordTreadmillActivity.restTimer;
  const caption = { type: size < LARGE_RING ? 'titleXxs' : 'titleSm', color, maxFontSizeMultiplier: 1.2 } as const;

  return (
    <View
      testID={testID}
      // On a short screen the height is the limit.
      onLayout={({ nativeEvent: { layout } }) => setSize(Math.min(layout.width, layout.height) - SPACING.s32)}
      style={styles.timer}
    >
      {size >= SMALLEST_RING && (
        <View aria-hidden style={styles.ring}>
          <ProgressDonutChart
            initialPercent={100}
            percent={duration ? (time / duration) * 100 : 0}
            size={size}
            lineWidth={SPACING.s16}
            colorOverride={color}
            // A step each second. Gliding all the way would draw every frame of the rest.
            animationDuration={ANIMATION_DURATION.dur200}
          />
        </View>
      )}
      <AppText type={size < LARGE_RING ? 'title3xl' : 'title4xl'} usesTabularNums maxFontSizeMultiplier={1.1}>
        {`${time}s`}
      </AppText>
      <AppText {...caption}>{texts.walkingRest}</AppText>
      <AppText {...caption}>{texts.targetPace(estimatedSpeed ? formatSpeed(estimatedSpeed, unit) : null)}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  timer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute' },
});
