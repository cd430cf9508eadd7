import { expoModule } from '../support/nativeHalf';
import { disk } from './expoFileSystem';

interface Size {
  width: number;
  height: number;
}

/** A decoded picture, of which only the size is real. */
class Picture {
  readonly size: Size;
  constructor(size: Size) {
    this.size = size;
  }
  get width() {
    return this.size.width;
  }
  get height() {
    return this.size.height;
  }
  release() {}
  async saveAsync({ format }: { format: string }) {
    const uri = `file:///cache/ImageManipulator/${disk.size}.${format === 'jpeg' ? 'jpg' : format}`;
    disk.set(uri, Buffer.from('picture'));
    return { uri, ...this.size };
  }
}

/** What a camera takes. */
const PHOTO: Size = { width: 4000, height: 3000 };

expoModule('ExpoImageManipulator', {
  Context: class {},
  Image: Picture,
  manipulate(source: string | Picture, { maxWidth = Infinity, maxHeight = Infinity } = {}) {
    const { width, height } = typeof source === 'string' ? PHOTO : source.size;
    const scale = Math.min(1, maxWidth / width, maxHeight / height);
    let size = { width: width * scale, height: height * scale };
    const context = {
      crop(part: Size) {
        size = { width: part.width, height: part.height };
        return context;
      },
      renderAsync: async () => new Picture(size),
    };
    return context;
  },
});
