import { type ComponentRef, useDeferredValue, useLayoutEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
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

const pages = welcomeScreen.carouselItems.filter(({ imageSource }) => imageSource);

/** What the app offers, page by page. */
export function WelcomeCarousel() {
  const area = useRef<ComponentRef<typeof View>>(null);
  const texts = useRef<ComponentRef<typeof View>[]>([]);
  /** What the longest text leaves of the area. */
  const [roomAbove, setRoomAbove] = useState(Infinity);
  const { width, height } = useWindowDimensions();
  const fontScale = useFontScale();
  const { top } = useSafeAreaInsets();
  const isSmall = useIsSmallScreen();
  const theme = useTheme();
  const [offset] = useState(() => new Animated.Value(0));
  // The first page is painted before the pictures beside it are made.
  const drawn = useDeferredValue(pages.length, 1);

  const pictureHeight = width * PICTURE_RATIO;
  const dotsLocation = Math.min(pictureHeight + top - (isSmall ? 100 : 80), roomAbove);
  const hasSubtitles = fontScale <= (isSmall ? 1.1 : 1.3) && pictureHeight <= height * 0.75;

  const measure = () => {
    const [whole, ...needed] = [area.current!, ...texts.current].map((view) => view.getBoundingClientRect().height);
    setRoomAbove(whole! - Math.max(...needed));
  };
  // In time for the first frame, which the first call of `onLayout` comes after.
  useLayoutEffect(measure, []);

  return (
    <View ref={area} onLayout={measure} style={styles.area}>
      <Animated.ScrollView
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], NATIVELY)}
        contentContainerStyle={styles.pages}
      >
        {pages.map(({ title, subTitle, imageSource }, index) => (
          <View
            key={title}
            ref={(view) => void (view && (texts.current[index] = view))}
            onLayout={measure}
            style={{ marginTop: dotsLocation }}
          >
            <CarouselItem
              title={title}
              subTitle={hasSubtitles ? subTitle : undefined}
              imageSource={index < drawn ? imageSource : undefined}
              dotsLocation={dotsLocation}
              theme={theme}
            />
          </View>
        ))}
      </Animated.ScrollView>
      <PageDots count={pages.length} pageWidth={width} offset={offset} style={[styles.dots, { top: dotsLocation }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  pages: { alignItems: 'flex-start' },
  dots: { position: 'absolute', left: 0, right: 0 },
});
