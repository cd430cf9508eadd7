import { expoModule } from '../support/nativeHalf';

export const clipboard = expoModule('ExpoClipboard', { setStringAsync: async () => true });
