import { File, Paths } from 'expo-file-system';

import { random } from '../random';
import type { Files } from './types';

export type { FilePlace, Files } from './types';

export const files: Files = {
  addressOf: ({ folder, name }) => Paths.join(folder === 'cache' ? Paths.cache : Paths.document, name),
  temporaryAddress: (extension) => files.addressOf({ folder: 'cache', name: `${random.uuid()}.${extension}` }),
  async download(url, file) {
    await File.downloadFileAsync(url, new File(file), { idempotent: true });
  },
  readBase64: async (file) => new File(file).base64(),
  async delete(address) {
    const file = new File(address);
    if (file.exists) file.delete();
  },
};
