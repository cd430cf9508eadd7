import type { Context, RunnerContext } from '../context.ts';
import { Refusal } from '../refusal.ts';
import { type Row, table } from '../store.ts';

interface Picture extends Row {
  mime: string;
  /** Base64. */
  data: string;
}

const pictures = table<Picture>('pictures');

/** What cameras and pickers make. Nothing that a browser would run, as it does HTML and SVG. */
const PHOTOGRAPH = /^image\/(jpe?g|png|webp|gif|heic|heif|avif|bmp|tiff)$/i;

/** A new picture has a new id, so that nobody sees an old one from a cache. */
export function savePicture(context: RunnerContext, mime: string, data: Buffer, id = context.newId()): string {
  if (!PHOTOGRAPH.test(mime)) throw new Refusal('A picture must be a photograph, such as JPEG or PNG');
  if (data.length === 0) throw new Refusal('The picture is empty');
  return pictures(context).put({ id, runner: context.runner, mime, data: data.toString('base64') }).id;
}

export function pictureAnswer(context: Context, id: string) {
  const picture = pictures(context).get(id);
  if (!picture) return { status: 404 };
  return {
    headers: { 'Content-Type': picture.mime, 'Cache-Control': 'public, max-age=31536000, immutable' },
    body: Buffer.from(picture.data, 'base64'),
  };
}
