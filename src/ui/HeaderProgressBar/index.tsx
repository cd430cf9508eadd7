import { StyleSheet, View } from 'react-native';

import { spoken } from '@/text/spoken';
import { COLORS_V2, SPACING } from '@/ui/theme';

const WIDTH = 120;

/** How far the runner is through a flow, as a fraction. */
export function HeaderProgressBar({ progress = 0 }: { progress?: number }) {
  return (
    <View
      accessible
      role="progressbar"
      aria-label={spoken.progress}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(progress * 100)}
      style={styles.track}
    >
      <View style={[styles.fill, { width: WIDTH * progress }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    width: WIDTH,
    height: SPACING.s4,
    borderRadius: SPACING.s12,
    backgroundColor: COLORS_V2.primary.darkGrey,
  },
  fill: { height: SPACING.s4, borderRadius: SPACING.s12, backgroundColor: COLORS_V2.secondary.green },
});
