import { useEffect, useEffectEvent, useRef } from 'react';

import { useAnalytics } from '@/services/analytics';
import { AuthRef } from '@/services/authRef';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';

import { useRecordProfile } from '../../engine/useRecordProfile';
import { usePendingActivitySelector } from '../../PendingActivityProvider';
import type { OutdoorLink } from './link';
import { createOutdoorRecorder, type OutdoorRecorder } from './recorder';

interface OutdoorHostProps {
  link: OutdoorLink;
  /** Null until the runner's gate has answered. */
  useGeolocationV2: boolean | null;
}

/** Keeps the recorder alive, and hands it what only React knows. Draws nothing. */
export function OutdoorHost({ link, useGeolocationV2: isV2 }: OutdoorHostProps) {
  const profile = useRecordProfile();
  const analytics = useAnalytics();
  const flags = useFeatureFlags();
  const setPendingActivity = usePendingActivitySelector((pending) => pending.setPendingActivity);
  const recorder = useRef<OutdoorRecorder>(undefined);
  const latest = useEffectEvent(() => ({ profile, analytics, flags }));

  useEffect(() => {
    const made = createOutdoorRecorder(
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
