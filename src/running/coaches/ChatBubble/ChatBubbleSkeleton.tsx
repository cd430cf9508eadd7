import { View } from 'react-native';

import { Skeleton } from '@/ui/Skeleton';
import { hexWithOpacity, makeStyles, SPACING } from '@/ui/theme';

/** Stands for a comment that is still on its way. */
export function ChatBubbleSkeleton() {
  const styles = useStyles();
  return (
    <View style={styles.box}>
      <Skeleton width={70} height={21} style={styles.title} />
      <Skeleton height={63} style={styles.first} />
      <Skeleton height={105} />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  box: {
    // Where the bubble's shadow leaves it.
    marginTop: SPACING.s4,
    marginHorizontal: SPACING.s8,
    marginBottom: SPACING.s12,
    padding: SPACING.s12,
    borderRadius: SPACING.s12,
    backgroundColor: hexWithOpacity(colors.shuttleGrey.text, 0.2),
  },
  title: { marginBottom: SPACING.s4 },
  first: { marginBottom: SPACING.s16 },
}));
