import { Platform } from 'react-native';

import { record } from '../screens/record.ts';
import { foregroundService } from './native/expoLocation';
import { appState } from './native/reactNative';
import { find, hold, press, relaunch, until, whenQuiet } from './support/app';
import { overlook } from './support/complaints';
import { run } from './support/run';
import { showScreen } from './support/screens';

test('a run outlives the app, and is saved', async () => {
  await showScreen(record.firstStep);
  // A launch into a run loads many screens at once, which on a busy machine outlasts the wait for the profile.
  overlook(/Reading the profile failed/);
  appState.emit('appStateDidChange', { app_state: 'background' });
  // Only iOS starts the app for a fix. Android ends the service with the app.
  if (Platform.OS === 'ios') {
    await relaunch({ isHeadless: true });
    await run(400);
  }

  await relaunch();
  await find({ button: 'Pause' });
  await whenQuiet();
  expect(foregroundService.state).toBe(Platform.OS === 'ios' ? 'NOT_RUNNING' : 'PROMOTED');
  await run(Platform.OS === 'ios' ? 200 : 600);
  await press({ button: 'Pause' });
  await hold({ testID: 'finish-button' });
  await find({ testID: 'save-button' });
  const { getWorkoutsFromMkkvStorage, getStringFromMkkvStorage } = require('@/services/store');
  const [{ summary, waypoints }] = await until(() => {
    expect(getWorkoutsFromMkkvStorage()).toHaveLength(1);
    return getWorkoutsFromMkkvStorage();
  });
  expect(Math.abs(summary.distance - 900)).toBeLessThan(25);
  expect(waypoints.length).toBeGreaterThanOrEqual(45);

  await press({ testID: 'save-button' });
  await until(() => expect(getStringFromMkkvStorage('RECORD_ACTIVITY_STATUS')).toBe('inactive'));
  expect(getWorkoutsFromMkkvStorage()).toEqual([]);
  await whenQuiet();
});
