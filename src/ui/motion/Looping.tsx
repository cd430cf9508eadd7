import { useRef } from 'react';
import type { HostInstance, ViewProps } from 'react-native';
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated';

import { useIsSeen } from './useIsSeen';
import { useReducedMotion } from './useReducedMotion';

interface LoopingProps extends ViewProps {
  /** One round of it. */
  animation: Omit<CSSAnimationProperties, 'animationIterationCount' | 'animationPlayState'>;
}

/** A view that pulses, turns or glides for as long as it is seen. With reduced motion it stands still. */
export function Looping({ animation, style, ...viewProps }: LoopingProps) {
  const view = useRef<HostInstance>(null);
  const isReduced = useReducedMotion();
  const isSeen = useIsSeen(isReduced ? undefined : view);
  const loop = {
    ...animation,
    animationIterationCount: 'infinite',
    animationPlayState: isSeen ? 'running' : 'paused',
  } as const;
  return <Animated.View ref={view} {...viewProps} style={[style, !isReduced && loop]} />;
}
