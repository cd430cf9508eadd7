import { useRef } from 'react';
import { type HostInstance, type StyleProp, View, type ViewStyle } from 'react-native';

import { type AnimationProps, PlayedAnimation } from '@/platform/animation';
import { useIsSeen } from '@/ui/motion/useIsSeen';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';

export * from './getLottie';

interface AppLottieViewProps extends Partial<Omit<AnimationProps, 'source' | 'playing'>> {
  source: AnimationProps['source'];
  /** False holds the animation where it is. */
  autoPlay?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * Plays a packaged animation, for ever unless `loop` is false. Screen readers pass it over: say in words what it shows.
 * Animations that run for ever stand still while they aren't seen, and with reduced motion.
 */
export function AppLottieView({ autoPlay = true, loop = true, testID, style, ...animation }: AppLottieViewProps) {
  const view = useRef<HostInstance>(null);
  const isReduced = useReducedMotion();
  const isLooping = loop && autoPlay && !isReduced;
  const isSeen = useIsSeen(isLooping ? view : undefined);
  return (
    <View ref={view} collapsable={false} testID={testID} style={style} aria-hidden>
      <PlayedAnimation {...animation} loop={loop} playing={loop ? isLooping && isSeen : autoPlay} style={{ flex: 1 }} />
    </View>
  );
}
