import { randomBytes } from 'node:crypto';

import { turboModule } from '../support/nativeHalf';

turboModule('RNGetRandomValues', { getRandomBase64: (length) => randomBytes(length).toString('base64') });

// Without it the library believes in a debugger, and takes weaker values.
Object.assign(globalThis, { nativeCallSyncHook() {} });
