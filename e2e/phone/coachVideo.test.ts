import { act, screen } from '@testing-library/react-native/pure';

import { races } from '../screens/races.ts';
import { appState } from './native/reactNative';
import { videoPlayers } from './native/video';
import { press, until, whenQuiet } from './support/app';
import { showScreen } from './support/screens';

test('with reduced motion the coach’s video stands still, until the runner asks to hear it', async () => {
  await showScreen(races.coach);
  const player = videoPlayers.at(-1)!;
  await until(() => expect(player.playing).toBe(true));
  const listeners = require('react-native').AccessibilityInfo.addEventListener.mock.calls;
  await act(async () =>
    listeners.forEach(
      ([name, tell]: [string, (reduced: boolean) => void]) => name === 'reduceMotionChanged' && tell(true),
    ),
  );
  expect(player.playing).toBe(false);
  await press({ button: 'Unmute' });
  expect(player).toMatchObject({ playing: true, muted: false });
});

test('the coach’s video loops without sound, goes on after another app, and rests beneath the next screen', async () => {
  await showScreen(races.coach);
  const player = videoPlayers.at(-1)!;
  expect(player).toMatchObject({ playing: true, muted: true, loop: true });
  screen.getByTestId('coach-video-skeleton');
  await act(async () => player.emit('statusChange', { status: 'readyToPlay' }));
  await until(() => expect(screen.queryByTestId('coach-video-skeleton')).toBeNull());
  await press({ button: 'Unmute' });

  await act(async () => appState.emit('appStateDidChange', { app_state: 'background' }));
  player.pause();
  await act(async () => appState.emit('appStateDidChange', { app_state: 'active' }));
  expect(player).toMatchObject({ playing: true, muted: false });

  await press({ button: 'Continue' });
  await until(() => expect(player.playing).toBe(false));
  await whenQuiet();
});
