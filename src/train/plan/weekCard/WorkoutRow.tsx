import { StyleSheet, View } from 'react-native';

import { DAYS_OF_WEEK_MAP, DAYS_OF_WEEK_SHORT_MAP } from '@/text/constants/days';
import { spoken } from '@/text/spoken';
import { AppText } from '@/ui/AppText';
import { SPACING, useThemeColors } from '@/ui/theme';
import { WorkoutIcon } from '@/ui/WorkoutIcon';

import type { DayRow } from './dayRows';

interface WorkoutRowProps {
  row: DayRow;
  /** Leaves the marks out until the server has answered. */
  isReopening: boolean;
}

/** What one weekday of the week holds. */
export function WorkoutRow({ row, isReopening }: WorkoutRowProps) {
  const colors = useThemeColors();
  const isDone = !isReopening && !!row.completed;
  const isSkipped = !isReopening && !!row.skipped;
  const state = isDone ? spoken.done : isSkipped && spoken.skipped;
  return (
    <View
      accessible
      role="group"
      aria-label={[DAYS_OF_WEEK_MAP[row.day], ...row.titles, state].filter(Boolean).join(', ')}
      style={styles.row}
    >
      <WorkoutIcon
        runType={row.runType}
        strengthType={row.strengthTypeV2 ?? row.strengthType}
        pilates={'pilatesTitle' in row}
        mobility={'mobilityTitle' in row}
        completed={isDone}
        skipped={isSkipped}
      />
      <AppText type="bodySm" color={colors.shuttleGrey.text} maxFontSizeMultiplier={MAX_SCALE} style={styles.day}>
        {DAYS_OF_WEEK_SHORT_MAP[row.day]}
      </AppText>
      {/* As one text, which is the same again when only the workouts' locks have changed. */}
      <AppText type="bodySm" style={styles.titles}>
        {row.titles.join('\n')}
      </AppText>
    </View>
  );
}

/** The short names share one column. */
const MAX_SCALE = 1.3;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: SPACING.s4 },
  day: { width: SPACING.s48, marginTop: SPACING.s2 },
  titles: { flex: 1, marginTop: SPACING.s2 },
});
