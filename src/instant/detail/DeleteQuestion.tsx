import { useState } from 'react';

import { useDeleteOneOff } from '@/running/workout/useDeleteOneOff';
import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';

import { tellOfFailure } from '../flow';
import type { InstantWorkout } from './useInstantWorkout';

/** Drives `DeleteQuestion`. `onDeleted` leaves the screen. */
export function useDeletion(id: string, onDeleted: () => void) {
  const [asked, setAsked] = useState<InstantWorkout>();
  const [deleted, setDeleted] = useState<InstantWorkout>();
  const { deleteOneOff, isDeleting } = useDeleteOneOff([
    'GetTodayHomeData',
    'GetFullInstantWorkout',
    'GetInstantWorkoutSummaries',
  ]);

  async function remove() {
    if (!(await deleteOneOff(id))) throw new Error('The server kept the workout');
    setDeleted(asked);
  }

  return {
    ask: setAsked,
    /** Stays on the screen while that closes. */
    deleted,
    question: {
      isOpen: !!asked,
      isDeleting: isDeleting || !!deleted,
      onConfirm: () =>
        remove().catch((error: unknown) => {
          tellOfFailure('Error deleting instant workout', error);
          return false;
        }),
      onCancel: () => setAsked(undefined),
      onDeleted,
    },
  };
}

export function DeleteQuestion(question: ReturnType<typeof useDeletion>['question']) {
  const { isOpen, isDeleting, onConfirm, onCancel, onDeleted } = question;
  const texts = strings.trainDayDetailScreen;
  return (
    <AppAlertModalV2
      type={AppAlertType.WARNING}
      hideCloseBtn
      closesOnBack={!isDeleting}
      isOpen={isOpen}
      onClose={isDeleting ? undefined : onCancel}
      title={texts.deleteWorkoutAlertTitle}
      message={texts.deleteWorkoutAlertMessage}
      confirmBtn={{ text: texts.deleteBtn, loading: isDeleting, onPress: onConfirm, next: onDeleted }}
      secondaryBtn={{ text: strings.common.cancel, disabled: isDeleting }}
    />
  );
}
