import { type StatusProps, useHeaderFeed } from '@/ui/headerFeed';

import { ConnectionStatus } from './ConnectionStatus';
import { UnsyncedActivitiesStatus } from './UnsyncedActivitiesStatus';

/** The one thing the runner should know now: a recording that goes on, workouts that wait for upload, or no connection. */
export function AppHeaderStatus({ navigation, showTitle }: StatusProps) {
  const renderRecordingStatus = useHeaderFeed((feed) => feed.renderRecordingStatus);
  const hasUnsynced = useHeaderFeed((feed) => feed.unsyncedWorkouts > 0);
  if (renderRecordingStatus) return renderRecordingStatus({ navigation, showTitle });
  if (hasUnsynced) return <UnsyncedActivitiesStatus navigation={navigation} />;
  return <ConnectionStatus showTitle={showTitle} />;
}
