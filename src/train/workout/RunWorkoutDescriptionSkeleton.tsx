import { View } from 'react-native';

import { Skeleton } from '@/ui/Skeleton';
import { hexWithOpacity, makeStyles, SPACING } from '@/ui/theme';

/** Stands in for a run's steps while they load. */
export function RunWorkoutDescriptionSkeleton() {
  const styles = useStyles();
  return (
    <View style={styles.box}>
      <Skeleton width={SPACING.s80} height={SPACING.s12} />
      <Skeleton height={SPACING.s48} />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  box: {
    gap: SPACING.s12,
    marginHorizontal: SPACING.s16,
    marginBottom: SPACING.s12,
    padding: SPACING.s16,
    borderRadius: SPACING.s12,
    backgroundColor: hexWithOpacity(colors.shuttleGrey.text, 0.2),
  },
}));
