import { useNavigation } from '@react-navigation/native';

import { useResetWorkoutDaysMutation, useUpdateWorkoutDaysMutation } from '@/api';
import { failureToast } from '@/running/workout/tickFeedback';
import { logger } from '@/services/logger';
import { navigationGoBackDeepLink } from '@/services/navigation';
import { useIsConnected } from '@/services/useIsConnected';
import { strings } from '@/text';
import { Toast, type ToastRequest } from '@/ui/Toast';
import { useLeaveQuestion } from '@/ui/UnsavedChanges';

import { useSending } from '../editorActions';
import type { WeekEdits } from './weekEdit';

const TOAST_MS = 2000;

/** Saves the list editor's changes and leaves. Every other way out asks first. */
export function useSaveWeekEdits({ isReset, moves }: WeekEdits, workouts: readonly { id: string }[]) {
  const navigation = useNavigation();
  const isConnected = useIsConnected();
  const [resetDays] = useResetWorkoutDaysMutation({ refetchQueries: ['GetWeekDetail'] });
  const [updateDays] = useUpdateWorkoutDaysMutation({ refetchQueries: ['GetWeekDetail'] });
  const [isSaving, send] = useSending();

  const overrides = Object.entries(moves).flatMap(([id, dayOverride]) => (dayOverride ? { id, dayOverride } : []));
  const hasEdits = isReset || overrides.length > 0;
  const { question, leave } = useLeaveQuestion(hasEdits);

  const tellOfFailure = (what: string) => (error: unknown) => {
    logger.info(what, error);
    Toast.hide();
    const offline: ToastRequest = { type: 'error', text1: strings.common.networkError };
    Toast.show({ visibilityTime: TOAST_MS, ...(isConnected ? failureToast(error) : offline) });
    return false;
  };

  const sendReset = () =>
    resetDays({ variables: { input: { workouts: workouts.map(({ id }) => ({ id })) } } }).then(
      ({ data }) => !!data?.resetWorkoutDays?.length,
      tellOfFailure('Error resetting workout days, '),
    );

  const sendMoves = () =>
    updateDays({ variables: { input: { workouts: overrides } } }).then(
      ({ data }) => !!data?.updateWorkoutDays?.length,
      tellOfFailure('Error updating workouts'),
    );

  const sendAll = async () => (!isReset || (await sendReset())) && (overrides.length === 0 || (await sendMoves()));

  async function save() {
    if (await send(sendAll())) leave(() => navigationGoBackDeepLink(navigation));
  }

  return { hasEdits, save, isSaving, question };
}
