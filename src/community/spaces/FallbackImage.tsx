import { StyleSheet, View } from 'react-native';
import { Path, Svg } from 'react-native-svg';

import { COLORS_V2 } from '@/ui/theme';

/** Tracks that wind over the colour of a space without a picture. */
const TRACKS = [0, 1, 2, 3, 4].map(
  (lane) => `M${60 + 40 * lane} 0C${260 + 40 * lane} 180 ${-80 + 40 * lane} 330 ${200 + 40 * lane} 670`,
);

export const FallbackImage = () => (
  <View aria-hidden style={styles.frame}>
    <Svg width={466} height={670} viewBox="0 0 466 670" fill="none" style={styles.drawing}>
      {TRACKS.map((track) => (
        <Path key={track} d={track} stroke={COLORS_V2.primary.white} strokeWidth={14} strokeOpacity={0.5} />
      ))}
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  drawing: {
    position: 'absolute',
    transform: [{ rotate: '290deg' }, { translateX: 270 }, { translateY: -270 }],
  },
});
