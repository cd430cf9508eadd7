import { View } from 'react-native';

import { Skeleton } from '@/ui/Skeleton';
import { hexWithOpacity, makeStyles, SPACING } from '@/ui/theme';

const AVATAR_SIZE = 88;
const ROWS = [1, 2, 3, 4, 5, 6];

/** Stands in for a page of settings under a picture and a name. */
export function AccountInfoCardSkeleton() {
  const styles = useStyles();
  return (
    <View style={styles.page}>
      <View style={[styles.card, styles.profile]}>
        <Skeleton width={AVATAR_SIZE} height={AVATAR_SIZE} borderRadius={AVATAR_SIZE / 2} />
        <Skeleton height={36} />
        <Skeleton height={32} />
      </View>
      {ROWS.map((row) => (
        <View key={row} style={styles.card}>
          <Skeleton width={36} height={16} />
          <Skeleton width="50%" height={24} />
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  page: { gap: SPACING.s12 },
  card: {
    gap: SPACING.s8,
    padding: SPACING.s16,
    borderRadius: SPACING.s12,
    backgroundColor: hexWithOpacity(colors.shuttleGrey.text, 0.2),
  },
  profile: { width: '50%', alignSelf: 'center', alignItems: 'center' },
}));
