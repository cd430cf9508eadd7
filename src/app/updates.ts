import { system } from '@/platform/system';
import { appState } from '@/services/appState';
import { isIOS } from '@/services/environment';
import { guarded } from '@/services/guarded';
import { navigationRef } from '@/services/navigation';
import { isRecorderBusy } from '@/services/recordingStatus';

const LIMIT_MS = 120_000;

/** A strength session on a locked phone, or a post that is being written, would be lost. The next launch will do then. */
const isAnythingOpen = () =>
  navigationRef.isReady() && (navigationRef.getRootState()?.routes[0]?.state?.routes.length ?? 1) > 1;

/**
 * Looks for newer code whenever the app comes to the front, and runs it once the app is out of sight. Builds without a
 * certificate to check signatures with never find any.
 */
export function installUpdates(): () => void {
  if (!isIOS()) return () => {};
  let isWaiting = false;
  return appState.subscribe(async ({ state }) => {
    if (state === 'active') {
      isWaiting ||= (await guarded('Fetching an update', LIMIT_MS, system.fetchUpdate)) ?? false;
    } else if (state === 'background' && isWaiting && !isRecorderBusy() && !isAnythingOpen()) {
      await guarded('Restarting for an update', LIMIT_MS, system.restart);
    }
  });
}
