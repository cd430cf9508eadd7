import { StackActions, useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { Animated, Easing, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ROUTE_ACCOUNT_CONNECTED_APPS } from '@/services/routes';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { AppScreen } from '@/ui/AppScreen';
import { useSwipedPages } from '@/ui/Carousel/useSwipedPages';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { NATIVELY } from '@/ui/motion/light';
import { OUT_OF_REACH } from '@/ui/outOfReach';
import { PageDots } from '@/ui/PageDots';
import { COLORS_V2, SPACING, Themes, useThemeColors } from '@/ui/theme';

import { MemoizedGarminEducationCarouselItem } from './GarminEducationCarouselItem';

const { carouselItems: PAGES, nextBtn, doneBtn } = strings.connectedAppsSetup.garmin;
const LAST = PAGES.length - 1;
const PICTURE_SHARE = 0.6;

const glide = (position: Animated.Value, toValue: number) =>
  Animated.timing(position, { toValue, duration: 350, easing: Easing.out(Easing.cubic), ...NATIVELY });

/** What a connected Garmin brings, in three pictures. */
export function GarminEducationScreen() {
  const navigation = useNavigation();
  const { background, darkGrey } = useThemeColors();
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const { current, position, goTo, swipe } = useSwipedPages({ last: LAST, width, index: 0, glide });
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const imageHeight = height * PICTURE_SHARE;
  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [0, -width] });
  // Where they aren't open, they take this screen's place.
  const close = () => navigation.dispatch(StackActions.popTo(ROUTE_ACCOUNT_CONNECTED_APPS));

  return (
    <AppScreen>
      <LinearGradient
        colors={[COLORS_V2.secondary.lightBlue, background]}
        locations={[0.5, 1]}
        style={[styles.backdrop, { height: imageHeight }]}
      />
      <GestureDetector gesture={swipe}>
        <View style={styles.window}>
          <Animated.View style={[styles.pages, { width: PAGES.length * width, transform: [{ translateX }] }]}>
            {PAGES.map((page, index) => (
              <View key={page.title} {...(index !== current && OUT_OF_REACH)} style={{ width }}>
                <MemoizedGarminEducationCarouselItem
                  imageHeight={imageHeight}
                  footerHeight={footerButtonsHeight}
                  {...page}
                />
              </View>
            ))}
          </Animated.View>
          <PageDots
            count={PAGES.length}
            pageWidth={1}
            offset={position}
            color={darkGrey}
            style={[styles.dots, { top: imageHeight + SPACING.s16 }]}
          />
        </View>
      </GestureDetector>
      <AppHeaderButton
        type="close"
        // The backdrop is light there in both themes.
        themeOverride={Themes.light}
        onPress={close}
        style={[styles.close, { top: top + SPACING.s8 }]}
      />
      <FooterButtons
        onLayout={onLayoutFooterButtons}
        row1={
          <AppButton
            type="secondary"
            onPress={() => (current === LAST ? close() : goTo(current + 1))}
            trackingEvent={{ name: 'Garmin Learn More Pressed' }}
          >
            {current === LAST ? doneBtn : nextBtn}
          </AppButton>
        }
      />
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  backdrop: { position: 'absolute', top: 0, left: 0, right: 0 },
  window: { flex: 1, overflow: 'hidden' },
  pages: { flex: 1, flexDirection: 'row' },
  dots: { position: 'absolute', left: 0, right: 0 },
  close: { position: 'absolute', right: SPACING.s8 },
});
