import type { ComponentType } from 'react';

import { useGetEditProfileInfoQuery } from '@/api';
import { HeaderFeedProvider } from '@/ui/headerFeed';

import { RetentionReport } from './RetentionReport';

/** Tells the headers of a navigator's screens about the runner. Notifications, offers and recordings aren't built yet. */
export function withHeaderFeed<P extends object>(Navigator: ComponentType<P>): ComponentType<P> {
  return function NavigatorWithHeaderFeed(props: P) {
    const { data } = useGetEditProfileInfoQuery();
    const feed = {
      picture: data?.userProfile?.picture,
      unseenNotifications: 0,
      activeActionCards: 0,
      unsyncedWorkouts: 0,
    };
    return (
      <HeaderFeedProvider value={feed}>
        <RetentionReport />
        <Navigator {...props} />
      </HeaderFeedProvider>
    );
  };
}
