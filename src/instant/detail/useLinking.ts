import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { useNavigation } from '@react-navigation/native';
import type { RefObject } from 'react';

import { useManualActivityContextSelector } from '@/activities/ManualActivityProvider';
import { ActivityType, type UnitOfMeasurementV2, useAppClient, useLinkInstantWorkoutMutation } from '@/api';
import { explainFailure } from '@/running/activity/explainFailure';
import { createDefaultsFromWorkout } from '@/running/workout/manualDefaults';
import { dropFromUnlinked } from '@/running/workout/options/useUnlinkedActivities';
import { navigateTo } from '@/services/navigation';
import { ROUTE_MANUAL_ACTIVITY_DETAILS, ROUTE_MANUAL_ACTIVITY_STACK } from '@/services/routes';
import { strings } from '@/text';

import { tellOfFailure } from '../flow';
import type { InstantWorkout } from './useInstantWorkout';

const RUNS = [ActivityType.Run, ActivityType.IndoorRun];

/** Makes an activity, recorded elsewhere or entered by hand, that of this workout. */
export function useLinking(day: InstantWorkout, uom: UnitOfMeasurementV2, sheet: RefObject<BottomSheetModal | null>) {
  const navigation = useNavigation();
  const client = useAppClient();
  const buildNewActivity = useManualActivityContextSelector((manual) => manual.buildNewActivity);
  const [link, { loading }] = useLinkInstantWorkoutMutation({
    // The history's card takes the workout's colour and mark.
    refetchQueries: ['GetFullInstantWorkout', 'GetWeekDetail', 'GetAllActivitiesByDate'],
  });

  function onPressLink(id: string) {
    sheet.current?.dismiss();
    link({ variables: { input: { id, workoutId: day.id } }, update: (cache) => dropFromUnlinked(cache, id) }).catch(
      async (error: unknown) =>
        tellOfFailure('Error linking activity', error, await explainFailure(client, id, error, strings.common.error)),
    );
  }

  function onPressCreate() {
    buildNewActivity(createDefaultsFromWorkout({ day, uom, activityType: ActivityType.Run }));
    sheet.current?.dismiss();
    navigateTo(navigation, ROUTE_MANUAL_ACTIVITY_STACK, { screen: ROUTE_MANUAL_ACTIVITY_DETAILS });
  }

  return { isLinking: loading, sheetProps: { unit: uom, activityTypes: RUNS, onPressLink, onPressCreate } };
}
