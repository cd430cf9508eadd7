import LottieView from 'lottie-react-native';
import { useEffect, useRef } from 'react';
import Animated, { Easing, ReduceMotion, useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';

import type { AnimationProps } from './types';

export type { AnimationProps, AnimationSource } from './types';

/** Fills the room that its style gives it. */
export function PlayedAnimation(props: AnimationProps) {
  return props.duration === undefined ? <OwnPace {...props} /> : <GivenPace {...props} duration={props.duration} />;
}

function OwnPace({ source, playing, loop, layerColors, fit = 'contain', style, onLoad, onFinish }: AnimationProps) {
  const view = useRef<LottieView>(null);

  useEffect(() => {
    if (playing) view.current?.resume();
    else view.current?.pause();
  }, [playing]);

  return (
    <LottieView
      ref={view}
      source={source}
      autoPlay={playing}
      loop={loop}
      colorFilters={toFilters(layerColors)}
      resizeMode={fit}
      style={style}
      onAnimationLoaded={onLoad}
      onAnimationFinish={(wasStopped) => !wasStopped && onFinish?.()}
    />
  );
}

const AnimatedLottieView = Animated.createAnimatedComponent(LottieView);

/** The library stretches only animations that are loaded as objects, so the progress is driven instead. */
function GivenPace({
  source,
  duration,
  layerColors,
  fit = 'contain',
  style,
  onLoad,
}: AnimationProps & { duration: number }) {
  const progress = useSharedValue(0);
  const animatedProps = useAnimatedProps(() => ({ progress: progress.get() }));

  useEffect(() => {
    progress.set(0);
    // With reduced motion too: it tells how long something takes.
    progress.set(withTiming(1, { duration, easing: Easing.linear, reduceMotion: ReduceMotion.Never }));
  }, [duration, progress]);

  return (
    <AnimatedLottieView
      source={source}
      animatedProps={animatedProps}
      colorFilters={toFilters(layerColors)}
      resizeMode={fit}
      style={style}
      onAnimationLoaded={onLoad}
    />
  );
}

const toFilters = (colors: Record<string, string> = {}) =>
  Object.entries(colors).map(([keypath, color]) => ({ keypath, color }));
