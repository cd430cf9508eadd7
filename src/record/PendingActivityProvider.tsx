import { type Dispatch, type ReactNode, type SetStateAction, useEffect, useState } from 'react';

import type { PendingActivity } from '@/running/recording/model';
import { createSelectorContext } from '@/services/selectorContext';
import { onSignOut } from '@/services/signOut';

interface PendingActivityValue {
  pendingActivity: PendingActivity | null;
  setPendingActivity: Dispatch<SetStateAction<PendingActivity | null>>;
}

const [PendingActivityContext, usePendingActivitySelector] = createSelectorContext<PendingActivityValue>(
  'PendingActivity',
  { pendingActivity: null, setPendingActivity() {} },
);

export { usePendingActivitySelector };

/**
 * How the upload of the run saved last stands, until a list shows that run or the next is set up. See also
 * `useKeptPendingActivity`.
 */
export function PendingActivityProvider({ children }: { children: ReactNode }) {
  const [pendingActivity, setPendingActivity] = useState<PendingActivity | null>(null);
  useEffect(() => onSignOut('the pending activity', () => setPendingActivity(null)), []);
  return <PendingActivityContext value={{ pendingActivity, setPendingActivity }}>{children}</PendingActivityContext>;
}
