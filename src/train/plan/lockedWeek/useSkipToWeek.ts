import { useState } from 'react';

import { useAppClient, useSkipToWeekMutation } from '@/api';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { Toast } from '@/ui/Toast';

const TOAST_MS = 5000;

/** Makes a later week the current one. A refusal or a failure is told in a toast. */
export function useSkipToWeek() {
  const client = useAppClient();
  const [send] = useSkipToWeekMutation();
  const [isSkipping, setIsSkipping] = useState(false);

  /** Answers the plan's new `activeWeekIndex`, or nothing when it has stayed. */
  const skipToWeek = async (weekId: string): Promise<number | undefined> => {
    setIsSkipping(true);
    const answer = await send({ variables: { input: { weekId } } }).then(
      ({ data }) => data?.skipToWeek,
      (error: unknown) => void logger.info('failed to skip to week', error),
    );
    // A skip that was made counts, however the refresh ends; one whose answer was lost may have been made.
    const refreshed = Promise.allSettled([client.refreshPlan()]);
    if (answer) await refreshed;
    setIsSkipping(false);

    if (answer?.__typename === 'Order') return answer.plan?.activeWeekIndex ?? 0;
    const isUsedUp = answer?.__typename === 'UpdateOrderEditLimit';
    const text1 = isUsedUp ? strings.lockedModal.skipWeekLimit : strings.common.error;
    Toast.show({ type: 'error', text1, visibilityTime: TOAST_MS });
    return undefined;
  };

  return { skipToWeek, isSkipping };
}
