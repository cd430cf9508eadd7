import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Polyline } from 'react-native-svg';

import { COLORS_V2 } from '@/ui/theme';

import type { ShareRouteSVG } from '../vocabulary';

interface ShareWorkoutRoutePlotProps {
  routeSVG?: ShareRouteSVG;
  color?: string;
  /** In the drawing's own units, of which there are hundreds across. */
  strokeWidth?: number;
  style?: StyleProp<ViewStyle>;
}

/** The line of the route, with north up, as large as its parent. */
export const ShareWorkoutRoutePlot = memo(function ShareWorkoutRoutePlot({
  routeSVG,
  color = COLORS_V2.primary.white,
  strokeWidth = 6,
  style,
}: ShareWorkoutRoutePlotProps) {
  if (!routeSVG || routeSVG.path.includes('NaN')) return null;
  const { path, size } = routeSVG;
  // The line's outer half would be cut off at the edges.
  const edge = strokeWidth / 2;
  return (
    <View testID="share-route-plot" style={[StyleSheet.absoluteFill, style]}>
      <Svg width="100%" height="100%" viewBox={`${-edge} ${-edge} ${size + strokeWidth} ${size + strokeWidth}`}>
        <Polyline
          points={path}
          transform={`rotate(-90 ${size / 2} ${size / 2})`}
          stroke={color}
          strokeWidth={strokeWidth}
          strokeLinecap="round"
          strokeLinejoin="round"
          fill="none"
        />
      </Svg>
    </View>
  );
});
