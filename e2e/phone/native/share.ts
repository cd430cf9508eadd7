import { turboModule } from '../support/nativeHalf';

export const share = turboModule('RNShare', {
  open: async () => ({ success: true, message: '' }),
  isBase64File: async (url: string) => url.startsWith('data:'),
});
