import { useEffect } from 'react';

import { useAppClient } from '@/api';
import { usePendingActivitySelector } from '@/record/PendingActivityProvider';
import { PendingActivityStatus } from '@/running/recording/model';
import { hasArrived } from '@/running/recording/useCompleteWorkout';
import { poll } from '@/services/poll';
import { useIsConnected } from '@/services/useIsConnected';
import { useIsSeen } from '@/ui/motion/useIsSeen';

const FIRST_PAUSE_MS = 2500;
const SLOWDOWN = 1.5;

/**
 * Brings the run saved last into the plan once the server lists it. The workout's own screen does so as well,
 * but may be closed by then, also because the app was ended.
 */
export function useAwaitedActivity(): void {
  const client = useAppClient();
  const uploadedId = usePendingActivitySelector(({ pendingActivity: pending }) =>
    pending?.status === PendingActivityStatus.SUCCESS && pending.workoutId ? pending.activityId : undefined,
  );
  const setPendingActivity = usePendingActivitySelector((uploads) => uploads.setPendingActivity);
  const isSeen = useIsSeen();
  const isConnected = useIsConnected();
  const awaitedId = isSeen && isConnected ? uploadedId : undefined;

  useEffect(() => {
    if (!awaitedId) return;
    async function ask(id: string) {
      if (!(await hasArrived(client, id))) return;
      await client.refreshPlan();
      setPendingActivity((last) => (last?.activityId === id ? null : last));
    }
    return poll(
      // Without an answer, or without the plan, it is asked again.
      () => ask(awaitedId).catch(() => {}),
      (count) => FIRST_PAUSE_MS * SLOWDOWN ** count,
    );
  }, [client, awaitedId, setPendingActivity]);
}
