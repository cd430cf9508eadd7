import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type CSSAnimationKeyframes } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { NavigationBar } from '@/platform/navigationBar';
import { strings } from '@/text';
import { AnimatedTipText } from '@/ui/AnimatedTipText';
import { AppButton } from '@/ui/AppButton';
import { ScreenStatusBar } from '@/ui/AppScreen/ScreenStatusBar';
import { AppText } from '@/ui/AppText';
import { randomPhrase } from '@/ui/feedback';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { COLORS_V2, SPACING, Themes, Z_INDEX } from '@/ui/theme';
import { useAnnouncement } from '@/ui/useAnnouncement';

import { useWholeScreen } from './useWholeScreen';

interface ActivityCountdownProps {
  /** The seconds left. */
  countdownTime: number;
  /** A belt already moves. Outdoors nothing does, and there is no button. */
  onCancel?: () => void;
  testID?: string;
}

/** A longer count would drown out the tips. */
const SPOKEN_SECONDS = 5;

/** Covers a record screen for the seconds before the start. */
export function ActivityCountdown({ countdownTime, onCancel, testID }: ActivityCountdownProps) {
  const [tips] = useState(drawTwoTips);
  const wholeScreen = useWholeScreen();
  const { bottom } = useSafeAreaInsets();
  const count = String(countdownTime || strings.recordActivity.go);
  const isSpoken = countdownTime <= SPOKEN_SECONDS;
  useAnnouncement(isSpoken ? count : undefined);
  return (
    <View testID={testID} accessibilityViewIsModal style={[wholeScreen, styles.cover, { paddingBottom: bottom }]}>
      <ScreenStatusBar barStyle="light-content" translucentStatusBar />
      <NavigationBar style="light" />
      <View style={styles.above} />
      <View aria-live={isSpoken ? 'assertive' : 'off'}>
        <Beat count={count} />
      </View>
      <View style={styles.between}>
        {onCancel && (
          // Clear of the place where Start was: a second tap there would stop the belt again.
          <AppButton
            size="large"
            type="action"
            haptic="impactMedium"
            themeOverride={Themes.dark}
            onPress={() => onCancel()}
          >
            {strings.recordActivity.cancel}
          </AppButton>
        )}
      </View>
      <AnimatedTipText texts={tips} style={styles.tips} />
    </View>
  );
}

const COMING = { from: { opacity: 0, transform: [{ scale: 1.6 }] }, to: { opacity: 1, transform: [{ scale: 1 }] } };
const GOING = { from: { opacity: 1, transform: [{ scale: 1 }] }, to: { opacity: 0, transform: [{ scale: 0.5 }] } };

const move = (animationName: CSSAnimationKeyframes, animationDelay = 0) =>
  ({
    animationName,
    animationDelay,
    animationDuration: 200,
    animationTimingFunction: 'ease-out',
    animationFillMode: 'both',
  }) as const;

/** Each number shrinks into its place, and away as the next one comes. */
function Beat({ count }: { count: string }) {
  const isReduced = useReducedMotion();
  const [last, setLast] = useState<{ count: string; before?: string }>({ count });
  if (count !== last.count) setLast({ count, before: last.count });
  const draw = (text: string) => (
    <AppText type="title4xl" color={COLORS_V2.primary.white} textAlign="center">
      {text}
    </AppText>
  );
  return (
    <>
      {last.before && !isReduced && (
        <Animated.View key={last.before} aria-hidden style={[styles.going, move(GOING)]}>
          {draw(last.before)}
        </Animated.View>
      )}
      <Animated.View key={count} style={!isReduced && move(COMING, last.before ? 100 : 0)}>
        {draw(count)}
      </Animated.View>
    </>
  );
}

function drawTwoTips(): string[] {
  const { general } = strings.recordActivity.tips;
  const first = randomPhrase(general)!;
  return [first, randomPhrase(general.filter((tip) => tip !== first))!];
}

const styles = StyleSheet.create({
  // A browser on a phone would make the page as wide as a number that comes in enlarged.
  cover: { zIndex: Z_INDEX.modal, backgroundColor: COLORS_V2.primary.black, overflow: 'hidden' },
  above: { flex: 2 },
  going: { position: 'absolute', left: 0, right: 0 },
  between: { flexGrow: 1, justifyContent: 'center', marginHorizontal: SPACING.s24 },
  // The longest tip in large text takes five lines.
  tips: { minHeight: 176, marginHorizontal: SPACING.s24 },
});
