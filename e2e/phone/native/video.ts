import { expoModule, SharedObject, whenKilled } from '../support/nativeHalf';

class Player extends SharedObject<{ statusChange(change: { status: string }): void }> {
  status = 'loading';
  playing = false;
  muted = false;
  loop = false;
  source: unknown;
  constructor(source: unknown) {
    super();
    this.source = source;
    videoPlayers.push(this);
  }
  play() {
    this.playing = true;
  }
  pause() {
    this.playing = false;
  }
  replace() {}
  async replaceAsync() {}
  override release() {}
}

/** `videoPlayers.at(-1).emit('statusChange', { status: 'readyToPlay' })` */
export const videoPlayers: Player[] = [];
whenKilled(() => videoPlayers.splice(0));

expoModule('ExpoVideo', { VideoPlayer: Player, VideoThumbnail: class extends SharedObject {} });
