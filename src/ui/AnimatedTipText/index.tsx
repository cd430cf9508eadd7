import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type CSSAnimationKeyframes } from 'react-native-reanimated';

import { clock } from '@/platform/clock';
import { AppText, type TextType } from '@/ui/AppText';
import { useIsSeen } from '@/ui/motion/useIsSeen';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { COLORS_V2 } from '@/ui/theme';

interface AnimatedTipTextProps {
  /** Two or more. Later changes aren't followed. */
  texts: string[];
  /** Milliseconds of each fade and each slide. */
  animationDuration?: number;
  /** How far each text slides. */
  animationTextDist?: number;
  /** Milliseconds that each text stays. */
  animationDelay?: number;
  /** Milliseconds by which the slide follows the fade. */
  staggerDuration?: number;
  textColor?: string;
  textType?: TextType;
  /** Starts again after the last text. */
  loop?: boolean;
  /** Keeps the last text; otherwise the place is empty after it. */
  pauseOnLast?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Short texts that take turns in one place. */
export function AnimatedTipText({
  texts: givenTexts,
  animationDuration = 400,
  animationTextDist = 30,
  animationDelay = 2500,
  staggerDuration = 100,
  textColor = COLORS_V2.primary.white,
  textType = 'titleSm',
  loop,
  pauseOnLast,
  style,
}: AnimatedTipTextProps) {
  const [texts] = useState(givenTexts);
  const [turn, setTurn] = useState(0);
  const isReduced = useReducedMotion();
  const isSeen = useIsSeen();
  const isDone = !loop && turn >= texts.length - (pauseOnLast ? 1 : 0);

  useEffect(() => {
    if (isDone || !isSeen) return;
    const timer = clock.setTimeout(() => setTurn(turn + 1), animationDelay);
    return () => clock.clearTimeout(timer);
  }, [turn, isDone, isSeen, animationDelay]);

  const move = (from: number, to: number): ViewStyle => {
    const length = animationDuration + staggerDuration;
    const percent = (ms: number) => `${(100 * ms) / length}%` as const;
    const slideStart = percent(staggerDuration);
    const fadeEnd = percent(animationDuration);
    const animationName: CSSAnimationKeyframes = {
      '0%': { opacity: from === 0 ? 1 : 0, transform: [{ translateY: from }] },
      [slideStart]: { transform: [{ translateY: from }] },
      [fadeEnd]: { opacity: to === 0 ? 1 : 0 },
      '100%': { opacity: to === 0 ? 1 : 0, transform: [{ translateY: to }] },
    };
    return { animationName, animationDuration: length, animationFillMode: 'both' } as ViewStyle;
  };

  return (
    <View aria-live="polite" style={[styles.box, style]}>
      {turn > 0 && !isReduced && (
        <Animated.View key={turn - 1} aria-hidden style={[styles.leaving, move(0, -animationTextDist)]}>
          <AppText type={textType} color={textColor} textAlign="center">
            {texts[(turn - 1) % texts.length]}
          </AppText>
        </Animated.View>
      )}
      <Animated.View key={turn} style={turn > 0 && !isReduced && move(animationTextDist, 0)}>
        <AppText type={textType} color={textColor} textAlign="center">
          {loop ? texts[turn % texts.length] : texts[turn]}
        </AppText>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1 },
  leaving: { position: 'absolute', top: 0, left: 0, right: 0 },
});
