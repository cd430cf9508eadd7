/*
 * Shows a full-screen video with a greeting on top and a button that leads to the step
 * `stepAfterCoach` picks from the route's params. The screen owns the mute state, which the sound
 * button flips and `CoachVideo` receives. `CoachVideo` looks up the video's address, decides when
 * it plays and hides it behind a skeleton until the picture has settled. The layers are drawn from
 * back to front: video, darkening, text, then a fade behind the footer.
 */
import { useIsFocused } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { clock } from '@/platform/clock';
import { VideoLoop } from '@/platform/videoStream';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { Parameter, ParameterDefaultValue, ParameterStore, useFeatureFlags } from '@/services/flags';
import { navigateToTarget } from '@/services/navigation';
import type { ROUTE_COACH_INTRODUCTION_ONBOARDING, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppText } from '@/ui/AppText';
import { FullScreenVideoSkeleton } from '@/ui/FullScreenVideoSkeleton';
import { Icon } from '@/ui/Icon';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';
import { ON_PICTURE } from '@/ui/theme/onPicture';

import { stepAfterCoach } from './firstStep';

/** A stream's first pictures are coarse. */
const SETTLING_MS = 900;

/** The head coach says hello, before the first question. */
export function CoachIntroductionScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_COACH_INTRODUCTION_ONBOARDING>) {
  const texts = strings.coachIntroduction;
  // The layout takes shares of the window's height. At 800 the gap above the name is up to 400 and
  // the greeting's box 160. The top padding is at least 40, but an inset of 59 would win over
  // that.
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  // Starts muted. Under reduced motion this also keeps the video still, because `CoachVideo` ties
  // playing to the sound.
  const [isMuted, setIsMuted] = useState(true);

  // The footer's measured height comes in through the render function. It pads the text so that it
  // ends above the button, and sets the height of the fade. The fade's middle stop is where the
  // extra `SPACING.s32` ends and the footer begins: with a footer three times that spacing it lies
  // at 1/4, and from there down the colour is solid.
  return (
    <QuestionScreen
      hasPicture
      testID="coach-introduction-screen"
      button={{ text: texts.continueBtn, onPress: () => navigateToTarget(navigation, stepAfterCoach(params)) }}
    >
      {(footerButtonsHeight) => (
        <>
          <CoachVideo isMuted={isMuted} />
          <LinearGradient colors={DARKENING} style={styles.darkening} />
          <View
            style={[styles.overlay, { paddingTop: Math.max(top, height / 20), paddingBottom: footerButtonsHeight }]}
          >
            <View style={styles.sound}>
              <AppIconButton
                type={isMuted ? 'shuttle' : 'darkOverlay'}
                accessibilityLabel={isMuted ? spoken.unmute : spoken.mute}
                icon={<Icon name={isMuted ? 'speakerOff' : 'speaker'} />}
                iconSize={SPACING.s22}
                onPress={() => setIsMuted(!isMuted)}
              />
            </View>
            <View style={[styles.gap, { height: height / 2 }]} />
            <AppText type="titleXxl" role="heading" color={white} style={styles.name}>
              {texts.nameTitle}
            </AppText>
            <View style={{ height: height / 5 }}>
              <ScrollView tabIndex={0} contentContainerStyle={styles.greeting}>
                <AppText type="titleSm" color={echoBlue}>
                  {texts.roleTitle}
                </AppText>
                <AppText type="bodySm" color={porcelain}>
                  {texts.audioText}
                </AppText>
              </ScrollView>
            </View>
          </View>
          <LinearGradient
            colors={FADE}
            locations={[0, SPACING.s32 / (footerButtonsHeight + SPACING.s32), 1]}
            style={[styles.fade, { height: footerButtonsHeight + SPACING.s32 }]}
          />
        </>
      )}
    </QuestionScreen>
  );
}

/**
 * The video is mounted from the start and the skeleton lies over it, since loading can only be
 * reported by a video that is already there.
 */
function CoachVideo({ isMuted }: { isMuted: boolean }) {
  const { background } = useThemeColors();
  // Pauses the video while another screen has the focus, as this one may stay mounted beneath it.
  const isFocused = useIsFocused();
  const isReduced = useReducedMotion();
  const uri = useFeatureFlags().evaluateParameterStore({
    parameterStore: ParameterStore.COACH_INTRODUCTION_VIDEO,
    parameter: Parameter.VIDEO_URL,
    parameterDefaultValue: ParameterDefaultValue.VIDEO_URL_DEFAULT,
  });
  // Loading and showing are separate states: the first starts the timer, and the second takes the
  // skeleton away when the timer ends.
  const [isLoaded, setIsLoaded] = useState(false);
  const [isShown, setIsShown] = useState(false);

  // The effect depends on `isLoaded` alone, so a repeated load event doesn't start the wait again.
  // The cleanup stops the timer if the screen goes away before it ends.
  useEffect(() => {
    if (!isLoaded) return;
    const timer = clock.setTimeout(() => setIsShown(true), SETTLING_MS);
    return () => clock.clearTimeout(timer);
  }, [isLoaded]);

  return (
    <View style={StyleSheet.absoluteFill}>
      {/* With reduced motion it stands still, until the runner asks to hear it. */}
      <VideoLoop
        uri={uri}
        plays={isFocused && !(isReduced && isMuted)}
        isMuted={isMuted}
        onLoaded={() => setIsLoaded(true)}
      />
      {!isShown && (
        <View testID="coach-video-skeleton" style={[StyleSheet.absoluteFill, { backgroundColor: background }]}>
          <FullScreenVideoSkeleton />
        </View>
      )}
    </View>
  );
}

const { codBlack, white, echoBlue, porcelain } = COLORS_V2.primary;
/**
 * With no locations given, the four colours are spread evenly over the lower half of the screen.
 * The opacity reaches 0.8 a third of the way down that half, and full black only at the bottom
 * edge.
 */
const DARKENING = [
  hexWithOpacity(codBlack, 0),
  hexWithOpacity(codBlack, 0.8),
  hexWithOpacity(codBlack, 0.9),
  codBlack,
] as const;
/** On a small screen the greeting goes on behind the button. */
const FADE = [hexWithOpacity(codBlack, 0), codBlack, codBlack] as const;

/**
 * `fade` is drawn over the greeting, so it has to let touches through, or the part beneath it
 * couldn't be scrolled.
 */
const styles = StyleSheet.create({
  darkening: { position: 'absolute', top: '50%', bottom: 0, left: 0, right: 0 },
  overlay: { flex: 1, paddingHorizontal: SPACING.s16 },
  sound: { alignSelf: 'flex-end' },
  // Gives way on a small screen, where the greeting would lie under the button.
  gap: { flexShrink: 1 },
  name: {
    fontSize: 48,
    lineHeight: 60,
    fontFamily: 'Manrope-ExtraBold',
    ...ON_PICTURE,
  },
  greeting: { gap: SPACING.s12, paddingBottom: SPACING.s24 },
  fade: { position: 'absolute', bottom: 0, left: 0, right: 0, pointerEvents: 'none' },
});
