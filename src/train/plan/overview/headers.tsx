import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { useGetShortPlanNameQuery } from '@/api';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { ROUTE_TRAIN_PLAN_OVERVIEW, ROUTE_TRAIN_WEEK_DETAIL, type RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppHeader } from '@/ui/AppHeader';

type HeaderProps<Name extends keyof RouteParams> = NativeStackScreenProps<RouteParams, Name>;

const useHasToday = () => useFeatureFlags().evaluate({ flag: FeatureFlag.TODAY_SCREEN });

/** Where there is no Today tab, the overview is opened from a week and leads back to it. */
export function PlanOverviewHeader({
  navigation,
  route: { params },
}: Pick<HeaderProps<typeof ROUTE_TRAIN_PLAN_OVERVIEW>, 'navigation' | 'route'>) {
  if (useHasToday()) {
    const { yourPlan } = strings.trainPlanOverviewScreen;
    return <AppHeader navigation={navigation} headerTitle={yourPlan} showNotificationIcon showStatus showProfileIcon />;
  }
  return (
    <AppHeader
      navigation={navigation}
      headerLeft={params && !params.hideBackButton ? 'back' : undefined}
      customBackNavigation={{ route: ROUTE_TRAIN_WEEK_DETAIL, params: { weekIndex: params?.sourceWeekIndex } }}
    />
  );
}

export function WeekDetailHeader({ navigation }: Pick<HeaderProps<typeof ROUTE_TRAIN_WEEK_DETAIL>, 'navigation'>) {
  const hasToday = useHasToday();
  const { data } = useGetShortPlanNameQuery();
  if (hasToday) {
    const { title } = strings.trainPlanOverviewScreen;
    return (
      <AppHeader
        navigation={navigation}
        headerLeft="back"
        headerLeftTitle={title}
        // A link that starts the app opens the week without the overview beneath it.
        customBackNavigation={{ route: ROUTE_TRAIN_PLAN_OVERVIEW }}
      />
    );
  }
  const planName = data?.getActiveOrderV2?.planV2?.veryShortPlanName;
  const { title, train } = strings.trainWeekDetailScreen;
  return (
    <AppHeader
      navigation={navigation}
      headerTitle={planName ? title(planName) : train}
      showNotificationIcon
      showStatus
      showProfileIcon
    />
  );
}
