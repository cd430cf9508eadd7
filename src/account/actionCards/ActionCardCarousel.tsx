import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { GetAccountOverviewQuery } from '@/api';
import { ActionCardType, useNotificationsSelector } from '@/community/NotificationsProvider';
import { supportChat } from '@/platform/supportChat';
import { useFontScale } from '@/platform/textSize';
import { OrderStatusScreen, useOrderWait } from '@/running/order';
import { paceOffer } from '@/running/plan/paceOffer';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_PACE_ADAPTABILITY_UPDATE,
  ROUTE_STRENGTH_ABILITY_ONBOARDING,
  ROUTE_STRENGTH_ONBOARDING_STACK,
} from '@/services/routes';
import { strings } from '@/text';
import { KELVO_AI_HELP_ARTICLE_ID, STRENGTH_LEARN_MORE_ARTICLE_ID } from '@/text/constants/articles';
import { AdaptabilityUpdateOfferStatusView } from '@/train/plan/offers/AdaptabilityUpdateOfferStatusView';
import { AdditionalWorkoutBottomSheet } from '@/train/plan/sheets/AdditionalWorkoutBottomSheet';
import { PlanUpgradeBottomSheet } from '@/train/plan/sheets/PlanUpgradeBottomSheet';
import { Carousel } from '@/ui/Carousel';
import { CircleView } from '@/ui/CircleView';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, SPACING } from '@/ui/theme';

import { AppUpdateCard, ConnectedAppsCard, ReviewCard, TermsCard } from './AccountCards';
import { CARD_INSET } from './look';
import { PlanUpdateCard, RaceTimeCard, StrengthCard } from './PlanCards';
import type { Navigation } from './types';
import { WorkoutRemindersCard } from './WorkoutRemindersCard';

interface ActionCardCarouselProps {
  navigation: Navigation;
  data: GetAccountOverviewQuery;
}

/** What waits for the runner, one page each: prompts that ask for one step, and offers to change the plan. */
export function ActionCardCarousel({ navigation, data }: ActionCardCarouselProps) {
  const { userProfile: profile, getActiveOrderV2: order } = data;
  const cards = useNotificationsSelector((value) => value.activeActionCards);
  const upgradeSheet = useRef<BottomSheetModal>(null);
  const strengthSheet = useRef<BottomSheetModal>(null);
  const orderWait = useOrderWait();
  const newPaces = usePaceOffer(order);
  const { title, subTitle, bullets } = strings.strengthIntroBottomSheet;

  const renderItem: Record<ActionCardType, () => ReactNode> = {
    TERMS_AND_CONDITIONS: () => <TermsCard profile={profile} />,
    RECOMMENDED_PLAN_UPDATE: () => (
      <PlanUpdateCard order={order} onPressUpdate={() => upgradeSheet.current?.present()} />
    ),
    CONNECTED_APPS: () => <ConnectedAppsCard navigation={navigation} />,
    PUSH_NOTIFICATIONS: () => <WorkoutRemindersCard profile={profile} />,
    STRENGTH: () => <StrengthCard onPressSetUp={() => strengthSheet.current?.present()} />,
    REVIEW: () => <ReviewCard profile={profile} />,
    RACE_TIME_UPDATE: () => <RaceTimeCard order={order} navigation={navigation} />,
    RECOMMENDED_APP_UPDATE: () => <AppUpdateCard />,
    PACE_ADAPTABILITY_UPDATE: () =>
      newPaces && (
        <AdaptabilityUpdateOfferStatusView
          trainingStatus={newPaces.trainingStatus}
          horizontalPadding={CARD_INSET}
          onPressConfirm={() => navigateTo(navigation, ROUTE_PACE_ADAPTABILITY_UPDATE, newPaces)}
          onPressDismiss={() => void supportChat.openArticle(KELVO_AI_HELP_ARTICLE_ID)}
        />
      ),
  };

  return (
    <View style={[styles.container, cards.length > 1 && styles.spaceBelow]}>
      <OrderStatusScreen {...orderWait}>
        <Cards kinds={cards} renderItem={(kind) => renderItem[kind]()} />
      </OrderStatusScreen>
      {order && (
        <PlanUpgradeBottomSheet
          bottomSheetModalRef={upgradeSheet}
          orderId={order.id}
          onPressUpdate={() => void orderWait.placeOrder(async () => ({ __typename: 'Order', id: order.id }))}
        />
      )}
      <AdditionalWorkoutBottomSheet
        bottomSheetModalRef={strengthSheet}
        title={title}
        subtitle={subTitle}
        bullets={bullets}
        intercomArticleId={STRENGTH_LEARN_MORE_ARTICLE_ID}
        icon={
          <CircleView size={160} color={COLORS_V2.light.darkGrey}>
            <Icon name="strength" size={96} color={COLORS_V2.primary.white} />
          </CircleView>
        }
        onPressGetStarted={() =>
          navigateTo(navigation, ROUTE_STRENGTH_ONBOARDING_STACK, { screen: ROUTE_STRENGTH_ABILITY_ONBOARDING })
        }
      />
    </View>
  );
}

/** Nothing unless the runner may take new paces and all their times are known; the card then goes. */
function usePaceOffer(order: GetAccountOverviewQuery['getActiveOrderV2']) {
  const adaptsPaces = useFeatureFlags().evaluate({ flag: FeatureFlag.PACE_ADAPTABILITY_V2 });
  const showCard = useNotificationsSelector((value) => value.setShowPaceAdaptabilityUpdateCard);
  const isListed = useNotificationsSelector((value) =>
    value.activeActionCards.includes(ActionCardType.PACE_ADAPTABILITY_UPDATE),
  );
  const offer = order && adaptsPaces ? paceOffer(order) : undefined;
  const isEmpty = isListed && !offer;
  useEffect(() => {
    if (isEmpty) showCard(false);
  }, [isEmpty, showCard]);
  return offer;
}

interface CardsProps {
  kinds: readonly ActionCardType[];
  renderItem: (kind: ActionCardType) => ReactNode;
}

function Cards({ kinds, renderItem }: CardsProps) {
  const { width } = useWindowDimensions();
  const fontScale = useFontScale();
  const [height, setHeight] = useState(LOWEST * Math.min(fontScale, MOST_SCALED));
  const [page, setPage] = useState(0);

  // All pages are as high as the highest card so far, so that the screen below stands still.
  const grow = ({ nativeEvent: { layout } }: LayoutChangeEvent) => setHeight((known) => Math.max(known, layout.height));
  const pages = kinds.map((kind) => (
    <View key={kind} style={styles.page}>
      <View onLayout={grow}>{renderItem(kind)}</View>
    </View>
  ));

  if (pages.length === 0) return null;
  if (pages.length === 1) return <View style={{ minHeight: height }}>{pages}</View>;
  return (
    <View style={{ height: height + DOTS_HEIGHT }}>
      <Carousel key={pages.length} width={width} index={Math.min(page, pages.length - 1)} setIndex={setPage}>
        {pages}
      </Carousel>
    </View>
  );
}

const LOWEST = 150;
const MOST_SCALED = 1.5;
const DOTS_HEIGHT = SPACING.s20;

const styles = StyleSheet.create({
  container: { paddingTop: SPACING.s16 },
  spaceBelow: { paddingBottom: SPACING.s16 },
  page: { flex: 1, justifyContent: 'center' },
});
