import { recordCall } from '../simulator';
import type { Photo, PhotoOptions, Photos } from './types';

export type { Photo, Photos } from './types';

function chooseFiles(settings: { multiple?: boolean; capture?: string }): Promise<File[]> {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*', ...settings });
  return new Promise((resolve) => {
    input.addEventListener('change', () => resolve([...(input.files ?? [])]));
    input.addEventListener('cancel', () => resolve([]));
    input.click();
  });
}

/** Browsers have no cropping screen, so the middle is kept. */
async function toJpeg(file: File, { crop, longestSide, quality = 1 }: PhotoOptions): Promise<Photo> {
  const image = await createImageBitmap(file);
  const side = Math.min(image.width, image.height);
  const [width, height] = crop ? [side, side] : [image.width, image.height];
  const scale = Math.min(1, longestSide / Math.max(width, height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * scale);
  canvas.height = Math.round(height * scale);
  const [left, top] = [(image.width - width) / 2, (image.height - height) / 2];
  canvas.getContext('2d')?.drawImage(image, left, top, width, height, 0, 0, canvas.width, canvas.height);
  image.close();
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality));
  if (!blob) throw new Error('The picture could not be converted');
  const path = URL.createObjectURL(blob);
  return { path, width: canvas.width, height: canvas.height, mime: 'image/jpeg', fileName: file.name };
}

/** The browser's own file dialog, and its downloads. */
export const photos: Photos = {
  async pick({ severalAtOnce: multiple, ...options }) {
    await recordCall('photos', 'pick', options);
    return Promise.all((await chooseFiles({ multiple })).map((file) => toJpeg(file, options)));
  },
  async take({ withFrontCamera, ...options }) {
    await recordCall('photos', 'take', options);
    const [file] = await chooseFiles({ capture: withFrontCamera ? 'user' : 'environment' });
    return file ? toJpeg(file, options) : null;
  },
  async sizeOf(path) {
    const image = await createImageBitmap(await (await fetch(path)).blob());
    const { width, height } = image;
    image.close();
    return { width, height };
  },
  async save(path) {
    await recordCall('photos', 'save', path);
    const name = `${path
      .split('/')
      .pop()
      ?.replace(/\.\w+$/, '')}.jpg`;
    Object.assign(document.createElement('a'), { href: path, download: name }).click();
  },
};
