import { createHash, randomUUID } from 'node:crypto';

import { expoModule } from '../support/nativeHalf';

expoModule('ExpoCrypto', {
  randomUUID: () => randomUUID(),
  digestStringAsync: async (algorithm, text, { encoding }) => createHash(algorithm).update(text).digest(encoding),
});
