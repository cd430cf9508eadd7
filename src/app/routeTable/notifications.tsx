import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { placeholder } from '../PlaceholderScreen';
import { CommunityNavigator } from './community';
import { TrainStackNavigator } from './train';
import { ActivitiesStackNavigator } from './activities';
import { SupportStackNavigator } from './support';

export const NotificationNavigator = createStack<route.NotificationScreens>(route.ROUTE_NOTIFICATION_FEED, {
  [route.ROUTE_NOTIFICATION_FEED]: placeholder('NotificationFeed'),
  [route.ROUTE_NOTIFICATION_COMMUNITY_STACK]: CommunityNavigator,
  [route.ROUTE_NOTIFICATION_TRAIN_STACK]: TrainStackNavigator,
  [route.ROUTE_NOTIFICATION_ACTIVITY_STACK]: ActivitiesStackNavigator,
  [route.ROUTE_NOTIFICATION_SUPPORT_STACK]: SupportStackNavigator,
});
