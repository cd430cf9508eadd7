import { View } from 'react-native';

import { PROFILE_ICON_SIZES } from '@/ui/ProfileIcon';
import { Skeleton } from '@/ui/Skeleton';
import { hexWithOpacity, makeStyles, SPACING } from '@/ui/theme';

const SIDE = PROFILE_ICON_SIZES.large;

/** Stands for the picture and two labelled rows. */
export function ManageProfileSkeleton() {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <Skeleton width={SIDE} height={SIDE} borderRadius={SIDE / 2} style={styles.picture} />
      {['name', 'email'].map((row) => (
        <View key={row} style={styles.row}>
          <Skeleton width={100} height={SPACING.s20} />
          <Skeleton height={SPACING.s20} />
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  card: {
    gap: SPACING.s12,
    padding: SPACING.s16,
    borderRadius: SPACING.s12,
    backgroundColor: hexWithOpacity(colors.shuttleGrey.text, 0.2),
  },
  picture: { alignSelf: 'center' },
  row: { gap: SPACING.s8, paddingLeft: SPACING.s8 },
}));
