import { Platform } from 'react-native';

import { record } from '../screens/record.ts';
import { foregroundService } from './native/expoLocation';
import { speech } from './native/expoSpeech';
import { runTask } from './native/expoTaskManager';
import { tracking } from './native/expoTrackingTransparency';
import { deviceStore } from './native/mmkv';
import { appState } from './native/reactNative';
import { find, kill, relaunch, renewWindow, screen, whenQuiet } from './support/app';
import { setClock } from './support/engine';
import { run } from './support/run';
import { showScreen } from './support/screens';

test('a run that the system has ended goes on, with the way that was run meanwhile', async () => {
  await showScreen(record.firstStep);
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

  // A fix every 20 m, from 300 m before the kill to 900 m.
  const { counts } = JSON.parse(deviceStore.getString('RECORD_CHECKPOINT')!);
  expect(counts.waypoints).toBeGreaterThanOrEqual(45);
  await find({ text: '0.90' });
  await whenQuiet();
});

if (Platform.OS === 'android') {
  test('a run goes on while its window is closed, and in the next one', async () => {
    await showScreen(record.firstStep);
    appState.emit('appStateDidChange', { app_state: 'background' });
    await renewWindow(() => run(400));
    appState.emit('appStateDidChange', { app_state: 'active' });
    await find({ button: 'Pause' });
    await run(200);
    await find({ text: '0.90' });
    await whenQuiet();
  });
}

if (Platform.OS === 'ios') {
  test('a run that iOS takes up behind other apps has its cues, and goes on when the runner opens it', async () => {
    await showScreen(record.firstStep);
    appState.emit('appStateDidChange', { app_state: 'background' });
    await relaunch({ isUnseen: true });
    await run(100);
    const [cues, questions] = [speech.calls('speak').length, tracking.calls('requestPermissionsAsync').length];
    await run(700);
    expect(speech.calls('speak').length).toBeGreaterThan(cues);
    expect(tracking.calls('requestPermissionsAsync')).toHaveLength(questions);
    expect(screen.queryByRole('button')).toBeNull();

    appState.emit('appStateDidChange', { app_state: 'active' });
    await find({ button: 'Pause' });
    await run(100);
    await find({ text: '1.20' });
    await whenQuiet();
    expect(tracking.calls('requestPermissionsAsync')).toHaveLength(questions + 1);
  });

  test('a message behind other apps is no sign that an ended run goes on', async () => {
    await showScreen(record.firstStep);
    appState.emit('appStateDidChange', { app_state: 'background' });
    await kill();
    const checkpoint = deviceStore.getString('RECORD_CHECKPOINT');
    setClock(Date.now() + 50 * 60_000);
    await relaunch({ isUnseen: true });
    await runTask('push-messages', { data: {} });
    await whenQuiet();
    await outside.wait(1000);
    expect(deviceStore.getString('RECORD_CHECKPOINT')).toBe(checkpoint);
  });
}
