import { useDeferredValue, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useFontScale } from '@/platform/textSize';
import { welcomeScreen } from '@/text/table/welcomeScreen';
import { NATIVELY } from '@/ui/motion/light';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { PageDots } from '@/ui/PageDots';
import { useTheme } from '@/ui/theme';
import { useIsSmallScreen } from '@/ui/useIsSmallScreen';

import { CarouselItem } from './CarouselItem';

const PICTURE_RATIO = 427 / 375;
/** The dots, and what a title needs below them. */
const TEXT_ROOM = 164;

const pages = welcomeScreen.carouselItems.filter(({ imageSource }) => imageSource);

/** What the app offers, page by page. */
export function WelcomeCarousel() {
  const { width, height } = useWindowDimensions();
  const fontScale = useFontScale();
  const { top } = useSafeAreaInsets();
  const isSmall = useIsSmallScreen();
  const theme = useTheme();
  const [areaHeight, setAreaHeight] = useState(height);
  const [offset] = useState(() => new Animated.Value(0));
  // The first page is painted before those beside it are made.
  const drawn = useDeferredValue(pages.length, 1);

  const pictureHeight = width * PICTURE_RATIO;
  // Only windows wider than any phone come to the second value.
  const dotsLocation = Math.min(pictureHeight + top - (isSmall ? 100 : 80), areaHeight - TEXT_ROOM);
  const hasSubtitles = fontScale <= (isSmall ? 1.1 : 1.3) && pictureHeight <= height * 0.75;

  return (
    <>
      <Animated.ScrollView
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], NATIVELY)}
        onLayout={({ nativeEvent }) => setAreaHeight(nativeEvent.layout.height)}
        style={styles.pages}
        contentContainerStyle={{ height: areaHeight }}
      >
        {pages.slice(0, drawn).map(({ title, subTitle, imageSource }) => (
          <CarouselItem
            key={title}
            title={title}
            subTitle={hasSubtitles ? subTitle : undefined}
            imageSource={imageSource}
            dotsLocation={dotsLocation}
            theme={theme}
          />
        ))}
      </Animated.ScrollView>
      <PageDots count={pages.length} pageWidth={width} offset={offset} style={[styles.dots, { top: dotsLocation }]} />
    </>
  );
}

const styles = StyleSheet.create({
  pages: { flex: 1 },
  dots: { position: 'absolute', left: 0, right: 0 },
});
