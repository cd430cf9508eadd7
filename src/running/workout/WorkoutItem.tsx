import type { RunType } from '@/api/enums';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';
import { WorkoutIcon } from '@/ui/WorkoutIcon';

interface WorkoutItemProps {
  runType: RunType;
  onPress: (runType: RunType) => void;
}

/** A type of run, which a press explains. */
export function WorkoutItem({ runType, onPress }: WorkoutItemProps) {
  const styles = useStyles();
  const { newGrey } = useThemeColors();
  return (
    <AppTouchable
      onPress={() => onPress(runType)}
      trackingEvent={{ name: 'Workout Item Pressed', properties: { type: runType } }}
      style={styles.row}
    >
      <WorkoutIcon runType={runType} />
      <AppText type="bodyMd" style={styles.title}>
        {strings.runTitle(runType)}
      </AppText>
      <Icon name="chevronRight" size={SPACING.s16} color={newGrey} />
    </AppTouchable>
  );
}

const useStyles = makeStyles((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s12,
    marginBottom: SPACING.s8,
    padding: SPACING.s16,
    borderRadius: SPACING.s12,
    backgroundColor: colors.white,
  },
  title: { flex: 1 },
}));
