import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetPlanCongratulationsQuery } from '@/api';
import { usePlan } from '@/running/plan/data/usePlan';
import { CongratulationInfoBody } from '@/running/plan/next/CongratulationInfoBody';
import { startNextPlan } from '@/running/plan/next/startNextPlan';
import { endsUnfinished } from '@/running/plan/rules/unfinishedRace';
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
  const { data } = useGetPlanCongratulationsQuery();
  const { getActiveOrderV2: order, userProfile: runner } = usePlan({ fetchPolicy: 'cache-first' }).data ?? {};
  const isUnfinished = endsUnfinished(order, runner?.unitOfMeasurementV2);
  const { defaultAbility } = useOnboardingDefaults();
  const plan = data?.getActiveOrderV2?.plan;
  const reachedAbility = plan?.finishingAbilityV2;
  const ability = reachedAbility || defaultAbility;

  const { headerTitle } = isUnfinished ? strings.congratulations.unfinished : strings.congratulations;

  return (
    <AppScreen>
      <AppHeader navigation={navigation} headerLeft="back" headerTitle={headerTitle} />
      <QuestionBody separator footerButtonsHeight={bottom} contentContainerStyle={{ paddingTop: SPACING.s8 }}>
        <CongratulationInfoBody
          name={data?.userProfile?.name ?? ''}
          isUnfinished={isUnfinished}
          shouldShowPrPlan
          plans={data?.plansV2}
          ability={reachedAbility}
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
