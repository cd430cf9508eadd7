import { type AudioPlayer, type AudioStatus, createAudioPlayer } from 'expo-audio';

import { audioSession } from './session';
import type { Sound, Sounds } from './types';

export type { Sound, SoundFile, Sounds } from './types';

/** Settles with the first status that `pick` answers for. */
function nextStatus<T>(player: AudioPlayer, pick: (status: AudioStatus) => T | undefined): Promise<T> {
  return new Promise((resolve) => {
    const subscription = player.addListener('playbackStatusUpdate', (status) => {
      const answer = pick(status);
      if (answer === undefined) return;
      subscription.remove();
      resolve(answer);
    });
  });
}

async function waitUntilLoaded(player: AudioPlayer) {
  if (player.isLoaded) return;
  const error = await nextStatus(player, (status) => status.error ?? (status.isLoaded ? '' : undefined));
  if (!error) return;
  player.remove();
  throw new Error(error);
}

export const sounds: Sounds = {
  async load(file, { volume = 1, loops = false, mixes = false, whenMuted = !mixes } = {}): Promise<Sound> {
    await audioSession.prepareSound({
      interruptionMode: mixes ? 'mixWithOthers' : 'doNotMix',
      playsInSilentMode: whenMuted,
    });
    const player = createAudioPlayer(file);
    await waitUntilLoaded(player);
    player.volume = volume;
    player.loop = loops;
    return {
      play() {
        const ended = nextStatus(player, (status) => (status.error ? false : status.didJustFinish ? true : undefined));
        player.play();
        return ended;
      },
      stop: () => player.pause(),
      release: () => player.remove(),
    };
  },
};
