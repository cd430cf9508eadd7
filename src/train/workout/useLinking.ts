import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { useNavigation } from '@react-navigation/native';
import { type RefObject, useState } from 'react';

import { useManualActivityContextSelector } from '@/activities/ManualActivityProvider';
import { ActivityType, PlanChangedError, useAppClient, useLinkActivityMutation } from '@/api';
import { explainFailure } from '@/running/activity/explainFailure';
import { createDefaultsFromWorkout } from '@/running/workout/manualDefaults';
import { dropFromUnlinked } from '@/running/workout/options/useUnlinkedActivities';
import { showTickToast, tellOfFailure } from '@/running/workout/tickFeedback';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import { ROUTE_MANUAL_ACTIVITY_DETAILS, ROUTE_MANUAL_ACTIVITY_STACK } from '@/services/routes';
import { strings } from '@/text';

import type { DescribedDay } from './describeDay';

/** Makes an activity, recorded elsewhere or entered by hand, that of this workout. */
export function useLinking(
  { day, units, activityType, isCompleted }: DescribedDay,
  sheet: RefObject<BottomSheetModal | null>,
  complete: () => Promise<void>,
) {
  const navigation = useNavigation();
  const client = useAppClient();
  const buildNewActivity = useManualActivityContextSelector((manual) => manual.buildNewActivity);
  // The history's card takes the workout's colour.
  const [linkActivity] = useLinkActivityMutation({ refetchQueries: ['GetWeekDetail', 'GetAllActivitiesByDate'] });
  const [linkingId, setLinkingId] = useState<string>();

  const link = async (id: string) => {
    await linkActivity({
      variables: { input: { id, workoutId: day.id } },
      update: (cache) => dropFromUnlinked(cache, id),
    });
    // Joins the refetch, which brings the activity's card. The link stands, however that ends.
    await Promise.allSettled([client.loadPlan(), !isCompleted && complete()]);
  };

  const onPressLink = async (id: string) => {
    sheet.current?.dismiss();
    setLinkingId(id);
    await link(id).catch(async (error: unknown) => {
      logger.info('Error linking activity', error);
      if (error instanceof PlanChangedError) return tellOfFailure(error);
      showTickToast({ type: 'error', text1: await explainFailure(client, id, error, strings.common.error) });
    });
    setLinkingId(undefined);
  };

  const onPressCreate = () => {
    buildNewActivity(createDefaultsFromWorkout({ day, uom: units, activityType }));
    sheet.current?.dismiss();
    navigateTo(navigation, ROUTE_MANUAL_ACTIVITY_STACK, { screen: ROUTE_MANUAL_ACTIVITY_DETAILS });
  };

  return {
    /** An activity is on its way to the day. */
    isLinking: !!linkingId && !day.linkedActivitiesV2?.some(({ id }) => id === linkingId),
    sheetProps: {
      unit: units,
      activityTypes: activityType === ActivityType.Run ? [ActivityType.Run, ActivityType.IndoorRun] : [activityType],
      onPressLink,
      onPressCreate,
    },
  };
}
