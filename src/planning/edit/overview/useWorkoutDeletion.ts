import { useRef, useState } from 'react';

import { useUpdateMobilityPilatesMutation, useUpdateStrengthV2Mutation } from '@/api';
import { MobilityPilates, OrderStatus } from '@/api/enums';
import { useOrderWait } from '@/running/order';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { Toast } from '@/ui/Toast';

import type { WorkoutKind } from './workoutKinds';

const POLL_INTERVAL_MS = 5000;

export type WorkoutDeletion = ReturnType<typeof useWorkoutDeletion>;

/** Takes strength, mobility or pilates out of the plan. Its question stays open until the plan has been built anew. */
export function useWorkoutDeletion() {
  // The kind stays while the alert fades out.
  const [kind, setKind] = useState<WorkoutKind>('strength');
  const [isOpen, setIsOpen] = useState(false);
  const isSeen = useRef(false);
  const [hasFailed, setHasFailed] = useState(false);
  const [updateStrength, strength] = useUpdateStrengthV2Mutation();
  const [updateClasses, classes] = useUpdateMobilityPilatesMutation();
  const show = (isShown: boolean) => {
    isSeen.current = isShown;
    setIsOpen(isShown);
  };
  const close = () => show(false);
  const fail = (message: string) => {
    setHasFailed(true);
    // The question says so itself.
    if (!isSeen.current) Toast.show({ type: 'error', text1: message });
  };

  const { placeOrder, orderStatusId } = useOrderWait({
    firstQuestionMs: 0,
    intervalMs: POLL_INTERVAL_MS,
    onComplete: close,
    onError: () => fail(strings.orderStatusScreen.failed),
  });

  const request = async () => {
    if (kind === 'strength') {
      const { data } = await updateStrength({ variables: { input: { sessionsPerWeek: 0 } } });
      logger.info('Delete strength complete', JSON.stringify(data));
      return data?.updateStrengthV2;
    }
    const workoutType = kind === 'mobility' ? MobilityPilates.Mobility : MobilityPilates.Pilates;
    const { data } = await updateClasses({ variables: { input: { workoutType, dayOfWeek: null } } });
    return data?.updateMobilityPilates;
  };

  const isBusy = orderStatusId.status === OrderStatus.Pending || strength.loading || classes.loading;
  return {
    kind,
    isOpen,
    hasFailed,
    isBusy,
    close,
    ask(about: WorkoutKind) {
      // The question can be closed while the server works: it then comes back with the deletion that is under way.
      if (!isBusy) {
        setKind(about);
        setHasFailed(false);
      }
      show(true);
    },
    confirm() {
      setHasFailed(false);
      placeOrder(request).catch((error: unknown) => {
        logger.info(`Could not delete ${kind}`, error);
        fail(strings.common.error);
      });
    },
  };
}
