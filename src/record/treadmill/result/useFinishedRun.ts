import { useState } from 'react';

import { ActivityStatus, type RecordedActivity } from '@/running/recording/model';

import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';

/** The run that waits to be saved. It stays while its screen leaves, though the recorder has let go of it by then. */
export function useFinishedRun(): { run: RecordedActivity | null; isRestored: boolean } {
  const { isRestored, finished } = useRecordTreadmillActivity(({ isRestored, activityStatus, activity }) => ({
    isRestored,
    finished: activityStatus === ActivityStatus.FINISHED ? activity : null,
  }));
  const [last, setLast] = useState(finished);
  if (finished && finished !== last) setLast(finished);
  return { run: finished ?? last, isRestored };
}
