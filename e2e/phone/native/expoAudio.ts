import { expoModule, SharedObject, whenKilled } from '../support/nativeHalf';

class Player extends SharedObject<{ playbackStatusUpdate(status: object): void }> {
  isLoaded = true;
  playing = false;
  constructor() {
    super();
    players.push(this);
  }
  play() {
    this.playing = true;
  }
  pause() {
    this.playing = false;
  }
  remove() {
    this.playing = false;
  }
  replace() {}
  override release() {}
}

/** `players.at(-1).emit('playbackStatusUpdate', { didJustFinish: true })` */
export const players: Player[] = [];
whenKilled(() => players.splice(0));

export const audio = expoModule('ExpoAudio', {
  setIsAudioActiveAsync: async () => {},
  AudioPlayer: Player,
  AudioRecorder: class extends SharedObject {},
  AudioPlaylist: class extends SharedObject {},
});
