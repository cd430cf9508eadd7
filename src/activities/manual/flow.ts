/*
 * Sends the runner back to where a manual entry was opened from, judged by the id of its day, and
 * tells whether a form describes a run.
 */
import { ActivityType } from '@/api/enums';
import type { ManualActivityForm } from '@/running/activity/manualForm';
import { openActivitiesHome } from '@/running/activity/openActivitiesHome';
import { isInstantWorkoutId } from '@/running/workout/instant';
import { navigateTo } from '@/services/navigation';
import { ROUTE_INSTANT_WORKOUT_DETAIL, ROUTE_TRAIN_DAY_DETAIL, ROUTE_WORKOUT_STACK } from '@/services/routes';

export const isRunForm = ({ activityType }: ManualActivityForm): boolean => activityType === ActivityType.Run;

/** Saved or discarded, the flow ends where it began. */
export function leaveFlow(
  navigation: Parameters<typeof navigateTo>[0],
  dayId: string | undefined,
  newActivityId?: string,
): void {
  // An empty id counts as no day too; newActivityId is dropped here, and for an instant workout as
  // well.
  if (!dayId) return openActivitiesHome(navigation);
  navigateTo(
    navigation,
    ROUTE_WORKOUT_STACK,
    isInstantWorkoutId(dayId)
      ? { screen: ROUTE_INSTANT_WORKOUT_DETAIL, params: { dayId } }
      : { screen: ROUTE_TRAIN_DAY_DETAIL, params: { dayId, newActivityId } },
  );
}
