import { type ReactNode, useEffect, useState } from 'react';

import type { PendingActivity } from '@/running/recording/model';
import { createSelectorContext } from '@/services/selectorContext';
import { onSignOut } from '@/services/signOut';
import { checkPhoneWorkoutIsBackedUp, MkkvStorage, RECORD_WORKOUTS } from '@/services/store';

interface PendingActivityValue {
  pendingActivity: PendingActivity | null;
  setPendingActivity: (pending: PendingActivity | null) => void;
}

const [PendingActivityContext, usePendingActivitySelector] = createSelectorContext<PendingActivityValue>(
  'PendingActivity',
  { pendingActivity: null, setPendingActivity() {} },
);

export { usePendingActivitySelector };

/** How the upload of the run saved last stands, until a list shows that run or the next is set up. */
export function PendingActivityProvider({ children }: { children: ReactNode }) {
  const [pendingActivity, setPendingActivity] = useState<PendingActivity | null>(null);
  useEffect(() => onSignOut('the pending activity', () => setPendingActivity(null)), []);

  const failedId = pendingActivity?.status === 'failure' ? pendingActivity.activityId : undefined;
  useEffect(() => {
    if (!failedId) return;
    // Sent in the end, or given up by the runner.
    return MkkvStorage.onChange((key) => {
      if (key === RECORD_WORKOUTS && !checkPhoneWorkoutIsBackedUp(failedId)) setPendingActivity(null);
    });
  }, [failedId]);

  return <PendingActivityContext value={{ pendingActivity, setPendingActivity }}>{children}</PendingActivityContext>;
}
