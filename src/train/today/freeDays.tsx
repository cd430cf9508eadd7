/*
 * Draws the greetings for days without a workout: a picture in slow motion above a title and a
 * subtitle. The rest day and the day without a plan share one layout and differ in picture and
 * gap. The picture is wrapped in two loops, one turning and one scaling, because both animate
 * transform and would override each other on a single view.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { ONE_SEC_MS } from '@/text/time';
import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { getLocalImage } from '@/ui/localImages';
import { Looping } from '@/ui/motion/Looping';
import { COLORS_V2, SPACING, Themes, useTheme, useThemeColors } from '@/ui/theme';

interface Greeting {
  title: string;
  subTitle: string;
}

/** A day of the plan without a workout. */
export const TodayRestDay = (greeting: Greeting) => (
  <Greeted {...greeting} gap={SPACING.s8}>
    <AppImage source={getLocalImage('TODAY_REST_DAY')} style={styles.restPicture} />
  </Greeted>
);

/** A day without a plan, or before it. */
export const TodayNoPlan = (greeting: Greeting) => (
  <Greeted {...greeting} gap={SPACING.s16}>
    <TodayNoPlanIcon />
  </Greeted>
);

/** Its picture turns and breathes. */
function Greeted({ title, subTitle, gap, children }: Greeting & { gap: number; children: ReactNode }) {
  const { shuttleGrey } = useThemeColors();
  return (
    <View style={[styles.column, { gap }]}>
      <Looping animation={TURN} style={styles.picture}>
        <Looping animation={BREATHE}>{children}</Looping>
      </Looping>
      <AppText type="titleLg" role="heading" textAlign="center">
        {title}
      </AppText>
      <AppText type="bodyXs" color={shuttleGrey.text} textAlign="center">
        {subTitle}
      </AppText>
    </View>
  );
}

const TURN = {
  animationName: { from: { transform: [{ rotate: '0deg' }] }, to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: 18 * ONE_SEC_MS,
  animationTimingFunction: 'linear',
} as const;

/**
 * One pass takes 9 seconds and alternate plays the next one backwards. A full breath thus lasts 18
 * seconds, as long as one turn.
 */
const BREATHE = {
  animationName: { from: { transform: [{ scale: 0.9 }] }, to: { transform: [{ scale: 1 }] } },
  animationDuration: 9 * ONE_SEC_MS,
  animationTimingFunction: 'linear',
  animationDirection: 'alternate',
} as const;

const { burntSienna, neptune, darkGrey, porcelain } = COLORS_V2.primary;
/**
 * Listed from the outer lane to the inner one. The inner colour changes with the theme, and the
 * outer two swap places.
 */
const LANE_COLORS = { light: [burntSienna, neptune, darkGrey], dark: [neptune, burntSienna, porcelain] };
const SIDE = 120;

/** Three lanes of a track, each with a runner at the head of a trail. */
function TodayNoPlanIcon() {
  // Whatever is not the light theme gets the dark colours.
  const colors = LANE_COLORS[useTheme() === Themes.light ? 'light' : 'dark'];
  // The view box starts at -60, which puts the origin in its middle. Circles without a centre of
  // their own and the rotations both refer to that point.
  return (
    <Svg width={SIDE} height={SIDE} viewBox="-60 -60 120 120" fill="none" aria-hidden>
      {colors.flatMap((color, lane) => {
        // Gives 52, 36 and 20. With strokes 10 wide, the lanes have 6 between them, and the outer
        // edge at 57 stays inside the 60 of the view box.
        const radius = 52 - 16 * lane;
        // The length of the lane, about 327 for the outer one. The dashes are measured by it: a
        // trail of 0.4 lap, a gap of 14, then a dash of 0.1 that the round caps swell into a dot,
        // the runner. The last gap is a whole lap, so the pattern does not begin again.
        const lap = 2 * Math.PI * radius;
        // The lanes are turned by 0, 130 and 260 degrees, so the runners are spread around the
        // track.
        const place = { r: radius, stroke: color, transform: `rotate(${130 * lane})` };
        return [
          <Circle key={`lane ${lane}`} {...place} strokeWidth={10} strokeOpacity={0.2} />,
          <Circle
            key={`trail ${lane}`}
            {...place}
            strokeWidth={10}
            strokeLinecap="round"
            strokeDasharray={[0.4 * lap, 14, 0.1, lap]}
          />,
        ];
      })}
    </Svg>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingHorizontal: SPACING.s16, paddingVertical: SPACING.s8 },
  picture: { marginBottom: SPACING.s8 },
  restPicture: { width: 160, height: 160 },
});
