import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import { navigateToTarget } from '@/services/navigation';
import * as route from '@/services/routes';

export type WeekNavigation = NativeStackNavigationProp<route.RouteParams, typeof route.ROUTE_TRAIN_WEEK_DETAIL>;

/** Where a week's page leads. Each notes the week first, so that the runner comes back to it. */
export function weekLinks(navigation: WeekNavigation, weekIndex: number) {
  const open = (target: route.RouteTarget) => {
    // Setting the same week again would redraw the whole stack before the next screen can show.
    const { params } = navigation.getState().routes.at(-1) ?? {};
    if (!params || !('weekIndex' in params) || params.weekIndex !== weekIndex) navigation.setParams({ weekIndex });
    navigateToTarget(navigation, target);
  };
  return {
    onPressPlanOverview: () => open({ route: route.ROUTE_TRAIN_PLAN_OVERVIEW, params: { sourceWeekIndex: weekIndex } }),
    onPressEditWeek: () => open({ route: route.ROUTE_TRAIN_WEEK_EDIT, params: { weekIndex } }),
    onPressConnectedApps: () =>
      open({ route: route.ROUTE_ACCOUNT_STACK, params: { screen: route.ROUTE_ACCOUNT_CONNECTED_APPS } }),
    onPressPlanEdit: () =>
      open({ route: route.ROUTE_PLAN_EDIT_STACK, params: { screen: route.ROUTE_PLAN_EDIT_OVERVIEW } }),
    onPressLearnMore: (about: route.RouteParams[typeof route.ROUTE_NEW_PLAN_LEARN_MORE]) =>
      open({ route: route.ROUTE_NEW_PLAN_LEARN_MORE, params: about }),
    openDay: (dayId: string, date?: string) =>
      open({
        route: route.ROUTE_WORKOUT_STACK,
        params: { screen: route.ROUTE_TRAIN_DAY_DETAIL, params: { dayId, date } },
      }),
  };
}
