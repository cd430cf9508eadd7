import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

import { strings } from '@/text';
import { ONE_SEC_MS } from '@/text/time';
import { AppPill } from '@/ui/AppPill';
import { NOTIFICATION_SOUND, triggerFeedback } from '@/ui/feedback';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

import { type Countdown, type CountdownState, createCountdown } from './countdown';

interface StrengthExerciseTimerProps {
  /** Else it times a rest. */
  isExercise: boolean;
  /** Needs a run for each side. */
  isUniLateral: boolean;
  /** Seconds. */
  timer: number;
  /** Only the current exercise is finished by its timer. */
  active: boolean;
  onFinish(): void;
}

const SOUND = { sound: NOTIFICATION_SOUND, playbackCategory: 'Playback' } as const;
const PILL_WIDTH = 150;

/** A tap starts, pauses and resumes it; holding it sets it back. */
export function StrengthExerciseTimer({
  isExercise,
  isUniLateral,
  timer,
  active,
  onFinish,
}: StrengthExerciseTimerProps) {
  const { codBlack } = useThemeColors();
  const countdown = useRef<Countdown>(null);
  const [state, setState] = useState<CountdownState>('idle');
  const [secondsLeft, setSecondsLeft] = useState(timer);
  const [isLastSide, setIsLastSide] = useState(!isUniLateral);
  const lengthMs = timer * ONE_SEC_MS;

  const filled = useSharedValue(0);
  const filling = useAnimatedStyle(() => ({ width: `${100 * filled.get()}%` as const }));

  const show = useEffectEvent((next: CountdownState, elapsed: number) => {
    setState(next);
    setSecondsLeft(Math.round((lengthMs - elapsed) / ONE_SEC_MS));
    filled.set(next === 'ended' ? 1 : elapsed / lengthMs);
  });
  const finish = useEffectEvent(() => {
    if (isLastSide && active) onFinish();
    else setIsLastSide(true);
    return triggerFeedback({ haptic: 'impactHeavy', ...SOUND });
  });
  useEffect(() => {
    countdown.current = createCountdown(lengthMs, {
      onChange: (next, elapsed) => show(next, elapsed),
      onEnd: () => finish(),
    });
    return countdown.current.halt;
  }, [lengthMs]);

  if (timer <= 0) return null;

  function toggle() {
    if (state === 'running') return countdown.current?.pause();
    void triggerFeedback(SOUND);
    countdown.current?.start();
  }

  const { exerciseTimerBtnLabel, timerBtnLabel } = strings.strengthPartsOverviewScreen;
  return (
    <View style={styles.frame}>
      <Animated.View style={[styles.fill, filling]} />
      <AppPill
        text={`${isExercise ? exerciseTimerBtnLabel : timerBtnLabel} ${secondsLeft}s`}
        textColor={codBlack}
        leftIcon={<Icon name={state === 'running' ? 'pause' : 'play'} size={SPACING.s12} color={codBlack} />}
        minSize="small"
        padding={SPACING.s8}
        borderColor={hexWithOpacity(COLORS_V2.secondary.forestGreen, 0.4)}
        onPress={toggle}
        onLongPress={() => countdown.current?.reset()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // Large texts need more.
  frame: { minWidth: PILL_WIDTH, borderRadius: SPACING.s20, overflow: 'hidden' },
  fill: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    borderRadius: SPACING.s20,
    backgroundColor: hexWithOpacity(COLORS_V2.secondary.green, 0.3),
  },
});
