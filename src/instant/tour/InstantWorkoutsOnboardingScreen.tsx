import { useNavigation } from '@react-navigation/native';
import { Animated, Easing, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppImage } from '@/ui/AppImage';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { useSwipedPages } from '@/ui/Carousel/useSwipedPages';
import { getLocalImage } from '@/ui/localImages';
import { NATIVELY } from '@/ui/motion/light';
import { OUT_OF_REACH } from '@/ui/outOfReach';
import { PageDots } from '@/ui/PageDots';
import { SPACING, useTheme, useThemeColors } from '@/ui/theme';

import { instantWorkoutsTestIDs } from '../testIDs';

const { screens: PAGES, nextButton, doneButton } = strings.instantWorkouts.onboardingScreens;
const LAST = PAGES.length - 1;

const BACKGROUNDS = {
  light: { pages: 'INSTANT_WORKOUTS_ONBOARDING_BACKGROUND_LIGHT', last: 'INSTANT_WORKOUTS_ONBOARDING_SCREEN_5_LIGHT' },
  dark: { pages: 'INSTANT_WORKOUTS_ONBOARDING_BACKGROUND_DARK', last: 'INSTANT_WORKOUTS_ONBOARDING_SCREEN_5_DARK' },
} as const;

const glide = (position: Animated.Value, toValue: number) =>
  Animated.timing(position, { toValue, duration: 750, easing: Easing.out(Easing.poly(4)), ...NATIVELY });

/** What one-off workouts are for, in four pictures and a word of caution. */
export function InstantWorkoutsOnboardingScreen() {
  const navigation = useNavigation();
  const theme = useTheme();
  const { shuttleGrey } = useThemeColors();
  const { width } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const { current, position, goTo, swipe } = useSwipedPages({ last: LAST, width, index: 0, glide });
  const isLast = current === LAST;
  const testIDs = instantWorkoutsTestIDs.tour;

  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [0, -width] });
  const strip = { flexDirection: 'row', width: PAGES.length * width, transform: [{ translateX }] } as const;

  return (
    <AppScreen testID={testIDs.screen}>
      <AppImage source={getLocalImage(BACKGROUNDS[theme][isLast ? 'last' : 'pages'])} style={StyleSheet.absoluteFill} />
      <GestureDetector gesture={swipe}>
        <View style={[styles.window, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
          <Animated.View style={[styles.pages, strip]}>
            {PAGES.map((page, index) => (
              <View key={page.heading} {...(index !== current && OUT_OF_REACH)} style={[styles.page, { width }]}>
                {isLast ? (
                  <ScrollView contentContainerStyle={styles.words}>
                    <Words {...page} />
                  </ScrollView>
                ) : (
                  'image' in page && (
                    <AppImage
                      source={getLocalImage(page.image[theme])}
                      contentFit="contain"
                      contentPosition="bottom"
                      style={styles.picture}
                    />
                  )
                )}
              </View>
            ))}
          </Animated.View>
          <View style={[styles.panel, { minHeight: isLast ? 78 : 220 }]}>
            {!isLast && (
              <View style={styles.captions}>
                <PageDots count={PAGES.length} pageWidth={1} offset={position} color={shuttleGrey.text} />
                <Animated.View style={strip}>
                  {PAGES.slice(0, LAST).map((page, index) => (
                    <View key={page.heading} {...(index !== current && OUT_OF_REACH)} style={{ width }}>
                      <Words {...page} />
                    </View>
                  ))}
                </Animated.View>
              </View>
            )}
            <AppButton
              type="secondary"
              testID={testIDs.next}
              onPress={() => (isLast ? navigation.goBack() : goTo(current + 1))}
              containerStyle={styles.button}
            >
              {isLast ? doneButton : nextButton}
            </AppButton>
          </View>
        </View>
      </GestureDetector>
    </AppScreen>
  );
}

const Words = ({ heading, body }: { heading: string; body: string }) => (
  <View style={styles.text}>
    <AppText type="titleMd" role="heading" textAlign="center">
      {heading}
    </AppText>
    <AppText type="bodyMd" textAlign="center">
      {body}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  window: { flex: 1, overflow: 'hidden' },
  pages: { flex: 1 },
  page: { justifyContent: 'flex-end' },
  // A browser would start to drag the picture itself.
  picture: { height: '85%', marginHorizontal: SPACING.s16, pointerEvents: 'none' },
  words: { flexGrow: 1, justifyContent: 'flex-end' },
  text: { gap: SPACING.s8, paddingHorizontal: SPACING.s16 },
  panel: { justifyContent: 'flex-end' },
  captions: { flexGrow: 1, gap: SPACING.s16, paddingTop: SPACING.s16 },
  button: { margin: SPACING.s16 },
});
