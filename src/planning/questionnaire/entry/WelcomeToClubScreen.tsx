/*
 * Sends the accepted terms as soon as the screen mounts, while the profile and the plan catalogue
 * load. A press on the button then takes one of two ways: a runner with an active order is
 * authenticated at once, and anyone else has a ticked opt-in sent before the stored links, the
 * profile and the catalogue are gathered into an invitation. The first step chosen from that
 * invitation is where navigation goes. Two time limits keep slow answers from blocking the way,
 * and the end of the confetti sets off the sign-up report.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetPlansV3Query, useGetWelcomeToClubQuery, useUpdateAcceptedTermsMutation } from '@/api';
import { useFontScale } from '@/platform/textSize';
import { meetsCoach } from '@/running/coaches/meetsCoach';
import { MailingListEmailModal } from '@/running/questions/MailingListEmailModal';
import { TrackingEventType } from '@/services/analytics';
import { useAuthSelector } from '@/services/authContext';
import { AuthState } from '@/services/authRef';
import { ExperimentFlag, useFeatureFlags } from '@/services/flags';
import { guarded } from '@/services/guarded';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import { logger } from '@/services/logger';
import { navigateToTarget } from '@/services/navigation';
import type { ROUTE_WELCOME_TO_CLUB, RouteParams } from '@/services/routes';
import {
  AF_RACE_REFER_PLAN_ID,
  getSharePlanDeepLinkParamsFromMkkvStorage,
  getStringFromMkkvStorage,
  ONELINK_PLAN_REFERRAL_CODE,
} from '@/services/store';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppCheckbox } from '@/ui/AppCheckbox';
import { AppConfettiCannon } from '@/ui/AppConfettiCannon';
import { AppImage } from '@/ui/AppImage';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { triggerFeedback } from '@/ui/feedback';
import { getLocalImage } from '@/ui/localImages';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';
import { useIsSmallScreen } from '@/ui/useIsSmallScreen';

import { useOnboardingDefaults } from '../useOnboardingDefaults';
import { stepAfterWelcome } from './firstStep';
import { reportSignUp } from './reportSignUp';
import { useEmailOptIn } from './useEmailOptIn';

export const welcomeToClubScreenTestIDs = {
  screen: 'welcome-to-club-screen',
  header: 'welcome-to-club-header',
  getStarted: 'get-started-button',
};

const CONFETTI_DELAY_MS = 50;
/** The answers decide where the runner goes, but a slow server must not hold them here. */
const LONGEST_WAIT_MS = 5000;
/** Nothing shows that the opt-in is being sent. A slower one goes on behind the next screen. */
const LONGEST_OPT_IN_MS = 1500;
/**
 * Shared by the feature flags and the button's tracking event, so that both record the press under
 * one name.
 */
const CONTINUE_EVENT = 'Welcome Continue Pressed';

/** Greets a runner who has just signed up, and leads to whatever has brought them here. */
export function WelcomeToClubScreen({ navigation }: NativeStackScreenProps<RouteParams, typeof ROUTE_WELCOME_TO_CLUB>) {
  const texts = strings.welcomeToClubScreen;
  const testIDs = welcomeToClubScreenTestIDs;
  const { top, bottom } = useSafeAreaInsets();
  // The longer subtitle needs space: at a font scale of 1.2 it shows on a normal screen (below
  // 1.3) but gives way to the short one on a small screen (not below 1.1).
  const hasRoom = useFontScale() < (useIsSmallScreen() ? 1.1 : 1.3);
  const flags = useFeatureFlags();
  const authenticateUser = useAuthSelector((auth) => auth.authenticateUser);
  const { userFirstName } = useOnboardingDefaults();
  const { data, loading } = useGetWelcomeToClubQuery();
  const catalogue = useGetPlansV3Query();
  const [acceptTerms] = useUpdateAcceptedTermsMutation();
  const profile = data?.userProfile;
  const optIn = useEmailOptIn(profile);
  // Read once, at mount, so the loading state and the lookup in the catalogue work with the same
  // code even if storage changes meanwhile. The other links are read at the press.
  const [referralCode] = useState(() => getStringFromMkkvStorage(ONELINK_PLAN_REFERRAL_CODE));
  const startConfetti = useHasRendered(CONFETTI_DELAY_MS);
  // Turns true after the wait and so releases the button even if a query is still loading.
  const hasWaited = useHasRendered(LONGEST_WAIT_MS);
  // A ref rather than state, because a second press must see the change at once, without waiting
  // for a render.
  const isSubscribing = useRef(false);

  // An effect event sees the current flags and profile without making the effect below depend on
  // them. A failed mutation is only logged, so it doesn't keep the runner here.
  const arrive = useEffectEvent(() => {
    if (flags.evaluateExperimentFlag({ flag: ExperimentFlag.DOPAMINE }))
      void triggerFeedback({ haptic: 'impactMedium' });
    const user = { __typename: 'User' as const, id: profile?.id ?? '', acceptedTerms: true };
    acceptTerms({ optimisticResponse: { updateAcceptedTerms: user } }).catch(() =>
      logger.info('Error updating acceptedTerms flag for user.'),
    );
  });
  // The empty list ties this to mounting. With the profile as a dependency, the terms would be
  // sent again when it loads.
  useEffect(() => arrive(), []);

  const getStarted = async () => {
    // Ignores further presses while the opt-in is under way, which would otherwise send it and
    // navigate twice.
    if (isSubscribing.current) return;
    flags.logFeatureFlagEvent(CONTINUE_EVENT);
    // Comes before the opt-in, so a runner with an active order goes straight in and even a ticked
    // box sends nothing.
    if (data?.getActiveOrderV2) return authenticateUser({ state: AuthState.AUTHENTICATED });
    if (optIn.isChecked) {
      isSubscribing.current = true;
      // Goes on after success, failure or 1500 ms, whichever comes first.
      await guarded('The e-mail opt-in', LONGEST_OPT_IN_MS, optIn.subscribe);
      // Without this reset the button would stay dead for a runner who comes back to this screen.
      isSubscribing.current = false;
    }
    // Collects everything that is known; which link wins is decided in stepAfterWelcome. The race
    // falls back with || so that an empty stored string also gives way to the partner's race. A
    // referral code counts only if the loaded catalogue has a plan with that id, so an unknown
    // code, or a catalogue that is still loading after five seconds, leaves it undefined.
    const invitation = {
      sharedPlan: getSharePlanDeepLinkParamsFromMkkvStorage(),
      raceId: getStringFromMkkvStorage(AF_RACE_REFER_PLAN_ID) || profile?.partnerCodeRaceAttribution,
      referredPlanId: catalogue.data?.plansV3?.find((plan) => plan?.id === referralCode)?.id,
    };
    navigateToTarget(navigation, stepAfterWelcome(invitation, meetsCoach(flags)));
  };

  // The button waits for the profile query, and for the catalogue only when there is a referral
  // code to look up in it. After five seconds it stops waiting for either.
  return (
    <AppScreen testID={testIDs.screen} statusBarOverride="dark-content">
      <AppImage source={getLocalImage('WELCOME_BG')} style={StyleSheet.absoluteFill} />
      <LinearGradient colors={LIGHT} locations={[0, 0.65, 0.85]} style={[styles.shade, styles.upperHalf]} />
      <LinearGradient colors={DARK} style={[styles.shade, styles.lowerHalf]} />
      <View style={[styles.greeting, { paddingTop: top + SPACING.s32 }]}>
        <AppText type="titleLg" role="heading" testID={testIDs.header} color={codBlack} textAlign="center">
          {texts.title(userFirstName)}
        </AppText>
        <AppText type="bodySm" color={codBlack} textAlign="center" maxFontSizeMultiplier={1.5}>
          {hasRoom ? texts.testSubtitle : texts.testSubtitleShort}
        </AppText>
      </View>
      <View style={[styles.actions, { paddingBottom: bottom || SPACING.s16 }]}>
        <OptInCard isChecked={optIn.isChecked} onPress={optIn.toggle} />
        <AppButton
          type="primarySienna"
          transparentBackground
          testID={testIDs.getStarted}
          loading={!hasWaited && (loading || (!!referralCode && catalogue.loading))}
          onPress={getStarted}
          trackingEvent={{ name: CONTINUE_EVENT, type: TrackingEventType.EVENT }}
        >
          {texts.continueBtn}
        </AppButton>
      </View>
      <MailingListEmailModal {...optIn.modal} />
      <AppConfettiCannon startConfetti={startConfetti} onConfettiFinish={reportSignUp} />
    </AppScreen>
  );
}

/**
 * The whole card toggles the opt-in, not just the box. It isn't accessible itself, so that
 * assistive technology meets the labelled checkbox inside it instead of one merged element.
 */
function OptInCard({ isChecked, onPress }: { isChecked: boolean; onPress: () => void }) {
  const { testOptInCallToAction, testOptInText } = strings.welcomeToClubScreen;
  const { burntSienna, darkGrey, neptune } = useThemeColors();
  return (
    <AppTouchable
      accessible={false}
      onPress={onPress}
      style={[styles.optIn, { borderColor: isChecked ? burntSienna : darkGrey }]}
    >
      <AppCheckbox aria-label={testOptInCallToAction} isChecked={isChecked} onPress={onPress} />
      <AppText type="bodySm" maxFontSizeMultiplier={1.3} style={styles.optInText}>
        <AppText type="bodySm" maxFontSizeMultiplier={1.3} color={neptune}>
          {testOptInCallToAction}
        </AppText>
        {testOptInText}
      </AppText>
    </AppTouchable>
  );
}

const { white, codBlack } = COLORS_V2.primary;
/**
 * One colour for each of the three locations on the upper gradient, so the two lists must stay
 * equally long. The shade covers half the screen and is clear from 0.85 of its height, about 42%
 * of the way down the screen.
 */
const LIGHT = [hexWithOpacity(white, 0.9), hexWithOpacity(white, 0.8), hexWithOpacity(white, 0)] as const;
const DARK = [hexWithOpacity(codBlack, 0), codBlack] as const;

/**
 * Both shades are half as tall as the screen and pinned to opposite edges. The greeting's flex
 * takes up the free height and so pushes the actions to the bottom.
 */
const styles = StyleSheet.create({
  shade: { position: 'absolute', left: 0, right: 0, height: '50%' },
  upperHalf: { top: 0 },
  lowerHalf: { bottom: 0 },
  greeting: { flex: 1, gap: SPACING.s12, paddingHorizontal: SPACING.s24 },
  actions: { gap: SPACING.s16, paddingHorizontal: SPACING.s16 },
  optIn: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s12,
    padding: SPACING.s16,
    borderWidth: 1,
    borderRadius: SPACING.s12,
    backgroundColor: hexWithOpacity(codBlack, 0.8),
  },
  optInText: { flex: 1 },
});
