import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { placeholder } from '../PlaceholderScreen';

export const RecordActivityNavigator = createStack<route.RecordActivityScreens>(route.ROUTE_RECORD_HOME, {
  [route.ROUTE_RECORD_HOME]: placeholder('RecordActivityScreenV2'),
  [route.ROUTE_RECORD_TREADMILL_HOME]: placeholder('RecordTreadmillHomeScreen'),
  [route.ROUTE_RECORD_RESULT]: placeholder('RecordActivityResultScreen'),
  [route.ROUTE_RECORD_TREADMILL_RESULT]: placeholder('RecordTreadmillActivityResultScreen'),
  [route.ROUTE_RECORD_PERMISSIONS]: placeholder('RecordActivityPermissionScreen'),
  [route.ROUTE_RECORD_SETTINGS]: placeholder('RecordActivitySettingsScreen'),
  [route.ROUTE_RECORD_VOICE_SETTINGS]: placeholder('RecordActivityVoiceSettingsScreen'),
  [route.ROUTE_RECORD_VOLUME_SETTINGS]: placeholder('RecordActivityVolumeSettingsScreen'),
  [route.ROUTE_COUNTDOWN_SETTINGS]: placeholder('CountdownSettingsScreen'),
  [route.ROUTE_RECORD_LAP_CONFIRMATION]: placeholder('RecordActivityLapsConfirmationScreen'),
});
