import { View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { supportChat } from '@/platform/supportChat';
import type { PlanOrder } from '@/running/plan/data/usePlan';
import { isPlanOver } from '@/running/plan/rules/days';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import { useToday } from '@/services/hooks/useToday';
import { navigateTo } from '@/services/navigation';
import * as route from '@/services/routes';
import { strings } from '@/text';
import { KELVO_AI_HELP_ARTICLE_ID } from '@/text/constants/articles';
import { AccountInfoCard } from '@/ui/AccountInfoCard';
import { Icon } from '@/ui/Icon';
import { ANIMATION_DELAY } from '@/ui/motion';
import { FadeInDown } from '@/ui/motion/FadeInDown';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { hexWithOpacity, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { AdaptabilityUpdateOfferStatusView } from '../offers/AdaptabilityUpdateOfferStatusView';
import { PlanRaceTimes } from '../raceTimes/PlanRaceTimes';
import { PlanOptionsCard } from '../summary/PlanOptionsCard';
import { PlanSummaryCard } from '../summary/PlanSummaryCard';
import { describePlan } from './describePlan';

export type Navigation = Parameters<typeof navigateTo>[0];

interface PlanWeeksHeaderProps {
  order: PlanOrder;
  uom?: UnitOfMeasurementV2 | null;
  navigation: Navigation;
  /** Takes the week's number, from 1. */
  onOpenWeek: (weekIndex: number) => void;
}

/** What stands above the weeks. */
export function PlanWeeksHeader({ order, uom, navigation, onOpenWeek }: PlanWeeksHeaderProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const { evaluate } = useFeatureFlags();
  const hasRendered = useHasRendered();
  const { planV2, race } = order;
  const plan = describePlan(order);
  const currentWeek = plan.activeWeekIndex + 1;
  const isOver = isPlanOver(plan.weeks, useToday()) || plan.isCompleted;

  const openRace = () => {
    if (!race?.id) return;
    const params = { raceIds: [race.id] };
    navigateTo(navigation, route.ROUTE_PLAN_INFO_STACK, { screen: route.ROUTE_TRAIN_RACE_OVERVIEW, params });
  };
  const { paceOffer } = plan;
  const reviewPace = paceOffer && (() => navigateTo(navigation, route.ROUTE_PACE_ADAPTABILITY_UPDATE, paceOffer));

  return (
    <View>
      <FadeInDown delay={ANIMATION_DELAY.dly100}>
        <PlanSummaryCard
          planName={plan.name}
          raceDate={plan.raceDate}
          planLengthWeeks={plan.weeks.length}
          weeksDone={plan.weeksDone}
          planIconText={planV2?.iconText}
          planColor={planV2?.color}
          weeks={plan.weeks}
          uom={uom}
          race={race}
          onPressRaceOverview={openRace}
        >
          <AccountInfoCard
            title={strings.trainPlanOverviewScreen.planIntro}
            icon={<Icon name="plan" color={colors.codBlack} />}
            onPress={() =>
              navigateTo(navigation, route.ROUTE_PLAN_INFO_STACK, { screen: route.ROUTE_TRAIN_PLAN_INTRO })
            }
            containerStyle={styles.introduction}
          />
        </PlanSummaryCard>
      </FadeInDown>
      {evaluate({ flag: FeatureFlag.TODAY_SCREEN }) && (
        <PlanOptionsCard
          border={false}
          highlightPrimaryAction
          onPressCurrentWeek={() => onOpenWeek(currentWeek)}
          onPressEditWeek={() => navigateTo(navigation, route.ROUTE_TRAIN_WEEK_EDIT, { weekIndex: currentWeek })}
          onPressConnectedApps={() =>
            navigateTo(navigation, route.ROUTE_ACCOUNT_STACK, { screen: route.ROUTE_ACCOUNT_CONNECTED_APPS })
          }
          onPressPlanEdit={() =>
            navigateTo(navigation, route.ROUTE_PLAN_EDIT_STACK, { screen: route.ROUTE_PLAN_EDIT_OVERVIEW })
          }
        />
      )}
      <FadeInDown delay={ANIMATION_DELAY.dly200}>
        <PlanRaceTimes order={order} />
      </FadeInDown>
      {hasRendered && evaluate({ flag: FeatureFlag.PACE_ADAPTABILITY_V2 }) && !plan.isC25K && !isOver && (
        <FadeInDown delay={ANIMATION_DELAY.dly200}>
          <AdaptabilityUpdateOfferStatusView
            trainingStatus={order.adaptabilityStatus}
            onPressConfirm={reviewPace}
            onPressDismiss={() => void supportChat.openArticle(KELVO_AI_HELP_ARTICLE_ID)}
          />
        </FadeInDown>
      )}
      {hasRendered && (
        <FadeInDown delay={ANIMATION_DELAY.dly200}>
          <ScrollSeparator lineColor={hexWithOpacity(colors.newGrey, 0.5)} style={styles.separator} />
        </FadeInDown>
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  introduction: {
    margin: -SPACING.s16,
    marginTop: 0,
    borderTopWidth: 1,
    borderTopColor: colors.porcelain.border,
    borderBottomLeftRadius: SPACING.s16,
    borderBottomRightRadius: SPACING.s16,
  },
  separator: { margin: SPACING.s8 },
}));
