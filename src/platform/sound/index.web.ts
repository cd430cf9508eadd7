import { recordCall } from '../simulator';
import type { Sound, Sounds } from './types';

export type { Sound, SoundFile, Sounds } from './types';

export const sounds: Sounds = {
  async load(file, { volume = 1, loops = false } = {}): Promise<Sound> {
    await recordCall('sound', 'load', file, { volume, loops });
    const audio = new Audio(String(file));
    audio.volume = volume;
    audio.loop = loops;
    return {
      async play() {
        const ended = new Promise<boolean>((resolve) => {
          audio.onended = () => resolve(true);
          audio.onerror = () => resolve(false);
        });
        try {
          // Refused until the page has been touched.
          await audio.play();
        } catch {
          return false;
        }
        return ended;
      },
      stop: () => audio.pause(),
      release: () => audio.removeAttribute('src'),
    };
  },
};
