import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';

import { COLORS_V2, useThemeColors } from '@/ui/theme';

export interface RadialGradientBackgroundProps {
  canvasWidth?: number;
  canvasHeight?: number;
  radialCenterX?: number;
  radialCenterY?: number;
  radiusSize?: number;
  startColor?: string;
  /** The theme's background unless given. */
  endColor?: string;
  /** From the centre outwards, in place of the two above; a single one fades into the background. */
  colors?: readonly string[];
}

/** A soft glow that fills its parent, behind the content. */
export function RadialGradientBackground({
  canvasWidth = 1000,
  canvasHeight = 1000,
  radialCenterX = 256,
  radialCenterY = 200,
  radiusSize = 330,
  startColor,
  endColor,
  colors,
}: RadialGradientBackgroundProps) {
  const id = useId().replace(/\W/g, '');
  const { background } = useThemeColors();
  const given = colors ?? [startColor ?? COLORS_V2.secondary.chathamsBlue, endColor ?? background];
  const stops = given.length > 1 ? given : [...given, background];

  return (
    <Svg width="100%" height="100%" style={styles.behind} aria-hidden>
      <Defs>
        <RadialGradient id={id} gradientUnits="userSpaceOnUse" cx={radialCenterX} cy={radialCenterY} r={radiusSize}>
          {stops.map((color, index) => (
            <Stop key={index} offset={index / Math.max(1, stops.length - 1)} {...stopOf(color)} />
          ))}
        </RadialGradient>
      </Defs>
      <Rect width={canvasWidth} height={canvasHeight} fill={`url(#${id})`} />
    </Svg>
  );
}

/** Phones ignore the opacity within a stop's colour. */
function stopOf(color: string) {
  const [, solid, opacity] = /^(#[\da-f]{6})([\da-f]{2})$/i.exec(color) ?? [];
  return solid && opacity ? { stopColor: solid, stopOpacity: parseInt(opacity, 16) / 255 } : { stopColor: color };
}

const styles = StyleSheet.create({ behind: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
