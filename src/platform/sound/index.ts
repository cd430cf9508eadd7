import { type AudioPlayer, type AudioStatus, createAudioPlayer } from 'expo-audio';

import { isAndroid } from '../device';
import { audioSession } from './session';
import type { Sound, Sounds } from './types';

export type { Sound, SoundFile, Sounds } from './types';

/** Only the second frees the system's player at once. */
function free(player: AudioPlayer) {
  player.remove();
  player.release();
}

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
  free(player);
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
    let isOn = false;
    let wasPlaying = false;
    if (loops) {
      // Pulled headphones stop every sound. An alarm goes on from the phone itself.
      player.addListener('playbackStatusUpdate', ({ playing }) => {
        if (isOn && wasPlaying && !playing) player.play();
        wasPlaying = playing;
      });
    }
    return {
      play() {
        const ended = nextStatus(player, (status) => (status.error ? false : status.didJustFinish ? true : undefined));
        isOn = true;
        player.play();
        // A muted Android phone refuses, and tells nobody.
        return isAndroid() && !player.playing ? Promise.resolve(false) : ended;
      },
      stop() {
        isOn = false;
        player.pause();
      },
      release: () => free(player),
    };
  },
};
