import { StackActions } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import { openActivitiesHome } from '@/running/activity/openActivitiesHome';
import { returnToDay } from '@/running/workout/returnToDay';
import { ROUTE_SECURE_ROOT, ROUTE_TRAIN_PLAN_OVERVIEW, ROUTE_TRAIN_TAB, type RouteParams } from '@/services/routes';

type Navigation = Pick<
  NativeStackNavigationProp<RouteParams>,
  'canGoBack' | 'goBack' | 'dispatch' | 'getParent' | 'getState'
>;

/** Closes the record stack. With nothing beneath it, the plan takes its place. */
export function leaveRecorder(navigation: Navigation): void {
  if (navigation.canGoBack()) return navigation.goBack();
  const plan = { screen: ROUTE_TRAIN_TAB, params: { screen: ROUTE_TRAIN_PLAN_OVERVIEW } };
  navigation.dispatch(StackActions.replace(ROUTE_SECURE_ROOT, plan));
}

/** Where a run ends: on its day, which waits for a saved run's activity, or for a free run in the history. */
export function leaveFinishedRun(navigation: Navigation, workoutId: string, savedActivityId?: string): void {
  if (!workoutId) return savedActivityId ? openActivitiesHome(navigation) : leaveRecorder(navigation);
  returnToDay(navigation, workoutId, savedActivityId);
}
