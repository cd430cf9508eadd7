import { View } from 'react-native';

import { Skeleton } from '@/ui/Skeleton';
import { hexWithOpacity, makeStyles, SPACING } from '@/ui/theme';

const ICON = 60;

export function AbilityScreenSkeletons() {
  const styles = useStyles();
  return (
    <View aria-busy style={styles.list}>
      <AbilitySelectionSkeleton />
      <AbilitySelectionSkeleton />
      <AbilitySelectionSkeleton />
      <AbilitySelectionSkeleton />
    </View>
  );
}

function AbilitySelectionSkeleton() {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <Skeleton width={ICON} height={ICON} borderRadius={ICON / 2} />
      <View style={styles.texts}>
        <Skeleton width={SPACING.s100} height={SPACING.s24} />
        <Skeleton height={SPACING.s28} />
      </View>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  list: { gap: SPACING.s12 },
  card: {
    flexDirection: 'row',
    gap: SPACING.s16,
    padding: SPACING.s16,
    borderRadius: SPACING.s12,
    backgroundColor: hexWithOpacity(colors.shuttleGrey.text, 0.2),
  },
  texts: { flex: 1, gap: SPACING.s8 },
}));
