import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { useRef, useState } from 'react';

import { currentWorkoutsOf, useAppClient } from '@/api';
import { failureToast } from '@/running/workout/tickFeedback';
import { logger } from '@/services/logger';
import { navigateTo, navigationGoBackDeepLink } from '@/services/navigation';
import { ROUTE_INSTANT_WORKOUTS_STACK, ROUTE_INSTANT_WORKOUTS_TYPE, ROUTE_TRAIN_WEEK_EDIT } from '@/services/routes';
import { delay } from '@/text/time';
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

const DOUBLE_TAP_MS = 400;

/** An editor is busy until a double tap on its button is over: the second one would press what lies beneath it. */
export function useSending() {
  const [isSending, setIsSending] = useState(false);
  const send = <Answer>(request: Promise<Answer>): Promise<Answer> => {
    setIsSending(true);
    return Promise.all([request, delay(DOUBLE_TAP_MS)])
      .then(([answer]) => answer)
      .finally(() => setIsSending(false));
  };
  return [isSending, send] as const;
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
