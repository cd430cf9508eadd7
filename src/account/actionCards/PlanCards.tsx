import { StyleSheet } from 'react-native';

import { useRemoveRaceTimeOfferMutation, useUpgradeOrderMutation } from '@/api';
import { OrderStatus } from '@/api/enums';
import { useNotificationsSelector } from '@/community/NotificationsProvider';
import { clock } from '@/platform/clock';
import { TrackingEventType } from '@/services/analytics';
import { useFeatureFlags } from '@/services/flags';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import { ROUTE_UPDATE_RACE_TIME } from '@/services/routes';
import { setNumberToMkkvStorage, STRENGTH_ASKED_KEY } from '@/services/store';
import { strings } from '@/text';
import { ActionCard } from '@/ui/ActionCard';
import { AppLottieView, getLottie } from '@/ui/AppLottieView';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, SPACING, Themes, useTheme } from '@/ui/theme';

import { CARD_ICON_SIZE, CARD_STYLE } from './look';
import type { Navigation, Order } from './types';

const { EVENT } = TrackingEventType;
const { actionCards: texts } = strings;
const { burntSienna, codBlack, white } = COLORS_V2.primary;
const { cardGradientPurple, cardGradientTurquoise, cardGradientYellow, green } = COLORS_V2.secondary;

/** A dismissed offer that the server still holds comes back by itself: the cache then shows it again. */
const logLoss = (error: unknown) => logger.info('The answer to an offer was lost', error);

export function PlanUpdateCard({ order, onPressUpdate }: { order: Order; onPressUpdate: () => void }) {
  const isDark = useTheme() === 'dark';
  const showCard = useNotificationsSelector((value) => value.setShowRecommendedPlanUpdateCard);
  const [upgradeOrder] = useUpgradeOrderMutation();
  const { title, subTitle, primaryButton, secondaryButton } = texts.recommendedPlanUpdateCard;

  const dismiss = () => {
    showCard(false);
    if (!order?.id) return;
    const { id } = order;
    upgradeOrder({
      variables: { input: { orderId: id, skip: true } },
      optimisticResponse: {
        upgradeOrder: { __typename: 'Order', id, status: OrderStatus.Complete, upgradeRecommended: false },
      },
    }).catch(logLoss);
  };

  return (
    <ActionCard
      title={title}
      text={subTitle}
      // The gradient is bright in both themes.
      titleColor={codBlack}
      textColor={codBlack}
      icon={<AppLottieView source={getLottie(Themes.light, 'LOADING_RUNNING_LEG')} style={styles.runningLeg} />}
      gradient
      gradientColors={[cardGradientTurquoise, cardGradientYellow]}
      gradientOpacity={isDark ? 1 : 0.2}
      closeIcon
      primaryBtn={{
        text: primaryButton,
        onPress: onPressUpdate,
        trackingEvent: { name: 'Plan Upgrade "update" pressed', type: EVENT },
      }}
      secondaryBtn={{
        text: secondaryButton,
        onPress: dismiss,
        trackingEvent: { name: 'Plan Upgrade "dismiss" pressed', type: EVENT },
      }}
      style={CARD_STYLE}
    />
  );
}

/** "Set up" leaves the card: only a strength plan settles it. */
export function StrengthCard({ onPressSetUp }: { onPressSetUp: () => void }) {
  const { logFeatureFlagEvent } = useFeatureFlags();
  const showCard = useNotificationsSelector((value) => value.setShowStrengthCard);
  const { title, subTitle, primaryButton, secondaryButton } = texts.strengthCard;
  return (
    <ActionCard
      title={title}
      text={subTitle}
      icon={<Icon name="strength" size={CARD_ICON_SIZE} color={white} />}
      borderColor={green}
      primaryBtn={{
        text: primaryButton,
        onPress() {
          logFeatureFlagEvent('Strength set up pressed');
          onPressSetUp();
        },
        trackingEvent: { name: 'Strength "set up" pressed', type: EVENT },
      }}
      secondaryBtn={{
        text: secondaryButton,
        onPress() {
          setNumberToMkkvStorage(STRENGTH_ASKED_KEY, clock.now());
          showCard(false);
          logFeatureFlagEvent('Strength not now pressed');
        },
        trackingEvent: { name: 'Strength "not now" pressed', type: EVENT },
      }}
      style={CARD_STYLE}
    />
  );
}

export function RaceTimeCard({ order, navigation }: { order: Order; navigation: Navigation }) {
  const showCard = useNotificationsSelector((value) => value.setShowRaceTimeUpdateCard);
  const [removeOffer] = useRemoveRaceTimeOfferMutation();
  const { title, body, button, dismiss } = texts.raceTimeUpdateCard;
  const { key, secs = null } = order?.raceTimeUpdateOffer ?? {};

  return (
    <ActionCard
      title={title}
      text={body}
      titleColor={codBlack}
      textColor={codBlack}
      icon={<Icon name="medal" size={CARD_ICON_SIZE} color={codBlack} />}
      gradient
      gradientColors={[cardGradientYellow, cardGradientPurple]}
      borderColor={burntSienna}
      primaryBtn={{
        text: button,
        onPress() {
          if (order && key) navigateTo(navigation, ROUTE_UPDATE_RACE_TIME, { offer: { key, secs }, orderId: order.id });
          else showCard(false);
        },
        trackingEvent: { name: 'Race time update pressed', type: EVENT },
      }}
      secondaryBtn={{
        text: dismiss,
        onPress() {
          const removeRaceTimeUpdateOffer = order && {
            __typename: 'Order' as const,
            id: order.id,
            raceTimeUpdateOffer: null,
          };
          removeOffer({
            optimisticResponse: removeRaceTimeUpdateOffer ? { removeRaceTimeUpdateOffer } : undefined,
          }).catch(logLoss);
          showCard(false);
        },
        trackingEvent: { name: 'Race time update dismiss pressed', type: EVENT },
      }}
      style={CARD_STYLE}
    />
  );
}

const styles = StyleSheet.create({ runningLeg: { width: SPACING.s48, height: SPACING.s48 } });
