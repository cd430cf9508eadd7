import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { placeholder } from '../PlaceholderScreen';

export const TodayStackNavigator = createStack<route.TodayScreens>(route.ROUTE_TODAY_HOME, {
  [route.ROUTE_TODAY_HOME]: placeholder('TodayHome'),
  [route.ROUTE_TRAIN_WEEK_EDIT]: placeholder('RearrangeScreenV2'),
  [route.ROUTE_TRAINING_CALENDAR]: placeholder('TrainingCalendar'),
});
