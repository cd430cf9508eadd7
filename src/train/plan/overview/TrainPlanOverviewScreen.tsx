import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';

import { usePlan } from '@/running/plan/data/usePlan';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_ACCOUNT_OVERVIEW,
  ROUTE_ACCOUNT_STACK,
  type ROUTE_TRAIN_PLAN_OVERVIEW,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { AppScreen } from '@/ui/AppScreen';
import { LoadedContent } from '@/ui/LoadedContent';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';
import { TitleWithProfileIcon } from '@/ui/TitleWithProfileIcon';

import { NoPlansScreen } from '../absence/NoPlansScreen';
import { useIsInactive } from '../absence/useIsInactive';
import { useWelcomeBackActions } from '../absence/useWelcomeBackActions';
import { WelcomeBackScreen } from '../absence/WelcomeBackScreen';
import { LockedModal } from '../lockedWeek/LockedModal';
import { useLockedWeek } from '../lockedWeek/useLockedWeek';
import { trainPlanOverviewScreenTestIDs } from '../testIDs';
import { NewPlanLoading } from './NewPlanLoading';
import { PlanWeeks } from './PlanWeeks';

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_TRAIN_PLAN_OVERVIEW>;

/** The runner's plan as a whole, or what there is to do without one. */
export function TrainPlanOverviewScreen({ navigation, route }: Props) {
  const hasToday = useFeatureFlags().evaluate({ flag: FeatureFlag.TODAY_SCREEN });
  const { data: latest, error, refetch } = usePlan({ fetchPolicy: 'cache-first' });
  // What the runner changes here is painted before the plan has it, so all else may follow in pieces. The first answer
  // shows at once.
  const data = useDeferredValue(latest) ?? latest;
  const { userProfile: user, getActiveOrderV2: order } = data ?? {};
  const isInactive = useIsInactive(user?.lastActive);
  const welcomeBack = useWelcomeBackActions({ navigation, plan: data });

  const isAtTop = useSharedValue(true);
  const { onWeekLocked, lockedModal } = useLockedWeek();

  const content = () => {
    if (isInactive) return <WelcomeBackScreen {...welcomeBack} />;
    if (order && !order.plan) return <NewPlanLoading />;
    if (order) {
      return (
        <PlanWeeks
          order={order}
          user={user ?? null}
          navigation={navigation}
          isAtTop={isAtTop}
          onLocked={onWeekLocked}
        />
      );
    }
    return hasToday && <NoPlansScreen onPressGetStarted={welcomeBack.onStartNewPlan} />;
  };

  return (
    <AppScreen testID={trainPlanOverviewScreenTestIDs.screen} isFocusAware>
      {route.params?.hideBackButton && <View style={styles.spacer} />}
      {!hasToday && (
        <TitleWithProfileIcon
          navigation={navigation}
          title={strings.trainPlanOverviewScreen.title}
          profileUri={user?.picture}
          onPressProfile={() => navigateTo(navigation, ROUTE_ACCOUNT_STACK, { screen: ROUTE_ACCOUNT_OVERVIEW })}
          style={styles.title}
        />
      )}
      <ScrollSeparator animatedHide={isAtTop} />
      <LoadedContent data={data} loading={!error} onPressRefresh={refetch}>
        {content}
      </LoadedContent>
      <LockedModal {...lockedModal} activeWeekIndex={order?.plan?.activeWeekIndex ?? 0} />
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  spacer: { height: SPACING.s40 },
  title: { paddingHorizontal: SPACING.s16, paddingVertical: SPACING.s8 },
});
