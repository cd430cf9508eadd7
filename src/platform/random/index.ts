import 'react-native-get-random-values';

import { randomUUID } from 'expo-crypto';

import type { Random } from './types';

export type { Random } from './types';

export const random: Random = { uuid: () => randomUUID() };
