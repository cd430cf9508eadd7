import { useState } from 'react';

import { useDeleteOneOff } from '@/running/workout/useDeleteOneOff';
import { useOnceInFront } from '@/services/hooks/useOnceInFront';
import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';

import { tellOfFailure } from '../flow';
import type { InstantWorkout } from './useInstantWorkout';

/** Drives `DeleteQuestion`. `onDeleted` is told once the dialog has gone, since iOS moves no screen under it. */
export function useDeletion(id: string, onDeleted: () => void) {
  const [asked, setAsked] = useState<InstantWorkout>();
  const [deleted, setDeleted] = useState<InstantWorkout>();
  const [isHidden, setIsHidden] = useState(false);
  const { deleteOneOff, isDeleting } = useDeleteOneOff([
    'GetTodayHomeData',
    'GetFullInstantWorkout',
    'GetInstantWorkoutSummaries',
  ]);

  useOnceInFront(!!deleted && isHidden, onDeleted);

  async function remove() {
    if (!(await deleteOneOff(id))) throw new Error('The server kept the workout');
    setDeleted(asked);
    setAsked(undefined);
  }

  return {
    ask: setAsked,
    /** Stays on the screen while that closes. */
    deleted,
    question: {
      isOpen: !!asked,
      isDeleting: isDeleting || !!deleted,
      onConfirm: () => remove().catch((error: unknown) => tellOfFailure('Error deleting instant workout', error)),
      onCancel: () => setAsked(undefined),
      onModalHide: () => setIsHidden(!!deleted),
    },
  };
}

export function DeleteQuestion(question: ReturnType<typeof useDeletion>['question']) {
  const { isOpen, isDeleting, onConfirm, onCancel, onModalHide } = question;
  const texts = strings.trainDayDetailScreen;
  return (
    <AppAlertModalV2
      type={AppAlertType.WARNING}
      hideCloseBtn
      closesOnBack={!isDeleting}
      isOpen={isOpen}
      onClose={isDeleting ? undefined : onCancel}
      onModalHide={onModalHide}
      title={texts.deleteWorkoutAlertTitle}
      message={texts.deleteWorkoutAlertMessage}
      confirmBtn={{ text: texts.deleteBtn, loading: isDeleting, onPress: onConfirm }}
      secondaryBtn={{ text: strings.common.cancel, disabled: isDeleting, onPress: onCancel }}
    />
  );
}
