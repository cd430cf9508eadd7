import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { lazyScreen } from '../lazyScreen';

export const ManualActivityStackNavigator = createStack<route.ManualActivityScreens>(route.ROUTE_MANUAL_ACTIVITY_TYPE, {
  [route.ROUTE_MANUAL_ACTIVITY_TYPE]: lazyScreen(
    () => import('@/activities/manual/ManualActivityTypeScreen'),
    'ManualActivityTypeScreen',
  ),
  [route.ROUTE_MANUAL_ACTIVITY_DETAILS]: lazyScreen(
    () => import('@/activities/manual/ManualActivityDetailsScreen'),
    'ManualActivityDetailsScreen',
  ),
  [route.ROUTE_MANUAL_ACTIVITY_LAPS]: {
    screen: lazyScreen(() => import('@/activities/manual/laps/ConfigureLapsModal'), 'ConfigureLapsModal'),
    options: { presentation: 'containedModal' },
  },
  [route.ROUTE_MANUAL_ACTIVITY_SUMMARY]: lazyScreen(
    () => import('@/activities/manual/ManualActivitySummaryScreen'),
    'ManualActivitySummaryScreen',
  ),
});
