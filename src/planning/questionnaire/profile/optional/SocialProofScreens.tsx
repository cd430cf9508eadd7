/*
 * Tells runners how many others share their ability, over a full-screen picture, before the chain
 * of optional pages goes on. Both route screens take the ability from the params and use useChain
 * to find the next page; the V1 screen also gives its button a tracking event. The count comes
 * from the parameter store, with built-in numbers to fall back on. In the dark theme extra layers
 * darken the picture behind the texts.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Ability } from '@/api/enums';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { type TrackingEvent, TrackingEventType } from '@/services/analytics';
import { ParameterStore, useFeatureFlags } from '@/services/flags';
import type { ROUTE_SOCIAL_PROOF, ROUTE_SOCIAL_PROOF_V1, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { ABILITY_MAP } from '@/text/constants/profile';
import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { getLocalImage, type PictureSource } from '@/ui/localImages';
import { COLORS_V2, hexWithOpacity, SPACING, useTheme, useThemeColors } from '@/ui/theme';

import { OTHER_RUNNER_COUNT, RUNNER_COUNTS } from './sampleContent';
import { useChain } from './useChain';

export function SocialProofScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_SOCIAL_PROOF>) {
  // The step named here tells the chain where the runner stands, so only the pages behind it can
  // follow.
  const goOn = useChain('V2', 'socialProof');
  return <SocialProofPage ability={params.ability} onContinue={() => goOn(params)} />;
}

export function SocialProofScreenV1({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_SOCIAL_PROOF_V1>) {
  const goOn = useChain('V1', 'socialProof');
  const trackingEvent = { name: 'Social Proof Continue Pressed', type: TrackingEventType.LOG };
  return <SocialProofPage ability={params.ability} onContinue={() => goOn(params)} trackingEvent={trackingEvent} />;
}

interface SocialProofPageProps {
  /**
   * Missing if the params carry no ability; the page then shows the general count.
   */
  ability?: Ability;
  onContinue: () => void;
  trackingEvent?: TrackingEvent;
}

function SocialProofPage({ ability, onContinue, trackingEvent }: SocialProofPageProps) {
  return (
    <QuestionScreen
      hasPicture
      footer={{ shadow: true }}
      button={{ text: strings.socialProof.continueBtn, onPress: onContinue, trackingEvent }}
    >
      {(footerButtonsHeight) => (
        <SocialProofSelection
          footerButtonsHeight={footerButtonsHeight}
          ability={ability}
          backgroundImg={getLocalImage('SOCIAL_PROOF_ONBOARDING')}
        />
      )}
    </QuestionScreen>
  );
}

interface SocialProofSelectionProps {
  footerButtonsHeight: number;
  ability?: Ability;
  backgroundImg?: PictureSource;
}

/**
 * Both ends are the same black, so only the opacity changes. With the locations 0.4 and 0.9 used
 * below, the top 40% of the picture stays clear, the black is at half strength at 65% of the
 * height, and it is full from 90% down.
 */
const FADE = [hexWithOpacity(COLORS_V2.primary.black, 0), COLORS_V2.primary.black] as const;

/** Tells the runner how many others of their ability train with us. */
function SocialProofSelection({ footerButtonsHeight, ability, backgroundImg }: SocialProofSelectionProps) {
  const theme = useTheme();
  const colors = useThemeColors();
  // The picture reaches under the status bar, so the scrolled content keeps clear of it by its own
  // padding.
  const { top } = useSafeAreaInsets();
  const count = useRunnersInAbility(ability);
  const { title, otherRunners, buildingPlan } = strings.socialProof;
  // Later children are painted over earlier ones: the picture, then the fade in the dark theme,
  // then the texts. The bottom padding equals the footer's height, so that the last lines can be
  // scrolled clear of the button.
  return (
    <>
      <AppImage source={backgroundImg} contentPosition="bottom" style={StyleSheet.absoluteFill} />
      {theme === 'dark' && <LinearGradient colors={FADE} locations={[0.4, 0.9]} style={StyleSheet.absoluteFill} />}
      <ScrollView
        bounces={false}
        contentContainerStyle={[styles.content, { paddingTop: top, paddingBottom: footerButtonsHeight }]}
      >
        <View style={[styles.texts, theme === 'dark' && styles.shade]}>
          <AppText type="titleLg" role="heading" color={colors.burntSienna} textAlign="center">
            {title}
          </AppText>
          <AppText type="bodyMdBold" textAlign="center">
            {otherRunners(ABILITY_MAP(ability), count)}
          </AppText>
          <AppText type="bodyMd" textAlign="center">
            {buildingPlan}
          </AppText>
        </View>
      </ScrollView>
    </>
  );
}

/**
 * Gives the count as text, ready to be put into the sentence. The flags hook stands before the
 * early return because React needs the same hooks at each render, even when the ability is
 * missing.
 */
function useRunnersInAbility(ability: Ability | undefined): string {
  const { evaluateParameterStore } = useFeatureFlags();
  if (!ability) return OTHER_RUNNER_COUNT;
  // The ability is itself the name of the parameter, and the built-in count for it is the default.
  // A runner with ELITE thus gets the stored ELITE value, or else RUNNER_COUNTS.ELITE.
  const count = evaluateParameterStore({
    parameterStore: ParameterStore.SOCIAL_PROOF_ONBOARDING_STORE,
    parameter: ability,
    parameterDefaultValue: RUNNER_COUNTS[ability],
  });
  // An empty value counts as missing here, so the sentence does not lose its number.
  return count || OTHER_RUNNER_COUNT;
}

/**
 * The content fills at least the screen and is pushed to its end, so short texts sit at the
 * bottom, just above the footer. Longer ones grow upwards and then scroll.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'flex-end' },
  texts: { gap: SPACING.s16, padding: SPACING.s24 },
  // Enlarged texts reach up into the picture.
  shade: { backgroundColor: hexWithOpacity(COLORS_V2.primary.black, 0.75) },
});
