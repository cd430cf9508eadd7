import { View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';

import { AppText } from '@/ui/AppText';
import type { GalleryEntry } from '@/ui/gallery/types';
import { getLocalImage } from '@/ui/localImages';
import { PlanIntroFixedHeader, useFixedHeaderHeight } from '@/ui/PlanIntroFixedHeader';
import { SPACING, useThemeColors, Z_INDEX } from '@/ui/theme';

import { TrainPlanHeaderCard } from '.';

function Sample() {
  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler((event) => scrollY.set(event.contentOffset.y));
  const { fixedHeaderHeight, onLayoutFixedHeader } = useFixedHeaderHeight();
  const { background } = useThemeColors();
  return (
    <View style={{ height: 420, marginHorizontal: -SPACING.s16, overflow: 'hidden' }}>
      <View
        onLayout={onLayoutFixedHeader}
        style={{ position: 'absolute', top: 0, left: 0, right: 0, zIndex: Z_INDEX.front }}
      >
        <PlanIntroFixedHeader
          scrollY={scrollY}
          fadeStart={240 - fixedHeaderHeight}
          fadeEnd={240}
          title="10K Improver"
          transparentBackground
          backgroundColor={background}
          onPressBack={() => {}}
        />
      </View>
      <Animated.ScrollView onScroll={onScroll} scrollEventThrottle={16}>
        <TrainPlanHeaderCard
          scrollY={scrollY}
          fadeEnd={240}
          planImage={getLocalImage('WELCOME_2')}
          title="10K Improver"
        />
        <AppText type="bodyMd" style={{ padding: SPACING.s16, height: 600 }}>
          Scroll: first the picture goes, then the title, which moves to the bar.
        </AppText>
      </Animated.ScrollView>
    </View>
  );
}

export default {
  about: 'A page that opens with a picture, and the bar that takes its title over (PlanIntroFixedHeader).',
  samples: { 'Try it': Sample },
} satisfies GalleryEntry;
