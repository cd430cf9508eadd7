/*
 * Congratulates the runner on the active order's plan and offers the next one. The query supplies
 * the name, the catalogue and the predicted times, while the onboarding defaults supply an ability
 * to fall back on. From here the runner can read about a plan, start one directly or open the
 * whole catalogue.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetPlanCongratulationsQuery } from '@/api';
import { CongratulationInfoBody } from '@/running/plan/next/CongratulationInfoBody';
import { startNextPlan } from '@/running/plan/next/startNextPlan';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_ALL_PLANS,
  type ROUTE_CONGRATULATIONS,
  ROUTE_PLAN_LEARN_MORE_MODAL,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { AppHeader } from '@/ui/AppHeader';
import { AppScreen } from '@/ui/AppScreen';
import { SPACING } from '@/ui/theme';

import { useOnboardingDefaults } from '../useOnboardingDefaults';

/** The end of a plan, and the ways to the next one. */
export function CongratulationsScreen({
  navigation,
}: NativeStackScreenProps<RouteParams, typeof ROUTE_CONGRATULATIONS>) {
  const { bottom } = useSafeAreaInsets();
  // The screen doesn't wait for the answer: until it comes, the name is empty and the plans and
  // times are undefined.
  const { data } = useGetPlanCongratulationsQuery();
  const { defaultAbility } = useOnboardingDefaults();
  // Undefined without an active order, which also leaves the reached ability open.
  const plan = data?.getActiveOrderV2?.plan;
  const reachedAbility = plan?.finishingAbilityV2;
  // The ability reached with the plan goes before the default. It serves the catalogue link only,
  // and a press there does nothing while neither is known. Starting a plan passes both abilities
  // separately and leaves the choice to startNextPlan.
  const ability = reachedAbility || defaultAbility;

  return (
    <AppScreen>
      <AppHeader navigation={navigation} headerLeft="back" headerTitle={strings.congratulations.headerTitle} />
      <QuestionBody separator footerButtonsHeight={bottom} contentContainerStyle={{ paddingTop: SPACING.s8 }}>
        <CongratulationInfoBody
          name={data?.userProfile?.name ?? ''}
          shouldShowPrPlan
          plans={data?.plansV2}
          predictedPlanTimes={plan?.predictedPlanTimes}
          onPressLearnMore={(about) => navigateTo(navigation, ROUTE_PLAN_LEARN_MORE_MODAL, about)}
          onPressStartPlan={({ id }) =>
            startNextPlan({ planId: id, ability: reachedAbility, defaultAbility, navigation })
          }
          onPressViewAll={() => ability && navigateTo(navigation, ROUTE_ALL_PLANS, { ability })}
        />
      </QuestionBody>
    </AppScreen>
  );
}
