import { act, screen } from '@testing-library/react-native/pure';
import { Platform } from 'react-native';

import { mobility } from '../screens/mobility.ts';
import { workout } from '../screens/workout.ts';
import { screenOrientation } from './native/expoScreenOrientation';
import { discovery, mediaClient, sessions, tellMedia } from './native/googleCast';
import { appState } from './native/reactNative';
import { videoPlayers } from './native/video';
import { find, press, until, whenQuiet } from './support/app';
import { showScreen } from './support/screens';

test('a class plays on, here and on the television, and both rest when it is over', async () => {
  await showScreen(mobility.class);
  const player = videoPlayers.at(-1)!;
  await press({ button: 'Start' });
  expect(player).toMatchObject({ playing: true, muted: false });
  await act(async () => player.emit('timeUpdate', { currentTime: 12 }));
  screen.getByText('0:12');

  await act(async () => appState.emit('appStateDidChange', { app_state: 'background' }));
  player.pause();
  await act(async () => appState.emit('appStateDidChange', { app_state: 'active' }));
  expect(player.playing).toBe(true);

  await press({ button: 'Cast to a television' });
  await press({ button: 'Connect: Living room TV' });
  await until(() => expect(player.muted).toBe(true));
  expect(mediaClient.calls('loadMedia')).toMatchObject([
    [{ startTime: 12, mediaInfo: { contentId: 'kv-mobility-1' } }],
  ]);

  await act(async () => tellMedia({ playerState: 'paused' }));
  expect(player.playing).toBe(false);
  await act(async () => tellMedia({ playerState: 'playing', streamPosition: 13 }));
  expect(player).toMatchObject({ playing: true, currentTime: 0 });
  await act(async () => tellMedia({ streamPosition: 20 }));
  expect(player.currentTime).toBe(20);
  // What the television said then is old news when another one is found.
  player.currentTime = 60;
  await act(async () => player.emit('timeUpdate', { currentTime: 60 }));
  await act(async () => discovery.emit('GoogleCast:DevicesUpdated', []));
  expect(player.currentTime).toBe(60);

  await act(async () => player.emit('playToEnd'));
  await until(() => expect(player.playing).toBe(false));
  expect(mediaClient.calls('pause')).toHaveLength(1);
  await whenQuiet();
});

test('a phone that is locked while the television plays stays silent', async () => {
  await showScreen(mobility.class);
  const player = videoPlayers.at(-1)!;
  await press({ button: 'Cast to a television' });
  await press({ button: 'Connect: Living room TV' });
  await until(() => expect(player).toMatchObject({ playing: true, muted: true }));
  await act(async () => appState.emit('appStateDidChange', { app_state: 'background' }));
  player.pause();
  await act(async () => sessions.emit('GoogleCast:SessionSuspended', { session: { id: 'living-room' } }));
  expect(player).toMatchObject({ playing: false, muted: false });
  await act(async () => appState.emit('appStateDidChange', { app_state: 'active' }));
  expect(player.playing).toBe(true);
  await whenQuiet();
});

test('the remote control follows the television while it plays on', async () => {
  await showScreen(mobility.class);
  await press({ button: 'Cast to a television' });
  await press({ button: 'Connect: Living room TV' });
  await until(() => expect(mediaClient.calls('loadMedia')).toHaveLength(1));
  await press({ button: 'Cast to a television' });
  await until(() => screen.getByText(/^0:00 \/ /));
  mediaClient.answer('getStreamPosition', async () => 75);
  await until(() => screen.getByText(/^1:15 \/ /));
  await press({ button: 'Disconnect' });
  await whenQuiet();
});

test('a class that somebody stopped on the television is sent there again', async () => {
  await showScreen(mobility.class);
  const player = videoPlayers.at(-1)!;
  await press({ button: 'Cast to a television' });
  await press({ button: 'Connect: Living room TV' });
  await until(() => expect(player.playing).toBe(true));
  await act(async () => player.emit('timeUpdate', { currentTime: 12 }));
  await act(async () => tellMedia({ playerState: 'idle', idleReason: 'cancelled' }));
  expect(player.playing).toBe(false);
  await press({ button: 'Resume' });
  expect(mediaClient.calls('loadMedia')).toMatchObject([[{ startTime: 0 }], [{ startTime: 12 }]]);
  expect(player.playing).toBe(true);
  await whenQuiet();
});

test('a class that the system pauses can be resumed, here or at the headphones, and one that waits for its stream goes on', async () => {
  await showScreen(mobility.class);
  const player = videoPlayers.at(-1)!;
  const stop = async (status: string) => {
    player.status = status;
    player.playing = false;
    await act(async () => player.emit('playingChange', { isPlaying: false }));
  };
  await press({ button: 'Start' });
  await stop('loading');
  await act(() => new Promise((resolve) => setTimeout(resolve, 700)));
  screen.getByText('Pause / Stop');
  await stop('readyToPlay');
  await press({ button: 'Resume' });
  expect(player.playing).toBe(true);

  const pause = jest.spyOn(player, 'pause');
  await stop('readyToPlay');
  await until(() => expect(pause).toHaveBeenCalled());
  player.playing = true;
  await act(async () => player.emit('playingChange', { isPlaying: true }));
  await find({ button: 'Pause / Stop' });
  await whenQuiet();
});

test('back from another app a class plays on, though the player takes a moment', async () => {
  await showScreen(mobility.class);
  const player = videoPlayers.at(-1)!;
  await press({ button: 'Start' });
  player.pause();
  await act(async () => player.emit('playingChange', { isPlaying: false }));
  await act(async () => appState.emit('appStateDidChange', { app_state: 'background' }));
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  const { play } = player;
  player.play = () => void setTimeout(() => play.call(player), 200);
  await act(async () => appState.emit('appStateDidChange', { app_state: 'active' }));
  await act(() => new Promise((resolve) => setTimeout(resolve, 700)));
  screen.getByText('Pause / Stop');
  expect(player.playing).toBe(true);
  await whenQuiet();
});

test('a class that the system let go of behind another app plays on', async () => {
  await showScreen(mobility.class);
  const player = videoPlayers.at(-1)!;
  await press({ button: 'Start' });
  player.pause();
  const tell = (status: string) => {
    player.status = status;
    return act(async () => player.emit('statusChange', { status }));
  };
  await tell('error');
  await tell('loading');
  await act(() => new Promise((resolve) => setTimeout(resolve, 700)));
  await tell('readyToPlay');
  screen.getByText('Pause / Stop');
  expect(player.playing).toBe(true);
  await whenQuiet();
});

test('only on its full screen does the video lie on its side, and what the runner does there counts', async () => {
  await showScreen(mobility.class);
  const player = videoPlayers.at(-1)!;
  await press({ button: 'Start' });
  const enterFullscreen = jest
    .spyOn(require('expo-video').VideoView.prototype, 'enterFullscreen')
    .mockResolvedValue({});
  await press({ button: 'Full screen' });
  await until(() => expect(enterFullscreen).toHaveBeenCalled());
  const view = screen.getByTestId('video-stream');
  await act(async () => view.props.onFullscreenEnter());
  player.pause();
  await act(async () => view.props.onFullscreenExit());
  await until(() => screen.getByText('Resume'));
  const ways = screenOrientation.calls('lockAsync').map(([way]) => way);
  expect(ways).toEqual(Platform.OS === 'ios' ? [0, 3] : []);
  await whenQuiet();
});

test('a warm-up shows its own video, goes on when its stream has kept it waiting, and plays once more after its end', async () => {
  await showScreen(workout.warmUp);
  const player = videoPlayers.at(-1)!;
  expect(player.source.uri).toMatch(/\/videos\/kv-warm-201\.m3u8$/);
  await press({ button: 'Play' });
  expect(player.playing).toBe(true);
  const pause = jest.spyOn(player, 'pause');
  player.status = 'loading';
  await act(async () => player.emit('playingChange', { isPlaying: false }));
  expect(pause).not.toHaveBeenCalled();
  player.status = 'readyToPlay';
  player.currentTime = player.duration;
  player.pause();
  await act(async () => player.emit('playToEnd'));
  await press({ button: 'Play' });
  expect(player).toMatchObject({ playing: true, currentTime: 0 });
  await whenQuiet();
});
