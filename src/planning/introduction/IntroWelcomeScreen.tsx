/*
 * Keeps the runner on a waiting screen until the ordered plan is there, then shows its card, a
 * greeting and a button to the coach's page. The outer component only sets up the wait and hands
 * its state to the status screen, which holds the welcome as its child. The welcome reads the plan
 * by itself, so nothing but the navigation is passed down.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GetUserActiveOrderDocument, useAppClient } from '@/api';
import { OrderStatusScreen, useOrderWait } from '@/running/order';
import { usePlan } from '@/running/plan/data/usePlan';
import { onboardingButtonTestIDs } from '@/running/questions/testIDs';
import { TrackingEventType } from '@/services/analytics';
import { useAuthSelector } from '@/services/authContext';
import { AuthState } from '@/services/authRef';
import { navigateTo } from '@/services/navigation';
import { ROUTE_INTRO_COACH, type ROUTE_INTRO_WELCOME, type RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { FooterButtons } from '@/ui/FooterButtons';
import { SPACING } from '@/ui/theme';

import { PlanCarousel } from '../cards/PlanCarousel';

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_INTRO_WELCOME>;

/** A new plan takes the server about this long. */
const FIRST_QUESTION_MS = 25_000;

/** Waits for the plan that has just been ordered or restarted, then welcomes the runner to it. */
export function IntroWelcomeScreen({ navigation }: Props) {
  // The client is used for a single read of the cache, which sends no request. As a state
  // initializer it runs on the first render only, so later changes to the profile can't swap the
  // order being waited for.
  const client = useAppClient();
  const setAuthState = useAuthSelector((auth) => auth.setAuthState);
  // The answer to the order has named it in the runner's profile.
  const [orderId] = useState(() => client.readQuery({ query: GetUserActiveOrderDocument })?.userProfile?.activeOrder);
  // Without a known id the value true still starts the wait, so a missing cache entry doesn't skip
  // it. The first question to the server is held back for 25 seconds, as asking sooner would
  // rarely find the plan ready.
  const orderWait = useOrderWait({
    startsPending: orderId || true,
    firstQuestionMs: FIRST_QUESTION_MS,
    // Leaving the wait opens the app without the rest of the introduction.
    onLeave: () => setAuthState(AuthState.AUTHENTICATED),
  });
  return (
    <AppScreen testID="intro-welcome-screen" edges={['top']}>
      <OrderStatusScreen {...orderWait} updating={false} modal={false} longLoadingScreen>
        <Welcome navigation={navigation} />
      </OrderStatusScreen>
    </AppScreen>
  );
}

function Welcome({ navigation }: Pick<Props, 'navigation'>) {
  const texts = strings.introWelcomeScreen;
  // The server is asked only if the cache lacks the plan.
  const { data } = usePlan({ fetchPolicy: 'cache-first' });
  const runner = data?.userProfile;
  const order = data?.getActiveOrderV2;
  const plan = order?.planV2;
  const race = order?.race;
  // A race gives its own name to the plan: 'Harbour Run Half Marathon' becomes 'Harbour Run Half
  // Marathon Plan'. Otherwise the plan's short name is used, for the card and the greeting alike.
  const title = race?.name ? `${race.name} ${strings.yourPlanIsReady.plan}` : plan?.shortPlanName;
  // Stays undefined while there is no plan, and the carousel then gets an empty list. The plan's
  // own picture is left out when the race has one, so that the two don't compete.
  const card = plan && {
    id: plan.id,
    title,
    weeks: plan.planLength,
    distance: plan.raceDistance,
    tagline: plan.salesline,
    iconText: plan.iconText,
    color: plan.color,
    imageId: race?.image ? undefined : plan.imageId,
    raceImage: race?.image,
    raceImageUrl: race?.imageUrl,
    uom: runner?.unitOfMeasurementV2 ?? undefined,
  };

  return (
    <>
      <View style={styles.card}>
        <PlanCarousel data={card ? [card] : []} index={0} />
      </View>
      <View style={styles.texts}>
        <AppText type="titleLg" role="heading" textAlign="center">
          {texts.title(runner?.name, title)}
        </AppText>
        <AppText type="bodyMd" textAlign="center">
          {texts.subtitle}
        </AppText>
      </View>
      <FooterButtons
        style={styles.footer}
        row1={
          <AppButton
            testID={onboardingButtonTestIDs.button.continue}
            onPress={() => navigateTo(navigation, ROUTE_INTRO_COACH)}
            trackingEvent={{
              name: 'Intro Welcome Continue Pressed',
              type: TrackingEventType.EVENT,
              properties: { planId: order?.planId },
            }}
          >
            {texts.continueBtn}
          </AppButton>
        }
      />
    </>
  );
}

/**
 * The card takes the height that is left over. The footer is placed in the column rather than over
 * it, so it can't cover the texts.
 */
const styles = StyleSheet.create({
  card: { flex: 1, paddingTop: SPACING.s16 },
  texts: { gap: SPACING.s8, paddingHorizontal: SPACING.s16, paddingBottom: SPACING.s24 },
  footer: { position: 'relative' },
});
