import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { placeholder } from '../PlaceholderScreen';
import { ActivitiesStackNavigator } from './activities';
import { CommunityNavigator } from './community';
import { SupportStackNavigator } from './support';
import { TrainStackNavigator } from './train';

export const NotificationNavigator = createStack<route.NotificationScreens>(route.ROUTE_NOTIFICATION_FEED, {
  [route.ROUTE_NOTIFICATION_FEED]: placeholder('NotificationFeed'),
  [route.ROUTE_NOTIFICATION_COMMUNITY_STACK]: CommunityNavigator,
  [route.ROUTE_NOTIFICATION_TRAIN_STACK]: TrainStackNavigator,
  [route.ROUTE_NOTIFICATION_ACTIVITY_STACK]: ActivitiesStackNavigator,
  [route.ROUTE_NOTIFICATION_SUPPORT_STACK]: SupportStackNavigator,
});
