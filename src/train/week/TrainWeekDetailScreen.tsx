import { CommonActions } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect } from 'react';

import { meetsCoach } from '@/running/coaches/meetsCoach';
import { usePlan } from '@/running/plan/data/usePlan';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { useLaterWhenCovered } from '@/services/hooks/useLaterWhenCovered';
import { useOnChange } from '@/services/hooks/useOnChange';
import { REARRANGE_WEEK } from '@/services/links/pathWords';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_COACH_INTRODUCTION_ONBOARDING,
  ROUTE_SECURE_ONBOARDING_STACK_ROOT,
  type ROUTE_TRAIN_WEEK_DETAIL,
  ROUTE_WHATS_YOUR_GOAL,
  type RouteParams,
} from '@/services/routes';
import { AppScreen } from '@/ui/AppScreen';
import { LoadedContent } from '@/ui/LoadedContent';

import { HomeChecks } from '../home/HomeChecks';
import { SpecialMessageBottomSheet } from '../home/messages/SpecialMessageBottomSheet';
import { useIntroductionHandOff } from '../home/useIntroductionHandOff';
import { NoPlansScreen } from '../plan/absence/NoPlansScreen';
import { useIsInactive } from '../plan/absence/useIsInactive';
import { useWelcomeBackActions } from '../plan/absence/useWelcomeBackActions';
import { WelcomeBackScreen } from '../plan/absence/WelcomeBackScreen';
import { NewPlanLoading } from '../plan/overview/NewPlanLoading';
import { trainWeekDetailScreenTestIDs } from '../plan/testIDs';
import { weekLinks } from './weekLinks';
import { WeekPages } from './WeekPages';

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_TRAIN_WEEK_DETAIL>;

/** The plan week by week. Without the Today tab it is the app's home. */
export function TrainWeekDetailScreen({ navigation, route }: Props) {
  const flags = useFeatureFlags();
  const isHome = !flags.evaluate({ flag: FeatureFlag.TODAY_SCREEN });
  const { data: latest, error, refetch } = usePlan();
  const data = useLaterWhenCovered(latest);
  const { userProfile: user = null, getActiveOrderV2: order } = data ?? {};
  const plan = order?.plan;
  const isInactive = useIsInactive(user?.lastActive);
  const welcomeBack = useWelcomeBackActions({ navigation, plan: data });
  useIntroductionHandOff(navigation);
  // The noted week was one of the plan before.
  useOnChange(order?.id, () => navigation.setParams({ weekIndex: undefined }));
  useRearrangeLink({ navigation, route }, plan ? (plan.activeWeekIndex ?? 0) + 1 : undefined);

  const getStarted = () => {
    if (!meetsCoach(flags)) return welcomeBack.onStartNewPlan();
    navigateTo(navigation, ROUTE_SECURE_ONBOARDING_STACK_ROOT, {
      screen: ROUTE_COACH_INTRODUCTION_ONBOARDING,
      params: { nextScreen: ROUTE_WHATS_YOUR_GOAL },
    });
  };

  const content = () => {
    if (data && !order) return <NoPlansScreen onPressGetStarted={getStarted} />;
    if (isInactive) return <WelcomeBackScreen {...welcomeBack} />;
    return (
      <AppScreen testID={trainWeekDetailScreenTestIDs.screen} isFocusAware>
        <LoadedContent data={order} loading={!error} onPressRefresh={refetch}>
          {(active) =>
            plan?.weeks?.length ? (
              <WeekPages
                navigation={navigation}
                user={user}
                order={active}
                plan={plan}
                requestedWeek={route.params?.weekIndex}
              />
            ) : (
              <NewPlanLoading />
            )
          }
        </LoadedContent>
        {isHome && <SpecialMessageBottomSheet navigation={navigation} />}
      </AppScreen>
    );
  };

  return (
    <>
      {content()}
      {isHome && <HomeChecks navigation={navigation} plan={data} />}
    </>
  );
}

/** A link leads through this screen to the current week's editor, once that week is known. */
function useRearrangeLink({ navigation, route: { key, path } }: Props, currentWeek: number | undefined) {
  const isLinked = path?.split(/[/?]/).includes(REARRANGE_WEEK);
  useEffect(() => {
    if (!isLinked || !currentWeek) return;
    // Forgotten once it is followed: coming back must not open the editor again, but the same link must.
    navigation.dispatch(({ routes, ...state }) =>
      CommonActions.reset({
        ...state,
        routes: routes.map((each) => (each.key === key ? { ...each, path: undefined } : each)),
      }),
    );
    weekLinks(navigation, currentWeek).onPressEditWeek();
  }, [isLinked, currentWeek, navigation, key]);
}
