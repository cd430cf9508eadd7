import { View } from 'react-native';

import { Skeleton } from '@/ui/Skeleton';
import { hexWithOpacity, makeStyles, SPACING } from '@/ui/theme';

/** Stands for a plan's row in a list that is still on its way. */
export function PlanSkeletonItem() {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Skeleton width={BADGE} height={BADGE} borderRadius={BADGE / 2} style={styles.badge} />
      <View style={styles.lines}>
        {[180, 140, 200].map((width) => (
          <Skeleton key={width} width={width} height={SPACING.s20} />
        ))}
      </View>
    </View>
  );
}

const BADGE = 52;

const useStyles = makeStyles((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: SPACING.s12,
    padding: SPACING.s16,
    borderRadius: SPACING.s16,
    backgroundColor: hexWithOpacity(colors.shuttleGrey.text, 0.2),
  },
  badge: { marginVertical: SPACING.s16, marginRight: SPACING.s8 },
  lines: { height: 83, justifyContent: 'space-between' },
}));
