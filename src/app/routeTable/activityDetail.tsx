import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { lazyScreen } from '../lazyScreen';
import { placeholder } from '../PlaceholderScreen';

export const ActivityDetailNavigator = createStack<route.ActivityDetailScreens>(route.ROUTE_ACTIVITY_SUMMARY, {
  [route.ROUTE_ACTIVITY_SUMMARY]: placeholder('ActivitySummaryScreen'),
  [route.ROUTE_ACTIVITY_MAP]: lazyScreen(
    () => import('@/activities/detail/map/ActivityMapScreen'),
    'ActivityMapScreen',
  ),
  [route.ROUTE_SHARE_WORKOUT_SCREEN]: placeholder('ShareWorkoutScreen'),
  [route.ROUTE_SHARE_TO_SCREEN]: placeholder('ShareToScreen'),
  [route.ROUTE_SHARE_TO_COMMUNITY_SCREEN]: placeholder('ShareToCommunityScreen'),
  [route.ROUTE_ACTIVITY_ANALYSIS]: placeholder('ActivitySummaryAnalysisScreen'),
  [route.ROUTE_ACTIVITY_LAPS]: placeholder('ActivitySummaryLapsScreen'),
  [route.ROUTE_ACTIVITY_EDIT]: placeholder('ActivityEditScreen'),
  [route.ROUTE_ACTIVITY_NOTE_MODAL]: placeholder('ActivityNoteModal'),
});

export const ManualActivityStackNavigator = createStack<route.ManualActivityScreens>(route.ROUTE_MANUAL_ACTIVITY_TYPE, {
  [route.ROUTE_MANUAL_ACTIVITY_TYPE]: placeholder('ManualActivityTypeScreen'),
  [route.ROUTE_MANUAL_ACTIVITY_DETAILS]: placeholder('ManualActivityDetailsScreen'),
  [route.ROUTE_MANUAL_ACTIVITY_LAPS]: placeholder('ConfigureLapsModal'),
  [route.ROUTE_MANUAL_ACTIVITY_SUMMARY]: placeholder('ManualActivitySummaryScreen'),
});
