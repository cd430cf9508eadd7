import type { ComponentType } from 'react';

import { useGetEditProfileInfoQuery } from '@/api';
import { useUnseenNotificationCount } from '@/community/NotificationCentreProvider';
import { useNotificationsSelector } from '@/community/NotificationsProvider';
import { ActivityInProgressStatus } from '@/record/ActivityInProgressStatus';
import { useUnsyncedWorkoutList } from '@/running/saving/unsyncedWorkouts';
import { useIsActivityInProgress } from '@/services/recordingStatus';
import { HeaderFeedProvider, type StatusProps } from '@/ui/headerFeed';

import { RetentionReport } from './RetentionReport';

const renderRecordingStatus = (props: StatusProps) => <ActivityInProgressStatus {...props} />;

/** Tells the headers of a navigator's screens about the runner. */
export function withHeaderFeed<P extends object>(Navigator: ComponentType<P>): ComponentType<P> {
  return function NavigatorWithHeaderFeed(props: P) {
    const { data } = useGetEditProfileInfoQuery();
    const isRecording = useIsActivityInProgress();
    const feed = {
      picture: data?.userProfile?.picture,
      unseenNotifications: useUnseenNotificationCount(),
      activeActionCards: useNotificationsSelector((value) => value.activeActionCards.length),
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
