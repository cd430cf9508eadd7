import { View } from 'react-native';

import { Skeleton } from '@/ui/Skeleton';
import { hexWithOpacity, makeStyles, SPACING } from '@/ui/theme';

/** Stands for a plan card that is still on its way: badge, title, length, tagline and button. */
export function PlanCarouselSkeletonCard() {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <Skeleton width={173} style={styles.badge} />
      <Skeleton width={154} height={38} />
      <Skeleton width={200} height={24} />
      <Skeleton height={63} />
      <Skeleton width={110} height={34} style={styles.button} />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  card: {
    flex: 1,
    gap: SPACING.s4,
    marginHorizontal: SPACING.s16,
    marginBottom: SPACING.s24,
    padding: SPACING.s16,
    borderRadius: SPACING.s16,
    backgroundColor: hexWithOpacity(colors.shuttleGrey.text, 0.2),
  },
  badge: { flex: 1, alignSelf: 'center', marginVertical: SPACING.s16 },
  button: { marginTop: SPACING.s16 },
}));
