import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { lazyScreen } from '../lazyScreen';
import { weekEdit } from './weekEdit';

export const TodayHome = lazyScreen(() => import('@/train/today/TodayHome'), 'TodayHome');

export const TodayStackNavigator = createStack<route.TodayScreens>(route.ROUTE_TODAY_HOME, {
  [route.ROUTE_TODAY_HOME]: TodayHome,
  [route.ROUTE_TRAIN_WEEK_EDIT]: weekEdit,
  [route.ROUTE_TRAINING_CALENDAR]: lazyScreen(() => import('@/train/calendar/TrainingCalendar'), 'TrainingCalendar'),
});
