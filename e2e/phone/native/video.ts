import { expoModule, SharedObject, whenKilled } from '../support/nativeHalf';

type PlayerEvents = {
  statusChange(change: { status: string; error?: { message: string } }): void;
  playToEnd(): void;
  timeUpdate(update: { currentTime: number }): void;
  playingChange(change: { isPlaying: boolean }): void;
};

interface Source {
  uri: string;
  contentType?: string;
}

class Player extends SharedObject<PlayerEvents> {
  status = 'loading';
  duration = 1800;
  currentTime = 0;
  playing = false;
  muted = false;
  loop = false;
  source: Source;
  constructor(source: Source) {
    super();
    this.source = source;
    videoPlayers.push(this);
    // Streams load by themselves, all but the one that has gone. For a file, the test says when.
    if (source.contentType === 'hls') void Promise.resolve().then(() => this.load(!source.uri.includes('/gone.')));
  }
  load(isThere: boolean) {
    this.status = isThere ? 'readyToPlay' : 'error';
    this.emit('statusChange', { status: this.status, error: isThere ? undefined : { message: 'Not found' } });
  }
  play() {
    this.playing = true;
  }
  pause() {
    this.playing = false;
  }
  replay() {
    this.currentTime = 0;
    this.playing = true;
  }
  replace() {}
  async replaceAsync() {}
  override release() {}
}

/** `videoPlayers.at(-1).emit('statusChange', { status: 'readyToPlay' })` */
export const videoPlayers: Player[] = [];
whenKilled(() => videoPlayers.splice(0));

expoModule('ExpoVideo', { VideoPlayer: Player, VideoThumbnail: class extends SharedObject {} });
