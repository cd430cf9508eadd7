import type { ComponentType } from 'react';

import { useUnsyncedWorkoutList } from '@/activities/unsynced/unsyncedWorkouts';
import { useGetEditProfileInfoQuery } from '@/api';
import { ActivityInProgressStatus } from '@/record/ActivityInProgressStatus';
import { useIsActivityInProgress } from '@/services/recordingStatus';
import { HeaderFeedProvider, type StatusProps } from '@/ui/headerFeed';

import { RetentionReport } from './RetentionReport';

const renderRecordingStatus = (props: StatusProps) => <ActivityInProgressStatus {...props} />;

/** Tells the headers of a navigator's screens about the runner. Notifications and offers aren't built yet. */
export function withHeaderFeed<P extends object>(Navigator: ComponentType<P>): ComponentType<P> {
  return function NavigatorWithHeaderFeed(props: P) {
    const { data } = useGetEditProfileInfoQuery();
    const isRecording = useIsActivityInProgress();
    const feed = {
      picture: data?.userProfile?.picture,
      unseenNotifications: 0,
      activeActionCards: 0,
      unsyncedWorkouts: useUnsyncedWorkoutList().length,
      renderRecordingStatus: isRecording ? renderRecordingStatus : undefined,
    };
    return (
      <HeaderFeedProvider value={feed}>
        <RetentionReport />
        <Navigator {...props} />
      </HeaderFeedProvider>
    );
  };
}
