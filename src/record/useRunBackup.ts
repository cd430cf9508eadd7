import { useEffect, useEffectEvent } from 'react';

import type { RecordedActivity } from '@/running/recording/model';
import { useAnalytics } from '@/services/analytics';
import { attempt } from '@/services/guarded';
import { setPhoneWorkoutToMkkvStorage } from '@/services/store';

/** Once its save screen opens, a finished run outlives the recorder. */
export function useRunBackup(run: RecordedActivity, recorder: 'ROD' | 'ROT'): void {
  const { track } = useAnalytics();
  const backUp = useEffectEvent(() =>
    attempt(`${recorder}: Backing the run up`, () => {
      setPhoneWorkoutToMkkvStorage(run);
      track(`${recorder}: Results Screen Reached - Activity added to mkkv backup for safety`);
    }),
  );
  useEffect(() => void backUp(), []);
}
