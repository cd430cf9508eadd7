import { type NavigationProp, StackActions } from '@react-navigation/native';

import { navigateTo } from '@/services/navigation';
import {
  ROUTE_INSTANT_WORKOUT_DETAIL,
  ROUTE_TRAIN_DAY_DETAIL,
  ROUTE_WORKOUT_STACK,
  type RouteParams,
} from '@/services/routes';

import { isInstantWorkoutId } from './instant';

type Navigation = Pick<NavigationProp<RouteParams>, 'dispatch' | 'getParent' | 'getState'>;

/** Closes the stack in which a workout was done. Its day waits for the activity that was saved. */
export function returnToDay(navigation: Navigation, dayId: string, savedActivityId?: string): void {
  const params = { dayId, newActivityId: savedActivityId };
  const day = isInstantWorkoutId(dayId)
    ? ({ screen: ROUTE_INSTANT_WORKOUT_DETAIL, params } as const)
    : ({ screen: ROUTE_TRAIN_DAY_DETAIL, params } as const);

  const stacks = navigation.getParent()?.getState().routes ?? [];
  if (stacks.some(({ name }) => name === ROUTE_WORKOUT_STACK)) navigateTo(navigation, ROUTE_WORKOUT_STACK, day);
  // Opened on top, the day would lead back to a workout that is no more.
  else navigation.dispatch(StackActions.replace(ROUTE_WORKOUT_STACK, day));
}
