import { File, Paths } from 'expo-file-system';

import { random } from '../random';
import type { Files } from './types';

export type { Files } from './types';

export const files: Files = {
  addressOf: ({ folder, name }) => Paths.join(folder === 'cache' ? Paths.cache : Paths.document, name),
  temporaryAddress: (extension) => files.addressOf({ folder: 'cache', name: `${random.uuid()}.${extension}` }),
  async download(url, file) {
    await File.downloadFileAsync(url, new File(file), { idempotent: true });
  },
  async upload(url, { fields, field, file, fileName, mime, signal }) {
    const form = new FormData();
    for (const [name, value] of fields) form.append(name, value);
    // The app's `fetch` takes any object with these members as a file, though not React Native's own form of one.
    const part = { name: fileName, type: mime, bytes: () => new File(file).bytes() };
    form.append(field, part as unknown as Blob);
    // It names the content type itself, since only it knows the boundary.
    const { status } = await fetch(url, { method: 'POST', body: form, signal });
    return status;
  },
  readBase64: async (file) => new File(file).base64(),
  async delete(address) {
    const file = new File(address);
    if (file.exists) file.delete();
  },
};
