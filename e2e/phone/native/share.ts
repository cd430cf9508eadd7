import { turboModule } from '../support/nativeHalf';

export const share = turboModule('RNShare', {
  open: async () => ({ success: true, message: '' }),
  shareSingle: async () => ({ success: true, message: '' }),
  isPackageInstalled: async () => true,
  isBase64File: async (url: string) => url.startsWith('data:'),
});
