import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ExperimentParameterValues } from '@/services/flags';
import { spoken } from '@/text/spoken';
import { AppImage } from '@/ui/AppImage';
import { AppTouchable } from '@/ui/AppTouchable';
import { welcomePictures } from '@/ui/localImages/welcomePictures';
import { useIsSeen } from '@/ui/motion/useIsSeen';
import { SPACING } from '@/ui/theme';

import { ProgressBar } from './ProgressBar';

interface Story {
  id: number;
  content: keyof typeof welcomePictures;
}

const SCREENS_VARIANT_B: readonly Story[] = [
  { id: 1, content: 'SPLASH_VB_DISTANCE_BADGES' },
  { id: 2, content: 'SPLASH_VB_TRAINING_PLAN' },
  { id: 3, content: 'SPLASH_VB_CONNECT_DEVICE' },
  { id: 4, content: 'SPLASH_VB_STRENGTH' },
];

const SCREENS_VARIANT_C: readonly Story[] = [
  { id: 1, content: 'SPLASH_VC_RUNNING_COACH' },
  { id: 2, content: 'SPLASH_VC_PERSONALISED_PLAN' },
  { id: 3, content: 'SPLASH_VC_LIVE_COACHING' },
  { id: 4, content: 'SPLASH_VC_STRENGTH_INJURY' },
];

const STORY_MS = 7000;
const NO_RIPPLE = { color: 'transparent' };

/** Pictures that follow one another like stories; a tap on either side goes on or back. */
export function SplashScreenTests({ variant }: { variant: string }) {
  const { width } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const [current, setCurrent] = useState(0);
  const isSeen = useIsSeen();
  const stories = variant === ExperimentParameterValues.SPLASH_VARIANT_B ? SCREENS_VARIANT_B : SCREENS_VARIANT_C;

  const showNext = () => setCurrent((current + 1) % stories.length);
  const showPrevious = () => setCurrent(Math.max(0, current - 1));

  return (
    <>
      <AppImage source={welcomePictures[stories[current]!.content]()} style={[styles.picture, { width }]} />
      <View style={[styles.bars, { top: top + SPACING.s8 }]}>
        {stories.map(({ id }, i) => (
          <ProgressBar
            key={id}
            duration={STORY_MS}
            isActive={isSeen && i === current}
            isComplete={i < current}
            onComplete={showNext}
          />
        ))}
      </View>
      <View style={[styles.halves, { top }]}>
        <AppTouchable
          androidRipple={NO_RIPPLE}
          aria-label={spoken.previous}
          onPress={showPrevious}
          style={styles.half}
        />
        <AppTouchable androidRipple={NO_RIPPLE} aria-label={spoken.next} onPress={showNext} style={styles.half} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  picture: { height: '130%' },
  bars: { position: 'absolute', left: SPACING.s8, right: SPACING.s8, flexDirection: 'row' },
  halves: { position: 'absolute', left: 0, right: 0, bottom: 0, flexDirection: 'row' },
  half: { flex: 1 },
});
