import { useEffect, useEffectEvent, useRef } from 'react';

import { useAnalytics } from '@/services/analytics';
import { AuthRef } from '@/services/authRef';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';

import { usePendingActivitySelector } from '../PendingActivityProvider';
import { createRecorder, type Recorder } from './recorder';
import type { RecorderLink } from './recorderLink';
import { useRecordProfile } from './useRecordProfile';

interface RecorderHostProps {
  link: RecorderLink;
  /** Null until the runner's gate has answered. */
  useGeolocationV2: boolean | null;
}

/** Keeps the recorder alive, and hands it what only React knows. Draws nothing. */
export function RecorderHost({ link, useGeolocationV2: isV2 }: RecorderHostProps) {
  const profile = useRecordProfile();
  const analytics = useAnalytics();
  const flags = useFeatureFlags();
  const setPendingActivity = usePendingActivitySelector((pending) => pending.setPendingActivity);
  const recorder = useRef<Recorder>(undefined);
  const latest = useEffectEvent(() => ({ profile, analytics, flags }));

  useEffect(() => {
    const made = createRecorder(
      {
        track: (...event) => latest().analytics.track(...event),
        usesSets: () => latest().flags.evaluate({ flag: FeatureFlag.SETS_AND_REPS_REFACTOR }),
        getAuthToken: async () => (await AuthRef.current?.getIdToken()) ?? null,
        setPendingActivity,
        onChange: link.refresh,
      },
      latest().profile,
    );
    recorder.current = made;
    link.connect(made);
    return () => {
      link.connect(undefined);
      made.release();
    };
  }, [link, setPendingActivity]);

  useEffect(() => recorder.current?.setProfile(profile), [profile]);

  useEffect(() => {
    if (isV2 !== null) recorder.current?.decideSource(isV2);
  }, [isV2]);

  return null;
}
