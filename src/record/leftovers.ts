import { runStatus } from '@/platform/runStatus';
import { guarded } from '@/services/guarded';
import { isRunUnderWay } from '@/services/recordingStatus';

import { endAllLiveActivities } from './liveActivity/bridge';

const STOP_LIMIT_MS = 10_000;

/**
 * Takes off the lock screen what the last launch has left there, unless a run is taken up again: the app may have died
 * before the start, and Android's service comes back with the next window until somebody stops it. No recorder would do
 * it for a runner who has to sign in again.
 */
export async function endLeftovers(): Promise<void> {
  if (isRunUnderWay()) return;
  await Promise.all([
    guarded('Stopping a left-over service', STOP_LIMIT_MS, () => runStatus.service?.stop()),
    guarded('Ending left-over live activities', STOP_LIMIT_MS, endAllLiveActivities),
  ]);
}
