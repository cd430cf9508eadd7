import * as route from '@/services/routes';
import { AppHeader } from '@/ui/AppHeader';

import { createStack } from '../createStack';
import { lazyScreen } from '../lazyScreen';
import { placeholder } from '../PlaceholderScreen';
import { recordSettings } from './recordSettings';

export const RecordActivityNavigator = createStack<route.RecordActivityScreens>(route.ROUTE_RECORD_HOME, {
  [route.ROUTE_RECORD_HOME]: placeholder('RecordActivityScreenV2'),
  [route.ROUTE_RECORD_TREADMILL_HOME]: placeholder('RecordTreadmillHomeScreen'),
  [route.ROUTE_RECORD_RESULT]: placeholder('RecordActivityResultScreen'),
  [route.ROUTE_RECORD_TREADMILL_RESULT]: placeholder('RecordTreadmillActivityResultScreen'),
  [route.ROUTE_RECORD_PERMISSIONS]: {
    screen: lazyScreen(
      () => import('@/record/permissions/RecordActivityPermissionScreen'),
      'RecordActivityPermissionScreen',
    ),
    options: ({ navigation }) => ({ header: () => <AppHeader navigation={navigation} headerLeft="close" /> }),
  },
  ...recordSettings,
  [route.ROUTE_RECORD_LAP_CONFIRMATION]: placeholder('RecordActivityLapsConfirmationScreen'),
});
