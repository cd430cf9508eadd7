import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Animated, Easing, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppImage } from '@/ui/AppImage';
import { AppScreen } from '@/ui/AppScreen';
import { AppText, type TextType } from '@/ui/AppText';
import { useSwipedPages } from '@/ui/Carousel/useSwipedPages';
import { getLocalImage } from '@/ui/localImages';
import { NATIVELY } from '@/ui/motion/light';
import { OUT_OF_REACH } from '@/ui/outOfReach';
import { PageDots } from '@/ui/PageDots';
import { hexWithOpacity, SPACING, useTheme, useThemeColors } from '@/ui/theme';

import { instantWorkoutsTestIDs } from '../testIDs';

const { screens: PAGES, nextButton, doneButton } = strings.instantWorkouts.onboardingScreens;
const LAST = PAGES.length - 1;

const BACKGROUNDS = {
  light: { pages: 'INSTANT_WORKOUTS_ONBOARDING_BACKGROUND_LIGHT', last: 'INSTANT_WORKOUTS_ONBOARDING_SCREEN_5_LIGHT' },
  dark: { pages: 'INSTANT_WORKOUTS_ONBOARDING_BACKGROUND_DARK', last: 'INSTANT_WORKOUTS_ONBOARDING_SCREEN_5_DARK' },
} as const;

/** Where the faces end on the last picture, in its widths. */
const FACES_ABOVE_MIDDLE = 0.375;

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
  // The picture fills the page from its middle. Large texts scroll below the coaches' faces.
  const [height, setHeight] = useState(0);
  const facesEnd = Math.max(insets.top, height / 2 - FACES_ABOVE_MIDDLE * width);
  const testIDs = instantWorkoutsTestIDs.tour;

  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [0, -width] });
  const strip = { flexDirection: 'row', width: PAGES.length * width, transform: [{ translateX }] } as const;

  return (
    <AppScreen testID={testIDs.screen}>
      <AppImage source={getLocalImage(BACKGROUNDS[theme][isLast ? 'last' : 'pages'])} style={StyleSheet.absoluteFill} />
      <GestureDetector gesture={swipe}>
        <View
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          style={[styles.window, { paddingTop: insets.top }]}
        >
          {isLast && <Veil top={facesEnd - FADE / 2} />}
          <Animated.View style={[styles.pages, strip]}>
            {PAGES.map((page, index) => (
              <View key={page.heading} {...(index !== current && OUT_OF_REACH)} style={[styles.page, { width }]}>
                {isLast ? (
                  <ScrollView style={{ marginTop: facesEnd - insets.top }} contentContainerStyle={styles.words}>
                    <View style={styles.caution}>
                      <Words {...page} type="bodySm" />
                    </View>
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
          <View
            style={[styles.panel, { minHeight: (isLast ? 78 : 220) + insets.bottom, paddingBottom: insets.bottom }]}
          >
            {!isLast && <Veil top={-FADE} />}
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

/** No text can be read on the bare pictures, so they fade from here on. */
function Veil({ top }: { top: number }) {
  const { background } = useThemeColors();
  return (
    <View style={[StyleSheet.absoluteFill, { top }]}>
      <LinearGradient colors={[hexWithOpacity(background, 0), background]} style={{ height: FADE }} />
      <View style={{ flex: 1, backgroundColor: background }} />
    </View>
  );
}

const FADE = SPACING.s48;

const Words = ({ heading, body, type = 'bodyMd' }: { heading: string; body: string; type?: TextType }) => (
  <View style={styles.text}>
    <AppText type="titleMd" role="heading" textAlign="center">
      {heading}
    </AppText>
    <AppText type={type} textAlign="center">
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
  caution: { paddingTop: SPACING.s16 },
  text: { gap: SPACING.s8, paddingHorizontal: SPACING.s16 },
  panel: { justifyContent: 'flex-end' },
  captions: { flexGrow: 1, gap: SPACING.s16, paddingTop: SPACING.s16 },
  button: { margin: SPACING.s16 },
});
