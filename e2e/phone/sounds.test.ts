import { Platform } from 'react-native';

import { players } from './native/expoAudio';

test('an alarm that the phone stops with the headphones goes on until it is told to end', async () => {
  const alarm = await require('@/platform/sound').sounds.load(require('@assets/sounds/alarm.mp3'), { loops: true });
  const player = players.at(-1)!;
  const stopBySystem = () => {
    player.pause();
    player.emit('playbackStatusUpdate', { playing: false });
  };
  void alarm.play();
  player.emit('playbackStatusUpdate', { playing: true });
  stopBySystem();
  expect(player.playing).toBe(true);
  player.emit('playbackStatusUpdate', { playing: true });
  alarm.stop();
  stopBySystem();
  expect(player.playing).toBe(false);
});

if (Platform.OS === 'android') {
  test('a sound that a muted phone refuses is over at once', async () => {
    const sound = await require('@/platform/sound').sounds.load(require('@assets/sounds/alarm.mp3'), { mixes: true });
    players.at(-1)!.play = () => {};
    expect(await sound.play()).toBe(false);
  });
}
