/*
 * Shows a plan that someone has shared through a link and lets the runner join it or go on to set
 * a goal of their own. The screen fetches the plan from the link's params and tells three outcomes
 * apart: a plan to show, an invitation that is gone, and a failed request that can be tried again.
 * `Invitation` draws the plan and, on joining, combines it with the runner's earlier answers to
 * find the next step. The stored link is deleted on leaving, but only after one of the first two
 * outcomes.
 */
import { CombinedGraphQLErrors } from '@apollo/client';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetSharePlanDetailsV3Query, useGetUserOnboardingDefaultsQuery } from '@/api';
import { getPlanImage } from '@/running/plan/look/getPlanImage';
import { PlanIcon } from '@/running/plan/look/PlanIcon';
import { onboardingButtonTestIDs } from '@/running/questions/testIDs';
import { getRaceImageURIFromName } from '@/running/races/getRaceImageURIFromName';
import { useAnalytics } from '@/services/analytics';
import { determineParams } from '@/services/links';
import { logger } from '@/services/logger';
import { navigateTo, navigateToTarget } from '@/services/navigation';
import { type ROUTE_ONBOARDING_SHARE_PLAN, ROUTE_WHATS_YOUR_GOAL, type RouteParams } from '@/services/routes';
import { AF_SHARE_PLAN, deleteFromMkkvStorage } from '@/services/store';
import { strings } from '@/text';
import { AlertText } from '@/ui/AlertText';
import { goBackOrHome } from '@/ui/AppBackButton/goBackOrHome';
import { AppButton } from '@/ui/AppButton';
import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { AppImage } from '@/ui/AppImage';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { Center } from '@/ui/Center';
import { FooterButtons } from '@/ui/FooterButtons';
import { LoadedContent } from '@/ui/LoadedContent';
import { ProfileIcon } from '@/ui/ProfileIcon';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { CIRCLE_BORDER_RADIUS, hexWithOpacity, SPACING, useThemeColors, Z_INDEX } from '@/ui/theme';
import { Toast } from '@/ui/Toast';
import { useIsSmallScreen } from '@/ui/useIsSmallScreen';

import { onboardingDefaultsOf } from '../useOnboardingDefaults';
import { joinSharedPlan, raceToJoin, type SharedPlan } from './joinSharedPlan';

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_ONBOARDING_SHARE_PLAN>;

/**
 * Exported so that tests can find the parts of the screen by the same ids.
 */
export const sharePlanOnboardingModalTestIDs = {
  screen: 'share-plan-onboarding-modal',
  title: 'title',
  icons: 'icons',
  footer: 'footer-btns',
};

const texts = strings.sharePlanOnboardingModal;
const testIDs = sharePlanOnboardingModalTestIDs;

/** Where a friend's link leads: join their plan, or make one's own. */
export function SharePlanOnboardingModal({ navigation, route: { params } }: Props) {
  const { top } = useSafeAreaInsets();
  const { background } = useThemeColors();
  const { track } = useAnalytics();
  // `network-only` asks the server each time rather than answering from the cache, as a shared
  // plan may have changed or gone since. The last option lets `loading` turn true again on a
  // refetch.
  const { data, loading, error, refetch } = useGetSharePlanDetailsV3Query({
    variables: { input: determineParams(params?.deep_link_sub1, params?.action) },
    fetchPolicy: 'network-only',
    notifyOnNetworkStatusChange: true,
  });
  const shared = data?.getSharePlanDetailsV3;
  // The server has answered and there is no plan: either without an error or with GraphQL errors.
  // Any other error, such as a lost connection, doesn't count, and falls to `LoadedContent` with
  // its refresh.
  const isGone = !shared && !loading && (!error || CombinedGraphQLErrors.is(error));
  // Decides whether the stored link is used up. While loading or after a failed connection it is
  // false, no cleanup is set up, and the link stays in storage.
  const isAnswered = !!shared || isGone;

  // An effect event can call the latest `track` without being a dependency, so the effect below
  // reports once per mount and not again when `track` changes.
  const report = useEffectEvent(() => track('Share Plan Link Consumed'));
  useEffect(() => report(), []);
  // An invitation that couldn't be shown is still to come.
  useEffect(() => (isAnswered ? () => deleteFromMkkvStorage(AF_SHARE_PLAN) : undefined), [isAnswered]);

  // The close button stands outside the branches and after them, so there is a way out while
  // loading, after an error and over the picture alike. Its `top` is the safe area's inset, which
  // keeps it below the status bar.
  return (
    <AppScreen testID={testIDs.screen}>
      {isGone ? (
        <Center>
          <AlertText type="bodyMd" textAlign="center" style={styles.texts}>
            {texts.errorMsg}
          </AlertText>
        </Center>
      ) : (
        <LoadedContent data={shared} loading={loading} onPressRefresh={refetch}>
          {(plan) => <Invitation navigation={navigation} shared={plan} />}
        </LoadedContent>
      )}
      <View style={[styles.close, { top }]}>
        <AppHeaderButton
          type="close"
          backgroundColor={background}
          borderRadius={SPACING.s8}
          onPress={() => goBackOrHome(navigation)}
        />
      </View>
    </AppScreen>
  );
}

function Invitation({ navigation, shared }: Pick<Props, 'navigation'> & { shared: SharedPlan }) {
  const { background } = useThemeColors();
  const isSmall = useIsSmallScreen();
  // The way on waits for the runner's own ability.
  const earlierAnswers = useGetUserOnboardingDefaultsQuery();
  // Past this point only `shared` itself is certain. The plan, the order details and the race may
  // be missing, hence the optional chaining below.
  const { ownerName, ownerPicture, plan, orderDetails } = shared;
  const race = raceToJoin(shared);
  // The race's name comes first, then a name given to the plan, then the plan's own. Empty names
  // are skipped too, because of `||`.
  const planTitle = race?.name || orderDetails?.customPlanName || plan?.shortPlanName || '';

  // Moves on only if `joinSharedPlan` finds a step. Otherwise the runner stays here with an error
  // message, and the plan's id is logged. The button shows as loading while the earlier answers
  // are fetched, since the ability among them goes into finding the step.
  const join = () => {
    const step = joinSharedPlan(shared, onboardingDefaultsOf(earlierAnswers.data).defaultAbility);
    if (step) return navigateToTarget(navigation, step);
    logger.error('The shared plan lacks an answer', { planId: plan?.id });
    Toast.show({ type: 'error', text1: strings.common.error });
  };

  // A small screen gets a picture 100 points lower and a tighter gap, which leaves more room for
  // the texts above the footer. A race's picture is preferred, and the plan's fills in when the
  // race gives none.
  return (
    <>
      <ScrollView bounces={false} tabIndex={0}>
        <View style={{ height: isSmall ? 339 : 439 }}>
          <AppImage
            source={getRaceImageURIFromName(race?.image) ?? getPlanImage(plan?.imageId)}
            style={StyleSheet.absoluteFill}
          />
          <LinearGradient colors={[hexWithOpacity(background, 0), background]} style={styles.fade} />
          <View testID={testIDs.icons} style={styles.icons}>
            <PlanIcon
              size="large"
              iconText={plan?.iconText}
              color={plan?.color}
              raceImage={race?.image}
              raceImageUrl={race?.imageUrl}
            />
            <View style={styles.owner}>
              <SkiaShadow type="card" canvasRadius={CIRCLE_BORDER_RADIUS}>
                <ProfileIcon size="medium" profileUri={ownerPicture} />
              </SkiaShadow>
              <AppText type="titleXs">{ownerName}</AppText>
            </View>
          </View>
        </View>
        <View style={[styles.texts, { gap: isSmall ? SPACING.s8 : SPACING.s16 }]}>
          <AppText type="titleLg" role="heading" testID={testIDs.title} textAlign="center">
            {texts.title(ownerName ?? '', planTitle)}
          </AppText>
          <AppText type="bodySm" textAlign="center">
            {texts.subtitle}
          </AppText>
        </View>
      </ScrollView>
      <FooterButtons
        testID={testIDs.footer}
        style={styles.footer}
        row1={
          <AppButton testID={onboardingButtonTestIDs.button.continue} loading={earlierAnswers.loading} onPress={join}>
            {texts.continueBtn}
          </AppButton>
        }
        row2={
          <AppButton type="text" onPress={() => navigateTo(navigation, ROUTE_WHATS_YOUR_GOAL)}>
            {texts.createOwnBtn}
          </AppButton>
        }
      />
    </>
  );
}

/**
 * `icons` begins at 33% of the picture and is 70% high, so it ends at 103%: in a picture of 439
 * the owner's name reaches about 13 points below the edge. The fade has a fixed height, so it
 * begins about 66 points down a picture of 439 but reaches past the top of one of 339.
 */
const styles = StyleSheet.create({
  close: { position: 'absolute', right: SPACING.s12, zIndex: Z_INDEX.front },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 373.15 },
  icons: {
    position: 'absolute',
    top: '33%',
    height: '70%',
    left: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  owner: { alignItems: 'center' },
  texts: { paddingHorizontal: SPACING.s16, paddingVertical: SPACING.s24 },
  footer: { position: 'relative' },
});
