import type { ReactNode } from 'react';

import { createSelectorContext } from '@/services/selectorContext';
import type { ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';

export interface StatusProps {
  navigation?: ScreenNavigation;
  /** Puts a short label beside the icon. */
  showTitle?: boolean;
}

export interface HeaderFeed {
  /** The runner's picture as the profile holds it. */
  picture?: string | null;
  unseenNotifications: number;
  activeActionCards: number;
  unsyncedWorkouts: number;
  /** Given while a recording is in progress: leads back to it. */
  renderRecordingStatus?: (props: StatusProps) => ReactNode;
}

/**
 * What headers show of the signed-in runner. The features feed it once, near the root, so that no header asks the
 * server or the device store itself.
 */
export const [HeaderFeedProvider, useHeaderFeed] = createSelectorContext<HeaderFeed>('HeaderFeed', {
  unseenNotifications: 0,
  activeActionCards: 0,
  unsyncedWorkouts: 0,
});
