import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';

import { useAnalytics } from '@/services/analytics';
import { AuthRef } from '@/services/authRef';
import { navigateTo, navigationRef } from '@/services/navigation';
import { ROUTE_RECORD_STACK, ROUTE_RECORD_TREADMILL_HOME } from '@/services/routes';

import { useBLEModule } from '../../BLEProvider';
import { useRecordProfile } from '../../engine/useRecordProfile';
import { usePendingActivitySelector } from '../../PendingActivityProvider';
import type { TreadmillLink } from './link';
import { createTreadmillRecorder, type TreadmillRecorder } from './recorder';

/** Keeps the treadmill recorder alive, and hands it what only React knows. Draws nothing. */
export function TreadmillHost({ link }: { link: TreadmillLink }) {
  const ble = useBLEModule();
  const profile = useRecordProfile();
  const analytics = useAnalytics();
  const setPendingActivity = usePendingActivitySelector((pending) => pending.setPendingActivity);
  const recorder = useRef<TreadmillRecorder>(undefined);
  const latest = useEffectEvent(() => ({ profile, analytics }));

  useEffect(() => {
    const made = createTreadmillRecorder(
      {
        ble,
        track: (...event) => latest().analytics.track(...event),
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
  }, [ble, link, setPendingActivity]);

  useEffect(() => recorder.current?.setProfile(profile), [profile]);

  // The alarm sounds and the belt's way back is offered on the run's screen only, which a message may have closed.
  const needsRunner = useSyncExternalStore(link.subscribe, () => {
    const { isSafetyKeyPulled, isDeviceLost } = link.read();
    return isSafetyKeyPulled || isDeviceLost;
  });
  useEffect(() => {
    if (!needsRunner || !navigationRef.isReady()) return;
    if (navigationRef.getCurrentRoute()?.name === ROUTE_RECORD_TREADMILL_HOME) return;
    navigateTo(navigationRef, ROUTE_RECORD_STACK, { screen: ROUTE_RECORD_TREADMILL_HOME }, { merge: true });
  }, [needsRunner]);

  return null;
}
