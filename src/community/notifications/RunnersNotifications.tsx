import { useEffect, useEffectEvent, useRef } from 'react';

import { useAppClient, useGetActionCardsQuery, useGetNotificationSettingsQuery } from '@/api';
import { notifications } from '@/platform/notifications';
import { supportChat } from '@/platform/supportChat';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import { useOnReconnect } from '@/services/hooks/useOnReconnect';
import { logger } from '@/services/logger';

import type { ActionCards } from './actionCardTypes';
import { evaluateActionCards } from './evaluateActionCards';
import { followTokens, registerAgain, registerForPushMessages, registerIfDue } from './pushRegistration';
import { shouldShowReviewCard } from './storeReview';
import { useTimeZoneReport } from './useTimeZoneReport';

interface RunnersNotificationsProps {
  onUnreadChats: (count: number) => void;
  onCards: (changes: ActionCards) => void;
  /** The runner has signed out. */
  onEnd: () => void;
}

/** All that `NotificationsProvider` does for the runner, from the sign-in to the sign-out. Draws nothing. */
export function RunnersNotifications({ onUnreadChats, onCards, onEnd }: RunnersNotificationsProps) {
  const end = useEffectEvent(onEnd);
  useEffect(() => () => end(), []);

  useTimeZoneReport();
  useUnreadChats(onUnreadChats);
  const { data } = useGetNotificationSettingsQuery();
  const settings = data?.userProfile?.notificationSettings;
  usePushMessages(!!(settings?.community || settings?.workouts || settings?.activities || settings?.whatsNew));
  useActionCards(settings?.workouts, onCards);
  return null;
}

function useUnreadChats(onCount: (count: number) => void) {
  const show = useEffectEvent((count: number) => {
    onCount(count);
    notifications.setBadge(count).catch((error: unknown) => logger.info('The icon shows no badge', error));
  });
  useEffect(() => {
    let isOver = false;
    const stop = supportChat.onUnreadCount((count) => show(count));
    supportChat.unreadCount().then(
      (count) => !isOver && show(count),
      (error: unknown) => logger.info('The support chat gave no unread count', error),
    );
    return () => {
      isOver = true;
      stop();
    };
  }, []);
}

const logRegistrationFailure = (error: unknown) => logger.info('The phone was not registered', error);

/** Messages of the support team reach the phone by the chat's own ways. */
function usePushMessages(hasPushCategoryEnabled: boolean) {
  const client = useAppClient();

  useEffect(() => {
    notifications
      .allowQuietly()
      .catch((error: unknown) => logger.info('Error requesting provisional permissions', error));
  }, []);

  const catchUp = (register: typeof registerAgain) =>
    void (hasPushCategoryEnabled && register(client).catch(logRegistrationFailure));
  useOnForeground({ waitTime: 0, onForeground: () => catchUp(registerAgain) });
  useOnReconnect(() => catchUp(registerIfDue));
  useEffect(() => {
    if (!hasPushCategoryEnabled) return;
    registerForPushMessages(client).catch(logRegistrationFailure);
    notifications.countDeliveries().catch((error: unknown) => logger.info('Deliveries are not counted', error));
    return followTokens(client);
  }, [hasPushCategoryEnabled, client]);
}

function useActionCards(hasWorkoutReminders: boolean | null | undefined, onCards: (changes: ActionCards) => void) {
  const adaptsPaces = useFeatureFlags().evaluate({ flag: FeatureFlag.PACE_ADAPTABILITY_V2 });
  // The server makes offers in its own time, so what the last launch knew isn't enough.
  const { data, refetch } = useGetActionCardsQuery({ fetchPolicy: 'cache-and-network' });
  const refresh = () => void refetch().catch((failure: unknown) => logger.info('No news of action cards', failure));
  useOnForeground({ onForeground: refresh });

  const change = useEffectEvent(onCards);
  useEffect(() => {
    change(evaluateActionCards({ data, hasWorkoutReminders, adaptsPaces }));
  }, [data, hasWorkoutReminders, adaptsPaces]);

  const weeks = data?.getActiveOrderV2?.plan?.weeks;
  const isDone = (index: number) =>
    !!weeks?.some(({ weekIndex, completed, skipped }) => weekIndex === index && (completed || skipped));
  const [isWeekOneDone, isWeekFiveDone] = [isDone(1), isDone(5)];
  const isSignedIn = useRef(false);
  useEffect(() => {
    isSignedIn.current = true;
    return () => {
      isSignedIn.current = false;
    };
  }, []);
  useEffect(() => {
    if (!isWeekOneDone && !isWeekFiveDone) return;
    // It is decided once, so only the runner's answer takes the card away again.
    void shouldShowReviewCard(isWeekOneDone, isWeekFiveDone).then((isDue) => {
      if (isDue && isSignedIn.current) change({ REVIEW: true });
    });
  }, [isWeekOneDone, isWeekFiveDone]);
}
