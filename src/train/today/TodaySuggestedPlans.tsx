/*
 * Presents a row of plan cards picked from the catalogue by the runner's ability. The catalogue
 * comes from a query, getSuggestedPlans narrows it down, and each remaining plan becomes a small
 * card. The cards lead to a plan's details and the section's button to the full list, both inside
 * the onboarding stack and both with the ability passed on.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { type Ability, UnitOfMeasurementV2, useGetPlansQuery } from '@/api';
import { getPlanColors } from '@/running/plan/look/getPlanColors';
import { PlanIcon } from '@/running/plan/look/PlanIcon';
import type { CataloguePlan } from '@/running/plan/next/nextPlans';
import { getSuggestedPlans } from '@/running/plan/rules/planIds';
import { navigateTo } from '@/services/navigation';
import { ROUTE_ALL_PLANS, ROUTE_PLAN_LEARN_MORE_MODAL, ROUTE_SECURE_ONBOARDING_STACK_ROOT } from '@/services/routes';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { COLORS_V2, SPACING } from '@/ui/theme';

import { SectionWithTitleLayout, SnappingRow } from './sections';

interface TodaySuggestedPlansProps {
  navigation: Parameters<typeof navigateTo>[0];
  ability: Ability;
}

/**
 * Split into halves on the two sides of a card, so neighbours lie one full GAP apart. The snapping
 * interval of width + GAP relies on this.
 */
const GAP = SPACING.s8;

/** Plans that suit a runner who has none. */
export function TodaySuggestedPlans({ navigation, ability }: TodaySuggestedPlansProps) {
  // Empty while the query runs or after it fails. The title and its button are drawn even then, so
  // the full list stays within reach.
  const plans = useGetPlansQuery().data?.plansV2 ?? [];
  // About half the window, so that two cards fit side by side, but never under 155. With
  // SPACING.s16 as 16, a window of 390 gives 179, while one of 320 would give 144 and is raised to
  // 155.
  const width = Math.max(useWindowDimensions().width / 2 - SPACING.s16, 155);
  const { suggestedPlansTitle, suggestedPlansBtn } = strings.todayScreen;

  const exploreAll = () =>
    navigateTo(navigation, ROUTE_SECURE_ONBOARDING_STACK_ROOT, { screen: ROUTE_ALL_PLANS, params: { ability } });

  // The details screen gets its texts as params under other names: shortPlanName becomes title and
  // salesline becomes tagline.
  const learnMore = ({ id, shortPlanName: title, salesline: tagline, description }: CataloguePlan) =>
    navigateTo(navigation, ROUTE_SECURE_ONBOARDING_STACK_ROOT, {
      screen: ROUTE_PLAN_LEARN_MORE_MODAL,
      params: { id, title, description, tagline, showStartPlanButton: true, ability },
    });

  return (
    <SectionWithTitleLayout
      headerText={suggestedPlansTitle}
      titlePaddingBottom={SPACING.s16}
      showMoreText={suggestedPlansBtn}
      iconRight="arrow"
      onPressShowMore={exploreAll}
    >
      <SnappingRow interval={width + GAP} inset={SPACING.s8} label={suggestedPlansTitle}>
        {getSuggestedPlans({ plans, ability }).map((plan) => (
          <View key={plan.id} style={[styles.place, { width }]}>
            <PlanCardSmall plan={plan} onPressLearnMore={() => learnMore(plan)} />
          </View>
        ))}
      </SnappingRow>
    </SectionWithTitleLayout>
  );
}

/**
 * The card has a dark background in either theme, so its text takes the fixed porcelain from
 * COLORS_V2 and not a theme colour. The distance is passed with kilometres as its unit, whatever
 * the runner's own setting.
 */
function PlanCardSmall({ plan, onPressLearnMore }: { plan: CataloguePlan; onPressLearnMore: () => void }) {
  const { id, iconText, color, imageId, shortPlanName, planLength, raceDistance } = plan;
  const { darkBgColor, color: borderColor } = getPlanColors(color);
  const { porcelain } = COLORS_V2.primary;
  return (
    <View style={[styles.card, { backgroundColor: darkBgColor, borderColor }]}>
      <PlanIcon size="small" color={color} iconText={iconText} imageId={imageId} hideImage />
      <View>
        <AppText type="titleXs" color={porcelain} textAlign="center" numberOfLines={2}>
          {shortPlanName}
        </AppText>
        <AppText type="bodyXs" color={porcelain} textAlign="center" numberOfLines={1}>
          {strings.common.planWeeksDistance(planLength, raceDistance, UnitOfMeasurementV2.Kilometers)}
        </AppText>
      </View>
      <AppButton
        type="secondary"
        size="small"
        onPress={onPressLearnMore}
        trackingEvent={{ name: 'Plan Card Learn More Pressed', properties: { planId: id } }}
        style={styles.button}
      >
        {strings.common.learnMore}
      </AppButton>
    </View>
  );
}

/**
 * The card grows to fill its place, which is at least 205 high. The spare height goes between
 * icon, texts and button, so a title of one line leaves no hole at the bottom.
 */
const styles = StyleSheet.create({
  place: { flexGrow: 1, minHeight: 205, marginHorizontal: GAP / 2 },
  card: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACING.s12,
    padding: SPACING.s16,
    borderWidth: 4,
    borderRadius: SPACING.s12,
  },
  button: { paddingHorizontal: SPACING.s12 },
});
