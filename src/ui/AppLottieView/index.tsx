import { useEffect, useRef, useState } from 'react';
import { type HostInstance, type StyleProp, View, type ViewStyle } from 'react-native';

import { type AnimationProps, PlayedAnimation } from '@/platform/animation';
import { clock } from '@/platform/clock';
import { useIsSeen } from '@/ui/motion/useIsSeen';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';

export * from './getLottie';

interface AppLottieViewProps extends Partial<Omit<AnimationProps, 'source' | 'playing'>> {
  source: AnimationProps['source'];
  /** False holds the animation where it is. */
  autoPlay?: boolean;
  /** Moves once when it comes into sight, and then once a minute: for ornaments on a screen that stays open. */
  rests?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * Plays a packaged animation, for ever unless `loop` is false. Screen readers pass it over: say in words what it shows.
 * Animations that run for ever stand still while they aren't seen, and with reduced motion.
 */
export function AppLottieView({
  autoPlay = true,
  loop = true,
  rests,
  testID,
  style,
  ...animation
}: AppLottieViewProps) {
  const view = useRef<HostInstance>(null);
  const isReduced = useReducedMotion();
  const isLooping = loop && autoPlay && !isReduced;
  const isSeen = useIsSeen(isLooping ? view : undefined);
  const [isResting, setIsResting] = useState(false);
  if (isResting && !isSeen) setIsResting(false);
  useEffect(() => {
    if (!isResting) return;
    const timer = clock.setTimeout(() => setIsResting(false), REST_MS);
    return () => clock.clearTimeout(timer);
  }, [isResting]);

  return (
    <View ref={view} collapsable={false} testID={testID} style={style} aria-hidden>
      <PlayedAnimation
        {...animation}
        {...(rests && { onFinish: () => setIsResting(true) })}
        loop={loop && !rests}
        playing={loop ? isLooping && isSeen && !isResting : autoPlay}
        style={{ flex: 1 }}
      />
    </View>
  );
}

const REST_MS = 60_000;
