import { findFocusedRoute, type InitialState } from '@react-navigation/native';

import { system } from '@/platform/system';
import { appState } from '@/services/appState';
import { isIOS } from '@/services/environment';
import { guarded } from '@/services/guarded';
import { navigationRef } from '@/services/navigation';
import { isRecorderBusy } from '@/services/recordingStatus';
import { ROUTE_COMMUNITY_FEED } from '@/services/routes/startNames';

const LIMIT_MS = 120_000;

/** Whether any stack, also one of a tab, holds more than its first screen. */
const holdsMore = ({ type, routes }: InitialState): boolean =>
  (type !== 'tab' && routes.length > 1) || routes.some(({ state }) => state && holdsMore(state));

/**
 * A strength session on a locked phone, or a comment that is being written, would be lost. Posts are written on the feed
 * itself. The next launch will do then.
 */
function isAnythingOpen(): boolean {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return !!state && (holdsMore(state) || findFocusedRoute(state)?.name === ROUTE_COMMUNITY_FEED);
}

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
