import { View } from 'react-native';

import { Skeleton } from '@/ui/Skeleton';
import { hexWithOpacity, makeStyles, SPACING } from '@/ui/theme';

/** Stands in for a card of workouts that is still loading. */
export function WorkoutOverviewSkeletonItem() {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <Skeleton width={60} height={24} />
      <Skeleton width={157} height={21} />
      <Skeleton width={200} height={21} />
      <Skeleton width={200} height={21} />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  card: {
    gap: SPACING.s8,
    padding: SPACING.s16,
    borderRadius: SPACING.s16,
    backgroundColor: hexWithOpacity(colors.shuttleGrey.text, 0.2),
  },
}));
