import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

import type { SpecialDay } from '@/text/constants/plans';
import { ONE_SEC_MS } from '@/text/time';
import { Looping } from '@/ui/motion/Looping';
import { COLORS_V2 } from '@/ui/theme';

const { burntSienna, neptune, porcelain, codBlack } = COLORS_V2.primary;
const { yellow, chathamsBlue } = COLORS_V2.secondary;

const thereAndBack = (from: object, to: object, seconds: number) =>
  ({
    animationName: { from, to },
    animationDuration: seconds * ONE_SEC_MS,
    animationTimingFunction: 'ease-in-out',
    animationDirection: 'alternate',
  }) as const;

const TWINKLE = thereAndBack({ opacity: 1 }, { opacity: 0.25 }, 0.9);
const BEAT = thereAndBack({ transform: [{ scale: 1 }] }, { transform: [{ scale: 0.88 }] }, 0.5);

const dots = (color: string, r: number, places: number[][]) =>
  places.map(([cx, cy]) => <Circle key={`${cx} ${cy}`} cx={cx} cy={cy} r={r} fill={color} />);

const burst = (x: number, y: number, radius: number, color: string) => (
  <G transform={`translate(${x} ${y})`} stroke={color} strokeWidth={1.8} strokeLinecap="round">
    {Array.from({ length: 12 }, (_, ray) => (
      <Path key={ray} d={`M0 ${radius * (ray % 2 ? 0.6 : 0.35)}V${radius}`} transform={`rotate(${30 * ray})`} />
    ))}
  </G>
);

/** In a square of 100: what stands still, and over it what moves. */
interface Drawing {
  sky: string;
  still?: ReactNode;
  moving: ReactNode;
  animation: typeof BEAT;
}

// prettier-ignore
const SNOW = [[18, 40], [28, 22], [24, 60], [72, 22], [82, 42], [76, 60], [66, 38], [34, 36]];
// prettier-ignore
const LIGHTS = [[47, 38], [55, 50], [43, 54], [38, 69], [51, 65], [62, 69]];

const DRAWINGS: Record<SpecialDay | 'news', Drawing> = {
  CHRISTMAS: {
    sky: chathamsBlue,
    still: (
      <>
        {dots(porcelain, 1.3, SNOW)}
        <Path d="M0 88Q50 74 100 88V100H0Z" fill={porcelain} />
        <Rect x={46} y={72} width={8} height={12} rx={1} fill={burntSienna} />
        <Path d="M50 22l14 21h-7l13 16h-8l13 15H25l13-15h-8l13-16h-7z" fill={neptune} />
      </>
    ),
    moving: (
      <>
        <Path d="M50 12l2.4 5 5.4.8-3.9 3.8.9 5.4-4.8-2.6-4.8 2.6.9-5.4-3.9-3.8 5.4-.8z" fill={yellow} />
        {dots(yellow, 2.2, LIGHTS)}
      </>
    ),
    animation: TWINKLE,
  },
  NEW_YEARS_DAY: {
    sky: codBlack,
    still: burst(42, 42, 22, yellow),
    moving: (
      <>
        {burst(72, 58, 14, burntSienna)}
        {burst(42, 78, 11, neptune)}
        {burst(72, 27, 8, porcelain)}
      </>
    ),
    animation: TWINKLE,
  },
  VALENTINES_DAY: {
    sky: burntSienna,
    moving: (
      <>
        <Path d="M50 80C14 56 18 27 37 27c6 0 10 3 13 9 3-6 7-9 13-9 19 0 23 29-13 53z" fill={porcelain} />
        <Path d="M22 52h17l5-10 8 20 5-10h21" stroke={burntSienna} strokeWidth={3} strokeLinejoin="round" />
      </>
    ),
    animation: BEAT,
  },
  news: {
    sky: chathamsBlue,
    still: <Path d="M46 26q4 24 26 28-22 4-26 28-4-24-26-28 22-4 26-28z" fill={yellow} />,
    moving: <Path d="M70 20q2 10 11 12-9 2-11 12-2-10-11-12 9-2 11-12z" fill={porcelain} />,
    animation: TWINKLE,
  },
};

/** A round moving picture. It comes with the app, since a message is shown only once and maybe without a connection. */
export function MessagePicture({ name, side }: { name: keyof typeof DRAWINGS; side: number }) {
  const { sky, still, moving, animation } = DRAWINGS[name];
  const layer = (shapes: ReactNode) => (
    <Svg width={side} height={side} viewBox="0 0 100 100" fill="none" aria-hidden>
      {shapes}
    </Svg>
  );
  return (
    <View style={[styles.round, { borderRadius: side / 2, backgroundColor: sky }]}>
      {layer(still)}
      <Looping animation={animation} style={StyleSheet.absoluteFill}>
        {layer(moving)}
      </Looping>
    </View>
  );
}

const styles = StyleSheet.create({ round: { alignSelf: 'center', overflow: 'hidden' } });
