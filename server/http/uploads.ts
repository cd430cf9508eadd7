import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';

import type { Context, RunnerContext } from '../context.ts';
import { Refusal } from '../refusal.ts';
import type { Answer } from './messages.ts';
import { savePicture } from './pictures.ts';

/** Signed targets live minutes, so a key for each run of the server will do. */
const secret = randomBytes(32);
const GOOD_FOR = 10 * 60_000;

const sign = (key: string, runner: string, expires: string) =>
  createHmac('sha256', secret).update([key, runner, expires].join('\n')).digest('hex');

/** Where to post one picture. Whoever holds the fields may, so they carry the runner and an end. */
export function uploadTarget({ newId, now, runner, address }: RunnerContext) {
  const key = newId();
  const expires = String(now() + GOOD_FOR);
  const fields = { key, runner, expires, signature: sign(key, runner, expires) };
  return {
    url: `${address}/pictures`,
    key,
    fields: Object.entries(fields).map(([name, value]) => ({ key: name, value })),
  };
}

export async function receivePicture(context: Context, body: Buffer, contentType: string): Promise<Answer> {
  const request = new Response(new Uint8Array(body), { headers: { 'Content-Type': contentType } });
  // React Native's types, which rule in this repository, know a poorer form.
  const form = (await request.formData().catch(() => {
    throw new Refusal('A picture must come as a form');
  })) as unknown as Map<string, string | Blob>;
  const text = (name: string) => String(form.get(name) ?? '');
  const file = form.get('file');
  const signature = Buffer.from(text('signature'));
  const expected = Buffer.from(sign(text('key'), text('runner'), text('expires')));
  const isSigned = signature.length === expected.length && timingSafeEqual(signature, expected);
  if (!isSigned || Number(text('expires')) < context.now()) return { status: 403 };
  if (!(file instanceof Blob)) throw new Refusal('The form has no file');
  const data = Buffer.from(await file.arrayBuffer());
  const isUntyped = !file.type || file.type === 'application/octet-stream';
  savePicture({ ...context, runner: text('runner') }, isUntyped ? 'image/jpeg' : file.type, data, text('key'));
  return { status: 204 };
}
