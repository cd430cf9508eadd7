import { act } from '@testing-library/react-native/pure';
import { Platform } from 'react-native';

import { mobility } from '../screens/mobility.ts';
import { strength } from '../screens/strength.ts';
import { players } from './native/expoAudio';
import { appState } from './native/reactNative';
import { videoPlayers } from './native/video';
import { find, press, relaunch, until, whenQuiet } from './support/app';
import { setClock } from './support/engine';
import { pressBackKey } from './support/gestures';
import { showScreen } from './support/screens';

test('a rest ends behind another app, whose timers stand still, and the phone sleeps after its sound', async () => {
  await showScreen(strength.firstPart);
  // Emulators give no sound.
  require('@/platform/device').device.isRealPhone = true;
  await press({ button: /^Rest/ });
  const silence = players.find((player) => (player as { muted?: boolean }).muted)!;
  await until(() => expect(silence.playing).toBe(true));
  await whenQuiet();

  await act(async () => appState.emit('appStateDidChange', { app_state: 'background' }));
  const before = players.length;
  setClock(Date.now() + 91_000);
  await act(async () => silence.emit('playbackStatusUpdate', { playing: true }));
  await until(() => expect(players).toHaveLength(before + 1));
  expect(silence.playing).toBe(true);

  await act(async () => players.at(-1)!.emit('playbackStatusUpdate', { didJustFinish: true }));
  await until(() => expect(silence.playing).toBe(false));
});

async function endApp() {
  await act(async () => appState.emit('appStateDidChange', { app_state: 'background' }));
  await relaunch();
}

/** A full-screen modal can't be swiped away. */
const tryToLeave = () => (Platform.OS === 'android' ? pressBackKey() : press({ testID: 'app-back-button' }));

test('a session goes on in its part after the app was ended, and is left only when its runner agrees', async () => {
  await showScreen(strength.firstPart);
  await endApp();
  await find({ button: 'Continue to Part 2' });
  await find({ button: /^Rest/ });

  await tryToLeave();
  await press({ button: 'Cancel' });
  await tryToLeave();
  await press({ button: 'Discard workout' });
  await find({ testID: 'today-tab' });
  await whenQuiet();
});

test('so does a class, at the same place of its film', async () => {
  await showScreen(mobility.class);
  await press({ button: 'Start' });
  await act(async () => videoPlayers.at(-1)!.emit('timeUpdate', { currentTime: 754 }));
  await outside.wait(100);
  await press({ button: 'Pause / Stop' });
  await endApp();
  await find({ button: 'Resume' });
  await find({ text: '12:34' });
  expect(videoPlayers.at(-1)).toMatchObject({ currentTime: 754, playing: false });
  await whenQuiet();
});
