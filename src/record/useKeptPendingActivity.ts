import { useEffect } from 'react';

import { clock } from '@/platform/clock';
import type { PendingActivity } from '@/running/recording/model';
import { attempt } from '@/services/guarded';
import { useOnChange } from '@/services/hooks/useOnChange';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import {
  checkPhoneWorkoutIsBackedUp,
  deleteFromMkkvStorage,
  getObjectFromMkkvStorage,
  MkkvStorage,
  RECORD_WORKOUTS,
  setObjectToMkkvStorage,
} from '@/services/store';
import { ONE_DAY_MS } from '@/text/time';

import { usePendingActivitySelector } from './PendingActivityProvider';

const KEY = 'PENDING_ACTIVITY';

function keep(pending: PendingActivity | null) {
  // One from before a restart has its time already.
  if (pending) setObjectToMkkvStorage(KEY, { notedAt: clock.now(), ...pending });
  else deleteFromMkkvStorage(KEY);
}

/** What no list has shown after a day was deleted elsewhere. */
const isGivenUp = ({ notedAt }: { notedAt: number }) => clock.now() - notedAt > ONE_DAY_MS;

/** As it stood when the app ended, which ended an upload too. */
function findKept(): PendingActivity | null {
  const kept = getObjectFromMkkvStorage(KEY);
  if (!kept || isGivenUp(kept)) return null;
  if (kept.status === 'success') return kept;
  return checkPhoneWorkoutIsBackedUp(kept.activityId) ? { ...kept, status: 'failure' } : null;
}

/** After a restart the app goes on waiting for the run saved last, unless the runner gives that up. */
export function useKeptPendingActivity(): void {
  const pending = usePendingActivitySelector((uploads) => uploads.pendingActivity);
  const setPending = usePendingActivitySelector((uploads) => uploads.setPendingActivity);
  useEffect(() => setPending((current) => current ?? findKept()), [setPending]);
  useOnChange(pending, () => attempt('Noting the pending activity', () => keep(pending)));
  useOnForeground({
    waitTime: 0,
    onForeground: () => {
      // A full phone has kept nothing of the last one, or still the one before.
      const kept = getObjectFromMkkvStorage(KEY);
      if (!kept || !isGivenUp(kept)) return;
      setPending((current) => (current?.activityId === kept.activityId ? null : current));
    },
  });

  const failedId = pending?.status === 'failure' ? pending.activityId : undefined;
  useEffect(() => {
    if (!failedId) return;
    // Given up by the runner. One that is sent in the end has succeeded by then.
    return MkkvStorage.onChange((key) => {
      if (key !== RECORD_WORKOUTS || checkPhoneWorkoutIsBackedUp(failedId)) return;
      setPending((current) => (current?.status === 'failure' ? null : current));
    });
  }, [failedId, setPending]);
}
