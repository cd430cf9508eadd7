import { useState } from 'react';

import type { PlanWeek } from '@/running/plan/data/usePlan';
import { isViewableWeek } from '@/running/plan/rules/weeks';

import type { LockedModalObject } from './LockedModal';

/** Drives `LockedModal` for a screen that lists workouts: spread `lockedModal` on it. */
export function useLockedWeek() {
  const [lockedModalObject, setLockedModalObject] = useState<LockedModalObject>({ showModal: false });

  const onWeekLocked = (week: PlanWeek) =>
    setLockedModalObject({ showModal: true, locked: week.lockedV3, weekId: week.id });

  /** Opens something of the week, or tells why that can't be done. */
  const whenViewable = (week: PlanWeek, open: () => void) => {
    if (isViewableWeek(week)) open();
    else if (week.lockedV3?.lockedType) onWeekLocked(week);
  };

  // Its texts stay while it fades.
  const onClose = () => setLockedModalObject((last) => ({ ...last, showModal: false }));

  return { onWeekLocked, whenViewable, lockedModal: { lockedModalObject, onClose } };
}
