import { createAudioPlayer } from 'expo-audio';

import { audioSession } from '../sound/session';
import type { BackgroundClock } from './types';

export type { BackgroundClock } from './types';

const CHECK_EVERY_MS = 5000;

export const backgroundClock: BackgroundClock = {
  start({ silence, periodMs, onTick, onError }) {
    const player = createAudioPlayer(silence, { updateInterval: periodMs, allowsExternalPlayback: false });
    player.loop = true;
    player.muted = true;
    let isMixing = false;

    function keepPlaying() {
      try {
        // Before the mode is set, playing would stop the runner's music.
        if (isMixing && !player.playing) player.play();
      } catch (error) {
        onError(error);
      }
    }

    let wasPlaying = false;
    const reports = player.addListener('playbackStatusUpdate', ({ playing, error }) => {
      if (error) onError(new Error(error));
      else if (playing) onTick();
      else if (wasPlaying) keepPlaying();
      wasPlaying = playing;
    });
    // A cue can stop the loop, and so can a phone call, of whose end nothing tells.
    const stopHearing = audioSession.onChange(() => {
      isMixing = true;
      keepPlaying();
    });
    const check = setInterval(keepPlaying, CHECK_EVERY_MS);
    audioSession.countClock(1).catch(onError);

    function releaseWhenSilent() {
      if (audioSession.isSpeaking()) return;
      stopWaiting?.();
      player.pause();
      player.remove();
      player.release();
      audioSession.countClock(-1).catch(onError);
    }

    let stopWaiting: (() => void) | undefined;
    return () => {
      clearInterval(check);
      stopHearing();
      reports.remove();
      // The last player takes the phone's audio session with it, which would cut the run's closing words short.
      stopWaiting = audioSession.onChange(releaseWhenSilent);
      releaseWhenSilent();
    };
  },
};
