import { random } from '../random';
import { onReset, simulatedDevice } from '../simulator';
import type { Files } from './types';

export type { Files } from './types';

declare module '../simulator' {
  interface SimulatedDevice {
    /** The addresses of the files that the app holds. */
    files(): string[];
  }
}

/** A page's files last as long as the page. */
const stored = new Map<string, Uint8Array<ArrayBuffer>>();
simulatedDevice.files = () => [...stored.keys()];
onReset(() => stored.clear());

/** Photos and captured views are files of the browser's own, which it can show. */
async function read(file: string): Promise<Uint8Array<ArrayBuffer>> {
  const bytes = stored.get(file);
  if (bytes) return bytes;
  if (!file.startsWith('blob:')) throw new Error(`There is no file ${file}`);
  return new Uint8Array(await (await fetch(file)).arrayBuffer());
}

export const files: Files = {
  addressOf: ({ folder, name }) => `file:///${folder}/${encodeURIComponent(name)}`,
  temporaryAddress: (extension) => files.addressOf({ folder: 'cache', name: `${random.uuid()}.${extension}` }),
  async download(url, file) {
    const response = await fetch(url, { cache: 'no-store' });
    if (!response.ok) throw new Error(`The server answered ${response.status}`);
    stored.set(file, new Uint8Array(await response.arrayBuffer()));
  },
  async upload(url, { fields, field, file, fileName, mime, signal }) {
    const form = new FormData();
    for (const [name, value] of fields) form.append(name, value);
    form.append(field, new Blob([await read(file)], { type: mime }), fileName);
    const { status } = await fetch(url, { method: 'POST', body: form, signal });
    return status;
  },
  async readBase64(file) {
    const bytes = await read(file);
    return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
  },
  async delete(file) {
    stored.delete(file);
    if (file.startsWith('blob:')) URL.revokeObjectURL(file);
  },
};
