import { type Dispatch, type ReactNode, type SetStateAction, useEffect, useState } from 'react';

import { clock } from '@/platform/clock';
import { type PendingActivity, PendingActivityStatus } from '@/running/recording/model';
import { attempt } from '@/services/guarded';
import { useOnChange } from '@/services/hooks/useOnChange';
import { createSelectorContext } from '@/services/selectorContext';
import { onSignOut } from '@/services/signOut';
import {
  checkPhoneWorkoutIsBackedUp,
  deleteFromMkkvStorage,
  FINISHED_SESSIONS,
  getObjectFromMkkvStorage,
  MkkvStorage,
  RECORD_WORKOUTS,
  setObjectToMkkvStorage,
} from '@/services/store';
import { ONE_DAY_MS } from '@/text/time';

interface PendingActivityValue {
  pendingActivity: PendingActivity | null;
  setPendingActivity: Dispatch<SetStateAction<PendingActivity | null>>;
}

const [PendingActivityContext, usePendingActivitySelector] = createSelectorContext<PendingActivityValue>(
  'PendingActivity',
  { pendingActivity: null, setPendingActivity() {} },
);

export { usePendingActivitySelector };

const PENDING_ACTIVITY = 'PENDING_ACTIVITY';

function keep(pending: PendingActivity | null) {
  if (pending) setObjectToMkkvStorage(PENDING_ACTIVITY, { ...pending, notedAt: clock.now() });
  else deleteFromMkkvStorage(PENDING_ACTIVITY);
}

/** As it stood when the app ended, which ended an upload too. What no list has shown after a day was deleted elsewhere. */
function findKept(): PendingActivity | null {
  const kept = getObjectFromMkkvStorage(PENDING_ACTIVITY);
  if (!kept || clock.now() - kept.notedAt > ONE_DAY_MS) return null;
  if (kept.status === PendingActivityStatus.SUCCESS) return kept;
  return checkPhoneWorkoutIsBackedUp(kept.activityId) ? { ...kept, status: PendingActivityStatus.FAILURE } : null;
}

/** How the upload of the run or session saved last stands, until a list shows that run or the next is set up. */
export function PendingActivityProvider({ children }: { children: ReactNode }) {
  const [pendingActivity, setPendingActivity] = useState(findKept);
  useOnChange(pendingActivity, () => attempt('Noting the pending activity', () => keep(pendingActivity)));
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
