import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { useAppClient } from '@/api';
import { useNotificationsSelector } from '@/community/NotificationsProvider';
import { useAppleWatchSelector } from '@/connections/AppleWatchProvider';
import { clock } from '@/platform/clock';
import type { PlanData } from '@/running/plan/data/usePlan';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import { useOnReconnect } from '@/services/hooks/useOnReconnect';
import { useTimeout } from '@/services/hooks/useTimeout';
import { isTraining } from '@/services/isTraining';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_ONBOARDING_SHARE_PLAN,
  ROUTE_RACE_OVERVIEW,
  ROUTE_REFERRAL_PLAN_CREATE_ONBOARDING,
  ROUTE_SECURE_ONBOARDING_STACK_ROOT,
} from '@/services/routes';
import {
  AF_RACE_REFER_PLAN_ID,
  AF_SHARE_PLAN,
  getBooleanFromMkkvStorage,
  getSharePlanDeepLinkParamsFromMkkvStorage,
  getStringFromMkkvStorage,
  MkkvStorage,
  ONELINK_PLAN_REFERRAL_CODE,
  PUSH_NOTIFICATION_ASKED_KEY,
} from '@/services/store';
import { trackFirstRunComplete } from '@/services/tracking/milestones';
import { useIsConnected } from '@/services/useIsConnected';
import { ONE_SEC_MS } from '@/text/time';

import { useAwaitedActivity } from './useAwaitedActivity';

type Navigation = Parameters<typeof navigateTo>[0] & { isFocused(): boolean };

/** The link that has opened the app may still be storing its plan or race. */
const LINK_DELAY_MS = ONE_SEC_MS / 2;

/** What the app's home screen sees to, whichever that is: when it opens, and whenever the runner comes back to the app. */
export function HomeChecks({ navigation, plan }: { navigation: Navigation; plan?: PlanData }) {
  const client = useAppClient();
  const registerForNotifications = useNotificationsSelector((value) => value.onRegisterRemoteNotifications);
  const syncWorkoutsToWatch = useAppleWatchSelector((value) => value.syncWorkoutsToWatch);
  const timerRef = useTimeout();
  const partnerRace = plan?.userProfile?.partnerCodeRaceAttribution ?? undefined;
  const isFirstRunDone = plan?.getUserMetrics?.totalCompletedRunWorkouts === 1;
  useAwaitedActivity();

  const soon = (check: () => void) => {
    clock.clearTimeout(timerRef.current);
    timerRef.current = clock.setTimeout(check, LINK_DELAY_MS);
  };

  const openFriendsPlan = () => {
    openReferredPlan(navigation);
    openInvitation(navigation);
  };

  const openAll = () => {
    openFriendsPlan();
    openReferredRace(navigation, partnerRace);
  };

  const start = useEffectEvent(() => soon(openFriendsPlan));
  useEffect(() => start(), []);

  // The questions that lead to the first plan tell why, and may ask themselves.
  const isHomeWithPlan = useIsFocused() && !!plan?.getActiveOrderV2;
  const askAboutNotifications = useEffectEvent(() => {
    // Android would ask again after a refusal.
    if (isTraining() || getBooleanFromMkkvStorage(PUSH_NOTIFICATION_ASKED_KEY)) return;
    registerForNotifications().catch((error: unknown) => logger.info('Could not register for notifications', error));
  });
  useEffect(() => {
    if (isHomeWithPlan) askAboutNotifications();
  }, [isHomeWithPlan]);

  const checkRace = useEffectEvent(() => openReferredRace(navigation, partnerRace));
  useEffect(() => checkRace(), [partnerRace]);

  // A short link has to be looked up first, which can take longer than that delay.
  const followLate = useEffectEvent((key: string) => {
    // The key first: a run writes several with every fix.
    if (key === ONELINK_PLAN_REFERRAL_CODE && navigation.isFocused()) openReferredPlan(navigation);
    if (key === AF_RACE_REFER_PLAN_ID && navigation.isFocused()) openReferredRace(navigation, undefined);
    // A link that names the screen itself stores it, too, and opens it first.
    if (key === AF_SHARE_PLAN) soon(openFriendsPlan);
  });
  useEffect(() => MkkvStorage.onChange((key) => followLate(key)), []);

  useEffect(() => {
    if (isFirstRunDone) void trackFirstRunComplete();
  }, [isFirstRunDone]);

  // What can't be shown without a signal comes with it, and isn't in the way at each return until then.
  const isConnected = useIsConnected();
  useOnReconnect(() => navigation.isFocused() && soon(openAll));

  useOnForeground({
    waitTime: 0,
    onForeground() {
      void client.refreshPlan();
      void syncWorkoutsToWatch();
      if (isConnected) soon(openAll);
    },
  });

  return null;
}

/** A friend's invitation stays stored while its questions are open, so that it comes back if the app ends before the order. */
function openInvitation(navigation: Navigation) {
  const invitation = getSharePlanDeepLinkParamsFromMkkvStorage();
  if (!invitation || !navigation.isFocused() || isTraining()) return;
  navigateTo(navigation, ROUTE_SECURE_ONBOARDING_STACK_ROOT, {
    screen: ROUTE_ONBOARDING_SHARE_PLAN,
    params: { deep_link_sub1: invitation.param, action: invitation.action },
  });
}

/**
 * The screens that these two open clear what the link has stored. They never cover a run, which may have been taken up
 * at the start, nor a session; the next return to the app after it opens them.
 */
function openReferredPlan(navigation: Navigation) {
  const planId = getStringFromMkkvStorage(ONELINK_PLAN_REFERRAL_CODE);
  if (!planId || isTraining()) return;
  logger.warn(`Opening the referred plan ${planId}`);
  navigateTo(navigation, ROUTE_SECURE_ONBOARDING_STACK_ROOT, {
    screen: ROUTE_REFERRAL_PLAN_CREATE_ONBOARDING,
    params: { planId },
  });
}

function openReferredRace(navigation: Navigation, partnerRace: string | undefined) {
  const raceId = getStringFromMkkvStorage(AF_RACE_REFER_PLAN_ID) || partnerRace;
  if (!raceId || isTraining()) return;
  logger.warn(`Opening the referred race ${raceId}`);
  navigateTo(navigation, ROUTE_SECURE_ONBOARDING_STACK_ROOT, {
    screen: ROUTE_RACE_OVERVIEW,
    params: { raceIds: [raceId] },
  });
}
