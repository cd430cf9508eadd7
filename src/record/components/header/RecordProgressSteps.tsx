import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { ActivityLap } from '@/running/recording/model';
import { type FlattenedStep, stepIsOpenStepCountdown } from '@/running/workout/steps';
import { SPACING, useTheme } from '@/ui/theme';

import type { RecordHeaderProps } from './figures';
import { getColorForStep } from './stepColor';

interface RecordProgressStepsProps {
  flatSteps: readonly FlattenedStep[];
  currentStepIndex: number;
  WithProgress: RecordHeaderProps['WithProgress'];
  /** In m/s; a step that was run far slower turns blue. */
  averageWorkoutSpeed: number;
  laps: readonly ActivityLap[];
}

const MARGINS = 4;
const NARROWEST = 4;

/** One segment for each step of the workout; the current one is wide and fills up. */
export function RecordProgressSteps({
  flatSteps,
  currentStepIndex,
  WithProgress,
  averageWorkoutSpeed,
  laps,
}: RecordProgressStepsProps) {
  const theme = useTheme();
  const barWidth = useWindowDimensions().width - 2 * SPACING.s16;
  const colors = lapsOfSteps(flatSteps, laps).map((lap, index) =>
    getColorForStep(flatSteps[index], theme, averageWorkoutSpeed, lap?.averageSpeed),
  );
  const current = colors[currentStepIndex];
  // Many steps share the room that the margins leave.
  const marginHorizontal = Math.min(MARGINS, barWidth / flatSteps.length / 2) / 2;
  const segments = colors.map((backgroundColor, index) => (
    <View
      key={index}
      style={[styles.segment, { backgroundColor, marginHorizontal }, index > currentStepIndex && styles.faint]}
    />
  ));
  const before = segments.slice(0, currentStepIndex);
  const after = segments.slice(currentStepIndex + 1);

  return (
    <View style={styles.bar}>
      {before}
      {current && (
        <View style={[styles.current, { width: currentSegmentWidth(barWidth, flatSteps.length), marginHorizontal }]}>
          <View style={[styles.track, styles.faint, { backgroundColor: current }]} />
          <WithProgress>
            {(percentage) => (
              // Moved in rather than widened, which would lay the whole screen out anew.
              <View
                style={[
                  styles.track,
                  { backgroundColor: current, transform: [{ translateX: `${percentage - 100}%` }] },
                ]}
              />
            )}
          </WithProgress>
        </View>
      )}
      {after}
    </View>
  );
}

/** An open step and its countdown are recorded as one lap, which is the open step's. */
function lapsOfSteps(steps: readonly FlattenedStep[], laps: readonly ActivityLap[]) {
  let next = 0;
  return steps.map((step) => (stepIsOpenStepCountdown(step) ? undefined : laps[next++]));
}

/** Half the bar, for as long as the other segments stay wide enough to be seen. */
export function currentSegmentWidth(barWidth: number, stepCount: number): number {
  if (stepCount <= 1) return barWidth;
  const share = (barWidth / 2 - MARGINS * stepCount) / stepCount;
  return share >= NARROWEST ? barWidth / 2 : Math.max(NARROWEST, barWidth - (MARGINS + NARROWEST) * stepCount);
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 5, marginTop: SPACING.s12 },
  segment: { flex: 1, height: 4, borderRadius: 2 },
  current: { height: 5, borderRadius: 2, overflow: 'hidden' },
  track: { position: 'absolute', width: '100%', height: '100%', borderRadius: 2 },
  faint: { opacity: 0.5 },
});
