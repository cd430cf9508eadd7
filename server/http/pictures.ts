import type { Context, RunnerContext } from '../context.ts';
import { Refusal } from '../refusal.ts';
import { samplePicture } from '../sample/pictures.ts';
import { type Row, table } from '../store.ts';
import { type PictureSize, pictureSize } from './pictureSize.ts';

interface Picture extends Row {
  mime: string;
  /** Base64. */
  data: string;
  size: PictureSize | null;
}

const pictures = table<Picture>('pictures');

/** What cameras and pickers make. Nothing that a browser would run, as it does HTML and SVG. */
const PHOTOGRAPH = /^image\/(jpe?g|png|webp|gif|heic|heif|avif|bmp|tiff)$/i;

/** A new picture has a new id, so that nobody sees an old one from a cache. */
export function savePicture(context: RunnerContext, mime: string, data: Buffer, id = context.newId()): string {
  if (!PHOTOGRAPH.test(mime)) throw new Refusal('A picture must be a photograph, such as JPEG or PNG');
  if (data.length === 0) throw new Refusal('The picture is empty');
  return pictures(context).put({
    id,
    runner: context.runner,
    mime,
    data: data.toString('base64'),
    size: pictureSize(data),
  }).id;
}

export const sizeOfPicture = (context: Context, id: string) => pictures(context).get(id)?.size ?? null;

export function pictureAnswer(context: Context, id: string) {
  const picture = pictures(context).get(id);
  const body = picture ? Buffer.from(picture.data, 'base64') : samplePicture(id);
  if (!body) return { status: 404 };
  const type = picture?.mime ?? 'image/webp';
  return { headers: { 'Content-Type': type, 'Cache-Control': 'public, max-age=31536000, immutable' }, body };
}
