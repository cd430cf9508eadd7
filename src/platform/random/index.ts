import 'react-native-get-random-values';

import { CryptoDigestAlgorithm, CryptoEncoding, digestStringAsync, randomUUID } from 'expo-crypto';

import type { Random } from './types';

export type { Random } from './types';

export const random: Random = {
  uuid: () => randomUUID(),
  sha256: (text) => digestStringAsync(CryptoDigestAlgorithm.SHA256, text, { encoding: CryptoEncoding.BASE64 }),
};
