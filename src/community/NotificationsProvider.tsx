import { type ReactNode, useEffect, useState } from 'react';

import { useAppClient } from '@/api/client/useAppClient';
import { notifications } from '@/platform/notifications';
import { useAuthSelector } from '@/services/authContext';
import { useIsOpened } from '@/services/hooks/useIsOpened';
import { onDemand, useOnDemand } from '@/services/onDemand';
import { createSelectorContext } from '@/services/selectorContext';
import { onSignOut } from '@/services/signOut';

import { type ActionCards, ActionCardType } from './notifications/actionCardTypes';
import { forgetPushTokens, keepForgettingTokens } from './notifications/forgetPushTokens';

export { ActionCardType } from './notifications/actionCardTypes';

/** An answered card goes at once; what the answer changed keeps it from coming back. */
type SetCard = (isShown: boolean) => void;

interface NotificationsValue {
  /** Asks for the permission and saves the phone's push tokens. Rejects when the phone can't be registered. */
  onRegisterRemoteNotifications: () => Promise<void>;
  /** Unread conversations with the support team; undefined until first read. */
  intercomCount?: number;
  /** What waits for the runner on the account page, in the order in which it is shown. */
  activeActionCards: readonly ActionCardType[];
  setShowTermsAndConditionsCard: SetCard;
  setShowConnectedAppsCard: SetCard;
  setShowRecommendedPlanUpdateCard: SetCard;
  setShowPushNotificationsCard: SetCard;
  setShowStrengthCard: SetCard;
  setShowReviewCard: SetCard;
  setShowRaceTimeUpdateCard: SetCard;
  setShowPaceAdaptabilityUpdateCard: SetCard;
}

const doNothing = () => {};

const [NotificationsContext, useNotificationsSelector] = createSelectorContext<NotificationsValue>('Notifications', {
  onRegisterRemoteNotifications: async () => {},
  activeActionCards: [],
  setShowTermsAndConditionsCard: doNothing,
  setShowConnectedAppsCard: doNothing,
  setShowRecommendedPlanUpdateCard: doNothing,
  setShowPushNotificationsCard: doNothing,
  setShowStrengthCard: doNothing,
  setShowReviewCard: doNothing,
  setShowRaceTimeUpdateCard: doNothing,
  setShowPaceAdaptabilityUpdateCard: doNothing,
});
export { useNotificationsSelector };

const pushRegistration = onDemand(() => import('./notifications/pushRegistration'));
const runnersNotifications = onDemand(() => import('./notifications/RunnersNotifications'));

onSignOut('the push tokens', () => Promise.all([forgetPushTokens(), notifications.setBadge(0)]));
onSignOut('the shown messages', notifications.dismissAll);

/** Push messages, the support team's unread answers, and the cards on the account page. */
export function NotificationsProvider({ children }: { children: ReactNode }) {
  const client = useAppClient();
  const isLoggedIn = useAuthSelector((auth) => auth.isLoggedIn);
  // They may ask for a permission.
  const isNeeded = useIsOpened() && isLoggedIn;
  const RunnersNotifications = useOnDemand(runnersNotifications, isNeeded)?.RunnersNotifications;
  const [intercomCount, setIntercomCount] = useState<number>();
  const [cards, setCards] = useState<ActionCards>({});
  // Also while nobody is signed in.
  useEffect(keepForgettingTokens, []);

  const changeCards = (changes: ActionCards) => setCards((current) => ({ ...current, ...changes }));
  const setterOf =
    (card: ActionCardType): SetCard =>
    (isShown) =>
      changeCards({ [card]: isShown });

  const value: NotificationsValue = {
    onRegisterRemoteNotifications: async () => (await pushRegistration.load()).registerForPushMessages(client),
    intercomCount,
    activeActionCards: Object.values(ActionCardType).filter((card) => cards[card]),
    setShowTermsAndConditionsCard: setterOf(ActionCardType.TERMS_AND_CONDITIONS),
    setShowConnectedAppsCard: setterOf(ActionCardType.CONNECTED_APPS),
    setShowRecommendedPlanUpdateCard: setterOf(ActionCardType.RECOMMENDED_PLAN_UPDATE),
    setShowPushNotificationsCard: setterOf(ActionCardType.PUSH_NOTIFICATIONS),
    setShowStrengthCard: setterOf(ActionCardType.STRENGTH),
    setShowReviewCard: setterOf(ActionCardType.REVIEW),
    setShowRaceTimeUpdateCard: setterOf(ActionCardType.RACE_TIME_UPDATE),
    setShowPaceAdaptabilityUpdateCard: setterOf(ActionCardType.PACE_ADAPTABILITY_UPDATE),
  };

  return (
    <NotificationsContext value={value}>
      {isNeeded && RunnersNotifications && (
        <RunnersNotifications
          onUnreadChats={setIntercomCount}
          onCards={changeCards}
          onEnd={() => {
            setIntercomCount(undefined);
            setCards({});
          }}
        />
      )}
      {children}
    </NotificationsContext>
  );
}
