import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Skeleton } from '@/ui/Skeleton';
import { hexWithOpacity, makeStyles, SPACING } from '@/ui/theme';

export function ActivitySummaryCardSkeleton({ flex = 1, style }: { flex?: number; style?: StyleProp<ViewStyle> }) {
  const styles = useStyles();
  return (
    <View style={[styles.card, { flexGrow: flex }, style]}>
      <Skeleton width={250} height={25} style={styles.name} />
      <View style={styles.figures}>
        {[0, 1, 2].map((column) => (
          <View key={column} style={styles.figure}>
            <Skeleton width="80%" height={17} />
            <Skeleton height={SPACING.s24} />
          </View>
        ))}
      </View>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  card: {
    height: 125,
    marginBottom: SPACING.s12,
    paddingVertical: SPACING.s16,
    paddingHorizontal: SPACING.s20,
    borderRadius: SPACING.s16,
    backgroundColor: hexWithOpacity(colors.shuttleGrey.text, 0.2),
  },
  name: { marginBottom: SPACING.s20 },
  figures: { flexDirection: 'row' },
  figure: { flex: 1, height: 50, marginRight: SPACING.s24, gap: SPACING.s6 },
}));
