import { act } from '@testing-library/react-native/pure';

import { strength } from '../screens/strength.ts';
import { players } from './native/expoAudio';
import { appState } from './native/reactNative';
import { press, until, whenQuiet } from './support/app';
import { setClock } from './support/engine';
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
