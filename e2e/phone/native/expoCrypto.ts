import { randomUUID } from 'node:crypto';

import { expoModule } from '../support/nativeHalf';

expoModule('ExpoCrypto', { randomUUID: () => randomUUID() });
