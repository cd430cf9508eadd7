import { Platform } from 'react-native';

import { record } from '../screens/record.ts';
import { healthKit, healthKitWorkouts } from './native/healthKit';
import { deviceStore } from './native/mmkv';
import { appState } from './native/reactNative';
import { find, hold, press, relaunch, until, whenQuiet } from './support/app';
import { run } from './support/run';
import { showScreen } from './support/screens';

const ASKED_ALREADY = 2;

test('a run outlives a kill, and is saved to the server and to Apple Health', async () => {
  healthKit.answer('getRequestStatusForAuthorization', async () => ASKED_ALREADY);
  await showScreen(record.firstStep);
  appState.emit('appStateDidChange', { app_state: 'background' });
  await relaunch();
  await find({ button: 'Pause' });
  await whenQuiet();
  await run(400);
  await find({ text: 'REP 1/2' });

  await press({ button: 'Pause' });
  await hold({ testID: 'finish-button' });
  await find({ testID: 'save-button' });
  await whenQuiet();
  await press({ testID: 'save-button' });
  await until(() => expect(deviceStore.getString('RECORD_ACTIVITY_STATUS')).toBe('inactive'));
  await find({ testID: 'train-day-detail-screen' });
  expect(deviceStore.getString('RECORD_WORKOUTS')).toBe('[]');
  expect(healthKitWorkouts.calls('saveWorkoutSample')).toHaveLength(Platform.OS === 'ios' ? 1 : 0);
});
