import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { useRef, useState } from 'react';

import { currentWorkoutsOf, useAppClient } from '@/api';
import { failureToast } from '@/running/workout/tickFeedback';
import { logger } from '@/services/logger';
import { navigateTo, navigationGoBackDeepLink } from '@/services/navigation';
import { ROUTE_INSTANT_WORKOUTS_STACK, ROUTE_INSTANT_WORKOUTS_TYPE, ROUTE_TRAIN_WEEK_EDIT } from '@/services/routes';
import type { ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';
import { Toast } from '@/ui/Toast';

/** The schedule sheet of an editor. It keeps only the id, so that the sheet shows the workout as it is now. */
export function useScheduleSheet<Workout extends { id: string }>(workouts: readonly Workout[]) {
  const { pick } = currentWorkoutsOf(useAppClient());
  const timeScheduleRef = useRef<BottomSheetModal>(null);
  const [chosenId, setChosenId] = useState<string>();
  const present = ({ id }: { id: string }) => {
    setChosenId(id);
    timeScheduleRef.current?.present();
  };
  return [
    { timeScheduleRef, workout: chosenId === undefined ? undefined : pick(workouts, chosenId) },
    present,
  ] as const;
}

/** The flow opens over the editor and returns to it, so unsaved moves are kept. */
export const openInstantWorkouts = (navigation: ScreenNavigation, scheduleDate: number) =>
  navigateTo(navigation, ROUTE_INSTANT_WORKOUTS_STACK, {
    screen: ROUTE_INSTANT_WORKOUTS_TYPE,
    params: { scheduleDate, launchScreen: ROUTE_TRAIN_WEEK_EDIT },
  });

export function tellOfFailure(what: string, error: unknown) {
  logger.error(what, error);
  Toast.hide();
  Toast.show(failureToast(error));
}

/** An editor closes once the server has changed a day; otherwise it stays, with its moves. */
export function leaveOnceChanged(
  navigation: ScreenNavigation,
  leave: (act: () => void) => void,
  what: string,
  changedDays: Promise<readonly unknown[] | null | undefined>,
) {
  changedDays.then(
    (days) => days?.length && leave(() => navigationGoBackDeepLink(navigation)),
    (error: unknown) => tellOfFailure(what, error),
  );
}
