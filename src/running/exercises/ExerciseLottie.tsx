import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AnimationSource } from '@/platform/animation';
import { clock } from '@/platform/clock';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import { logger } from '@/services/logger';
import { AppImage } from '@/ui/AppImage';
import { AppLottieView } from '@/ui/AppLottieView';
import { Skeleton } from '@/ui/Skeleton';
import { hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

import { getExerciseLottie, importExerciseSvg } from './getExerciseLottie';

export const EXERCISE_LOTTIE_SIZE = { small: 72, medium: 120, large: 231 };
type Size = keyof typeof EXERCISE_LOTTIE_SIZE;

const START_DELAY_MS = 1000;

interface ExerciseLottieProps {
  lottieId?: string | null;
  size?: Size;
  /** Only an active exercise moves; the others cost no more than a picture. */
  active?: boolean;
  /** Milliseconds before the drawing is loaded, to spread the work of a long list. */
  loadDelay?: number;
  autoPlay?: boolean;
  loop?: boolean;
}

/** Shows how an exercise is done. A view serves one exercise: give it a key where its place is reused. */
export function ExerciseLottie({
  lottieId,
  size = 'small',
  active = false,
  loadDelay,
  autoPlay = true,
  loop,
}: ExerciseLottieProps) {
  const [id] = useState(lottieId);
  if (!id) return null;
  return (
    <View style={square(size)}>
      {active ? (
        <MovingExercise lottieId={id} size={size} loadDelay={loadDelay} autoPlay={autoPlay} loop={loop} />
      ) : (
        <ExerciseSvg lottieId={id} size={size} loadDelay={loadDelay} />
      )}
    </View>
  );
}

type MovingExerciseProps = Omit<ExerciseLottieProps, 'active'> & { lottieId: string; size: Size };

function MovingExercise({ lottieId, size, loadDelay, autoPlay, loop }: MovingExerciseProps) {
  const [animation, setAnimation] = useState<AnimationSource>();
  const [hasLoaded, setHasLoaded] = useState(false);
  const isMoving = useHasRendered(START_DELAY_MS) && hasLoaded;

  // Players are made after the picture that asked for them.
  useEffect(() => {
    const timer = clock.setTimeout(() => setAnimation(lookUp(lottieId)), 0);
    return () => clock.clearTimeout(timer);
  }, [lottieId]);

  return (
    <>
      {/* The drawing is the animation's first frame, and fills the place until that moves. */}
      {!isMoving && <ExerciseSvg lottieId={lottieId} size={size} loadDelay={loadDelay} />}
      {!!animation && (
        <AppLottieView
          source={animation}
          autoPlay={autoPlay && isMoving}
          loop={loop}
          onLoad={() => setHasLoaded(true)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </>
  );
}

function lookUp(id: string) {
  const animation = getExerciseLottie(id);
  if (!animation) logger.warn('Could not find lottie for exercise: ', id);
  return animation;
}

const square = (size: Size) => ({ width: EXERCISE_LOTTIE_SIZE[size], height: EXERCISE_LOTTIE_SIZE[size] });

function ExerciseSvg({ lottieId, size, loadDelay = 0 }: { lottieId: string; size: Size; loadDelay?: number }) {
  const [delay] = useState(loadDelay);
  const isDue = useHasRendered(delay) || !delay;
  const [hasLoaded, setHasLoaded] = useState(false);
  const drawing = isDue ? importExerciseSvg(lottieId) : undefined;
  return (
    <View style={square(size)}>
      {!hasLoaded && <SquareLottieSkeletonItem size={size} />}
      {!!drawing && <AppImage source={drawing} onLoad={() => setHasLoaded(true)} style={StyleSheet.absoluteFill} />}
    </View>
  );
}

export const SquareLottieSkeletonItem = ({ size = 'small' }: { size?: Size }) => (
  <Placeholder size={size} borderRadius={SPACING.s8} />
);

function Placeholder({ size, borderRadius }: { size: Size; borderRadius: number }) {
  const { shuttleGrey } = useThemeColors();
  return (
    <View style={[square(size), { borderRadius, backgroundColor: hexWithOpacity(shuttleGrey.text, 0.2) }]}>
      <Skeleton {...square(size)} borderRadius={borderRadius} />
    </View>
  );
}
