import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { isAndroid } from '@/platform/device';
import { COLORS_V2 } from '@/ui/theme';

const { primary, secondary } = COLORS_V2;
const COLORS = [primary.burntSienna, primary.neptune, secondary.purple, secondary.blue, primary.porcelain];

const between = (from: number, to: number) => from + Math.random() * (to - from);

/** The system draws the flight by itself: nothing runs here while the pieces are in the air. */
export function Burst({ fallSpeed }: { fallSpeed: number }) {
  const { width, height } = useWindowDimensions();
  const [pieces] = useState(() =>
    Array.from({ length: isAndroid() ? 100 : 200 }, (_, index) => {
      const reach = between(0.1, 1.2) * width;
      const top = between(-0.1, 0.45) * height;
      const spin = between(-1, 1) * 1080;
      const at = (x: number, y: number, turned: number) => ({
        transform: [{ translateX: x }, { translateY: y }, { rotate: `${turned}deg` }, { rotateX: `${turned * 2}deg` }],
      });
      return {
        size: { width: between(6, 10), height: between(8, 16) },
        color: COLORS[index % COLORS.length],
        flight: {
          '0%': { ...at(0, 0, 0), opacity: 1, animationTimingFunction: 'ease-out' },
          '25%': { ...at(reach * 0.75, top, spin * 0.35), opacity: 1, animationTimingFunction: 'ease-in' },
          '80%': { opacity: 1 },
          '100%': { ...at(reach, top + height, spin), opacity: 0 },
        } as const,
      };
    }),
  );
  return (
    <View aria-hidden style={styles.sky}>
      {pieces.map(({ size, color, flight }, index) => (
        <Animated.View
          key={index}
          style={[
            styles.piece,
            size,
            {
              backgroundColor: color,
              animationName: flight,
              animationDuration: fallSpeed,
              animationFillMode: 'forwards',
            },
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  sky: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  piece: { position: 'absolute', top: 0, left: -10 },
});
