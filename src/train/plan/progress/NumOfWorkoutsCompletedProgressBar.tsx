import { StyleSheet, View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { strings } from '@/text';
import { isActiveDay } from '@/text/calendar';
import { roundToDecimalPlace } from '@/text/numbers';
import { RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { SPACING, useThemeColors } from '@/ui/theme';

import { calculateActualWeeklyDistanceComplete, type DistanceDay } from './distances';
import { ProgressBars } from './ProgressBars';
import { ProgressFigure } from './ProgressFigure';

interface NumOfWorkoutsCompletedProgressBarProps {
  totalDistance?: number | null;
  days?: readonly DistanceDay[] | null;
  uom?: UnitOfMeasurementV2 | null;
  weekSkipped?: boolean | null;
}

/** How much of a week is done, in workouts and in distance. Rest days don't count. */
export function NumOfWorkoutsCompletedProgressBar({
  totalDistance,
  days,
  uom,
  weekSkipped,
}: NumOfWorkoutsCompletedProgressBarProps) {
  const colors = useThemeColors();
  const { workoutsText, workoutsProgress, weeklyDistanceText, weeklyDistanceProgress } = strings.trainWeekDetailScreen;
  const workouts = days?.filter(isActiveDay) ?? [];
  const done = workouts.filter(({ completed }) => completed === true).length;
  const distanceDone = roundToDecimalPlace(calculateActualWeeklyDistanceComplete(days, uom), 1);
  const distance = roundToDecimalPlace(totalDistance ?? 0, 1);
  const isGrey = !!weekSkipped;

  return (
    <View>
      <ProgressBars
        totalSteps={workouts.length}
        progress={done}
        units="workouts"
        completedColor={isGrey ? colors.newGrey : colors.green}
      />
      <View style={styles.figures}>
        <ProgressFigure
          icon="calendarCheck"
          label={workoutsText(done)}
          figure={workoutsProgress(done, workouts.length)}
          isGrey={isGrey}
        />
        <ProgressFigure
          icon="distance"
          label={weeklyDistanceText}
          figure={weeklyDistanceProgress(distanceDone, distance, uom ? RECORD_UNIT_MAP_SHORT[uom] : '')}
          isGrey={isGrey}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: SPACING.s8,
    rowGap: SPACING.s4,
    marginTop: SPACING.s8,
  },
});
