import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useMarkCommunityFeatureTourCompleteMutation } from '@/api';
import { community } from '@/text/table/community';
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

const { screens: PAGES, nextButton, doneButton } = community.onboardingScreen;
const LAST = PAGES.length - 1;
const BACKGROUNDS = {
  light: 'COMMUNITY_ONBOARDING_BACKGROUND_LIGHT',
  dark: 'COMMUNITY_ONBOARDING_BACKGROUND_DARK',
} as const;

const glide = (position: Animated.Value, toValue: number) =>
  Animated.timing(position, { toValue, duration: 750, easing: Easing.out(Easing.poly(4)), ...NATIVELY });

/** What the community has to offer, in six pictures. Whoever has opened it has seen it. */
export function CommunityFeatureTourScreen() {
  const navigation = useNavigation();
  const theme = useTheme();
  const { shuttleGrey } = useThemeColors();
  const { width } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const { current, position, goTo, swipe } = useSwipedPages({ last: LAST, width, index: 0, glide });
  const [markComplete] = useMarkCommunityFeatureTourCompleteMutation({
    refetchQueries: ['GetCommunityFeatureTourDetails'],
  });
  // After a failure it opens again at the next start.
  const mark = useEffectEvent(() => void markComplete().catch(() => {}));
  useEffect(() => mark(), []);

  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [0, -width] });
  const strip = { flexDirection: 'row', width: PAGES.length * width, transform: [{ translateX }] } as const;

  return (
    <AppScreen>
      <GestureDetector gesture={swipe}>
        <View style={styles.window}>
          <View style={[styles.pictures, { paddingTop: top }]}>
            <AppImage source={getLocalImage(BACKGROUNDS[theme])} style={StyleSheet.absoluteFill} />
            <Animated.View style={[styles.fill, strip]}>
              {PAGES.map(({ heading, image }) => (
                <View key={heading} style={[styles.page, { width }]}>
                  <AppImage
                    source={getLocalImage(image[theme])}
                    contentFit="contain"
                    contentPosition="bottom"
                    style={styles.picture}
                  />
                </View>
              ))}
            </Animated.View>
          </View>
          <PageDots count={PAGES.length} pageWidth={1} offset={position} color={shuttleGrey.text} style={styles.dots} />
          <Animated.View style={strip}>
            {PAGES.map(({ heading, body }, index) => (
              <View key={heading} {...(index !== current && OUT_OF_REACH)} style={[styles.words, { width }]}>
                <AppText type="titleMd" role="heading" textAlign="center">
                  {heading}
                </AppText>
                <AppText type="bodySm" textAlign="center">
                  {body}
                </AppText>
              </View>
            ))}
          </Animated.View>
          <AppButton
            type="secondary"
            onPress={() => (current === LAST ? navigation.goBack() : goTo(current + 1))}
            containerStyle={[styles.button, { marginBottom: Math.max(bottom, SPACING.s32) }]}
          >
            {current === LAST ? doneButton : nextButton}
          </AppButton>
        </View>
      </GestureDetector>
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  window: { flex: 1, overflow: 'hidden' },
  pictures: { flex: 1 },
  page: { justifyContent: 'flex-end' },
  // A browser would start to drag the picture itself.
  picture: { height: '90%', pointerEvents: 'none' },
  dots: { marginVertical: SPACING.s16 },
  words: { gap: SPACING.s8, paddingHorizontal: SPACING.s16 },
  button: { marginTop: SPACING.s16, marginHorizontal: SPACING.s16 },
});
