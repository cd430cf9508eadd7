import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';

import { ANIMATION_DURATION } from '@/ui/motion';
import { NATIVELY } from '@/ui/motion/light';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';

interface SlidingInProps {
  /** How far from its place it comes, and where it leaves to. */
  from: number;
  /** Once true it leaves, and says when it has. */
  isLeaving: boolean;
  onLeft: () => void;
  children: ReactNode;
}

export function SlidingIn({ from, isLeaving, onLeft, children }: SlidingInProps) {
  const duration = useReducedMotion() ? 0 : ANIMATION_DURATION.dur200;
  const [presence] = useState(() => new Animated.Value(0));
  const finish = useEffectEvent(() => isLeaving && onLeft());

  useEffect(() => {
    const slide = Animated.timing(presence, { toValue: isLeaving ? 0 : 1, duration, ...NATIVELY });
    slide.start(({ finished }) => finished && finish());
    return () => slide.stop();
  }, [presence, isLeaving, duration]);

  const translateY = presence.interpolate({ inputRange: [0, 1], outputRange: [from, 0] });
  return <Animated.View style={{ opacity: presence, transform: [{ translateY }] }}>{children}</Animated.View>;
}
