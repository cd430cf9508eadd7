import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { placeholder } from '../PlaceholderScreen';

export const ActivitiesStackNavigator = createStack<route.ActivitiesScreens>(route.ROUTE_ACTIVITIES_HOME, {
  [route.ROUTE_ACTIVITIES_HOME]: placeholder('ActivitiesHomeScreen'),
  [route.ROUTE_ACTIVITIES_UNSYNCED]: placeholder('UnsyncedWorkoutsScreen'),
});
