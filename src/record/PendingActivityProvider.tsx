import { type Dispatch, type ReactNode, type SetStateAction, useEffect, useState } from 'react';

import type { PendingActivity } from '@/running/recording/model';
import { createSelectorContext } from '@/services/selectorContext';
import { onSignOut } from '@/services/signOut';
import { checkPhoneWorkoutIsBackedUp, FINISHED_SESSIONS, MkkvStorage, RECORD_WORKOUTS } from '@/services/store';

interface PendingActivityValue {
  pendingActivity: PendingActivity | null;
  setPendingActivity: Dispatch<SetStateAction<PendingActivity | null>>;
}

const [PendingActivityContext, usePendingActivitySelector] = createSelectorContext<PendingActivityValue>(
  'PendingActivity',
  { pendingActivity: null, setPendingActivity() {} },
);

export { usePendingActivitySelector };

/** How the upload of the run or session saved last stands, until a list shows that run or the next is set up. */
export function PendingActivityProvider({ children }: { children: ReactNode }) {
  const [pendingActivity, setPendingActivity] = useState<PendingActivity | null>(null);
  useEffect(() => onSignOut('the pending activity', () => setPendingActivity(null)), []);

  const failedId = pendingActivity?.status === 'failure' ? pendingActivity.activityId : undefined;
  useEffect(() => {
    if (!failedId) return;
    // Given up by the runner. One that is sent in the end has succeeded by then.
    return MkkvStorage.onChange((key) => {
      const isBackup = key === RECORD_WORKOUTS || key === FINISHED_SESSIONS;
      if (!isBackup || checkPhoneWorkoutIsBackedUp(failedId)) return;
      setPendingActivity((pending) => (pending?.status === 'failure' ? null : pending));
    });
  }, [failedId]);

  return <PendingActivityContext value={{ pendingActivity, setPendingActivity }}>{children}</PendingActivityContext>;
}
