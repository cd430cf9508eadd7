import { pictureFiles, type PictureSource } from './pictureFiles';

export type { PictureSource } from './pictureFiles';

export type AppLocalImage = keyof typeof pictureFiles;

/** Every packaged picture by its name. */
export const AppLocalImage = Object.fromEntries(Object.keys(pictureFiles).map((key) => [key, key])) as {
  [Key in AppLocalImage]: Key;
};

/** The side of the watch pictures on the connection screens. */
export const WATCHES_IMAGE_SIZE = 220;

const resolved = new Map<AppLocalImage, PictureSource>();

/** Nothing for a name without a picture; image views draw that as no picture. */
export function getLocalImage(key: AppLocalImage): PictureSource | undefined {
  const known = resolved.get(key);
  if (known !== undefined || !Object.hasOwn(pictureFiles, key)) return known;
  const source = pictureFiles[key]();
  resolved.set(key, source);
  return source;
}

const AVATAR_COUNT = 16;

/** Different avatars in random order. */
export function generateRandomProfileImages(count: number): PictureSource[] {
  const pool = Array.from({ length: AVATAR_COUNT }, (_, i) => `ACCOUNT_${i + 1}` as AppLocalImage);
  return Array.from({ length: Math.max(0, Math.min(count, AVATAR_COUNT)) }, () => {
    const [key] = pool.splice(Math.floor(Math.random() * pool.length), 1);
    return getLocalImage(key!)!;
  });
}
