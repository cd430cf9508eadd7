import * as route from '@/services/routes';
import { notificationCentre } from '@/text/table/notificationCentre';
import { AppHeader } from '@/ui/AppHeader';

import { createStack } from '../createStack';
import { lazyScreen } from '../lazyScreen';
import { ActivitiesStackNavigator } from './activities';
import { CommunityNavigator } from './community';
import { SupportStackNavigator } from './support';
import { TrainStackNavigator } from './train';

export const NotificationNavigator = createStack<route.NotificationScreens>(route.ROUTE_NOTIFICATION_FEED, {
  [route.ROUTE_NOTIFICATION_FEED]: {
    screen: lazyScreen(() => import('@/community/notifications/feed/NotificationFeed'), 'NotificationFeed'),
    options: ({ navigation }) => ({
      header: () => <AppHeader navigation={navigation} headerLeft="back" headerTitle={notificationCentre.title} />,
    }),
  },
  [route.ROUTE_NOTIFICATION_COMMUNITY_STACK]: CommunityNavigator,
  [route.ROUTE_NOTIFICATION_TRAIN_STACK]: TrainStackNavigator,
  [route.ROUTE_NOTIFICATION_ACTIVITY_STACK]: ActivitiesStackNavigator,
  [route.ROUTE_NOTIFICATION_SUPPORT_STACK]: SupportStackNavigator,
});
