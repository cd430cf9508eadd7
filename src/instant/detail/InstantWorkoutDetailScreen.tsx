import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { navigationGoBackDeepLink } from '@/services/navigation';
import type { ROUTE_INSTANT_WORKOUT_DETAIL, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppHeader } from '@/ui/AppHeader';
import { AppScreen } from '@/ui/AppScreen';
import { LoadedContent } from '@/ui/LoadedContent';

import { DeleteQuestion, useDeletion } from './DeleteQuestion';
import { ScheduledWorkout } from './ScheduledWorkout';
import { useInstantWorkout } from './useInstantWorkout';

/** A one-off workout once it is scheduled: a day of its own beside those of the plan. */
export function InstantWorkoutDetailScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_INSTANT_WORKOUT_DETAIL>) {
  const { workout: current, isGone, uom, uploadStatus, loading, refetch } = useInstantWorkout(params.dayId);
  const deletion = useDeletion(params.dayId, () => navigationGoBackDeepLink(navigation));
  const workout = current ?? deletion.deleted;

  return (
    <AppScreen>
      {!workout && <AppHeader headerLeft="back" />}
      <LoadedContent
        data={workout}
        loading={loading}
        gone={isGone && strings.instantWorkouts.gone}
        onPressRefresh={refetch}
      >
        {(shown) => (
          <ScheduledWorkout
            key={shown.id}
            workout={shown}
            uom={uom}
            uploadStatus={uploadStatus}
            isRunNew={!!params.newActivityId}
            onPressDelete={() => deletion.ask(shown)}
          />
        )}
      </LoadedContent>
      <DeleteQuestion {...deletion.question} />
    </AppScreen>
  );
}
