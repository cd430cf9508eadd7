import type { ComponentType } from 'react';

import { useGetEditProfileInfoQuery } from '@/api';
import { HeaderFeedProvider } from '@/ui/headerFeed';

import { useRetention } from './useRetention';

/** Tells the headers of a navigator's screens about the runner. Notifications, offers and recordings aren't built yet. */
export function withHeaderFeed<P extends object>(Navigator: ComponentType<P>): ComponentType<P> {
  return function NavigatorWithHeaderFeed(props: P) {
    const { data } = useGetEditProfileInfoQuery();
    useRetention();
    const feed = {
      picture: data?.userProfile?.picture,
      unseenNotifications: 0,
      activeActionCards: 0,
      unsyncedWorkouts: 0,
    };
    return (
      <HeaderFeedProvider value={feed}>
        <Navigator {...props} />
      </HeaderFeedProvider>
    );
  };
}
