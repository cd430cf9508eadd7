import { Animated } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppText } from '@/ui/AppText';
import { makeStyles, SPACING } from '@/ui/theme';

interface FadingHeaderProps {
  title: string;
  /** How far the page has been scrolled. */
  offset: Animated.Value;
  noInset?: boolean;
}

/** Takes over a page's title once that is scrolled away. */
export function FadingHeader({ title, offset, noInset }: FadingHeaderProps) {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  const opacity = offset.interpolate({ inputRange: [100, 200], outputRange: [0, 1], extrapolate: 'clamp' });
  return (
    <Animated.View aria-hidden style={[styles.bar, { opacity, paddingTop: noInset ? 0 : top }]}>
      <AppText type="titleSm" textAlign="center" numberOfLines={1} style={styles.title}>
        {title}
      </AppText>
    </Animated.View>
  );
}

const useStyles = makeStyles((colors) => ({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    pointerEvents: 'none',
    backgroundColor: colors.background,
    borderBottomWidth: 1,
    borderBottomColor: colors.porcelain.border,
  },
  title: { paddingVertical: SPACING.s12, paddingHorizontal: SPACING.s64 },
}));
