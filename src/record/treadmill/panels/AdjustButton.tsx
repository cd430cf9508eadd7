import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { clock, type TimerId } from '@/platform/clock';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { hexWithOpacity, SPACING } from '@/ui/theme';

export interface Adjustment {
  /** For screen readers. */
  labels: { decrease: string; increase: string };
  canDecrease: boolean;
  canIncrease: boolean;
  /** Between the steps of a button that is held: no faster than the machine follows. */
  stepMs: number;
  /** What a hold on "−" takes away at a time. Without it that goes in small steps too. */
  largeDecrease?: number;
  /** Without it no hold begins or goes on. One on "+" ends as soon as it changes, too. */
  moment: string | undefined;
  /** Settles once the machine has answered. */
  adjust(increase: boolean, amount?: number): Promise<void>;
}

interface AdjustButtonProps {
  increase: boolean;
  ink: string;
  /** What the machine reports, or the estimate. */
  value: string;
  adjustment: Adjustment;
  /** Also while the button is disabled. */
  onTouchStart(): void;
}

/** Further than the hand of a runner trembles. */
const SLIDE = SPACING.s24;
const LARGE_STEP_MS = 1000;
/** A machine that is silent would catch up all at once. */
const MOST_STEPS_UNSEEN = 10;

/** One press is one small step. Held, it goes on step by step, so that letting go ends it. */
export function AdjustButton({ increase, ink, value, adjustment, onTouchStart }: AdjustButtonProps) {
  const { labels, canDecrease, canIncrease, adjust } = adjustment;
  const isEnabled = increase ? canIncrease : canDecrease;
  const hold = useHold(increase, isEnabled, value, adjustment);
  return (
    <AppTouchable
      {...hold}
      onTouchStart={onTouchStart}
      aria-label={increase ? labels.increase : labels.decrease}
      haptic="selection"
      disabled={!isEnabled}
      onPress={() => void adjust(increase)}
      style={styles.button}
    >
      <View style={[styles.face, { backgroundColor: hexWithOpacity(ink, 0.2) }, !isEnabled && styles.disabled]}>
        <Icon name={increase ? 'plus' : 'minus'} size={SPACING.s32} color={ink} />
      </View>
    </AppTouchable>
  );
}

function useHold(increase: boolean, isEnabled: boolean, value: string, adjustment: Adjustment) {
  const { moment, stepMs, largeDecrease, adjust } = adjustment;
  const origin = useRef<{ x: number; y: number }>(undefined);
  const [heldAt, setHeldAt] = useState<string>();
  // What has ended a hold may pass while the finger still rests there.
  const goesOn = isEnabled && (increase ? heldAt === moment : moment !== undefined);
  if (heldAt !== undefined && !goesOn) setHeldAt(undefined);

  const amount = increase ? undefined : largeDecrease;
  const every = amount === undefined ? stepMs : LARGE_STEP_MS;
  const stepsUnseen = useRef(0);
  const change = useEffectEvent(async () => {
    if (!increase || stepsUnseen.current++ < MOST_STEPS_UNSEEN) await adjust(increase, amount);
  });
  const isHeld = heldAt !== undefined;
  useEffect(() => void (stepsUnseen.current = 0), [isHeld, value]);
  useEffect(() => {
    if (!isHeld) return;
    let timer: TimerId | undefined;
    let isOver = false;
    // Never a step ahead of the machine's answers: they would go on once the finger is gone.
    async function step() {
      await change();
      if (!isOver) timer = clock.setTimeout(() => void step(), every);
    }
    timer = clock.setTimeout(() => void step(), every);
    return () => {
      isOver = true;
      clock.clearTimeout(timer);
    };
  }, [isHeld, every]);

  return {
    onPressIn({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) {
      origin.current = { x, y };
    },
    /** A finger on its way across the screen means no "faster". "Slower" counts however it moves. */
    onPressMove({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
      if (!increase || !origin.current) return;
      if (Math.hypot(pageX - origin.current.x, pageY - origin.current.y) <= SLIDE) return;
      origin.current = undefined;
      setHeldAt(undefined);
    },
    onLongPress() {
      if (!origin.current || moment === undefined) return;
      // At once: the finger may be gone before the button is drawn as held.
      void adjust(increase, amount);
      setHeldAt(moment);
    },
    onPressOut: () => setHeldAt(undefined),
  };
}

const styles = StyleSheet.create({
  button: { minWidth: SPACING.s80, minHeight: SPACING.s80 },
  face: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.5 },
});
