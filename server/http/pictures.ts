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

/** Stands in for photographs that the hosted service would serve: a landscape whose colours follow from its name. */
export function artwork(name: string) {
  let hash = 7;
  for (const letter of name) hash = (hash * 31 + letter.charCodeAt(0)) % 3600;
  const hue = hash / 10;
  const colour = (turn: number, light: number) => `hsl(${(hue + turn) % 360} 55% ${light}%)`;
  const hill = (y: number, height: number, fill: string) =>
    `<path d="M0 ${y} Q150 ${y - height} 300 ${y} T600 ${y} V400 H0Z" fill="${fill}"/>`;
  const body = `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="400" viewBox="0 0 600 400" preserveAspectRatio="xMidYMid slice">
<rect width="600" height="400" fill="${colour(0, 75)}"/>
<circle cx="${100 + (hash % 400)}" cy="110" r="46" fill="${colour(40, 90)}"/>
${hill(240, 120, colour(20, 55))}${hill(300, 90, colour(35, 42))}${hill(350, -60, colour(50, 30))}
</svg>`;
  return {
    headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'public, max-age=86400' },
    body: Buffer.from(body),
  };
}
