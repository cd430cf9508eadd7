import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';

import { type AnimationProps, PlayedAnimation } from '@/platform/animation';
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
 * With reduced motion, animations that run for ever stand still.
 */
export function AppLottieView({ autoPlay = true, loop = true, testID, style, ...animation }: AppLottieViewProps) {
  const isReduced = useReducedMotion();
  return (
    <View testID={testID} style={style} aria-hidden>
      <PlayedAnimation {...animation} loop={loop} playing={autoPlay && !(loop && isReduced)} style={{ flex: 1 }} />
    </View>
  );
}
