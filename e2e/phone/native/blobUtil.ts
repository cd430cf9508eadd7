import { turboModule } from '../support/nativeHalf';

turboModule('ReactNativeBlobUtil', { getConstants: () => ({ CacheDir: '/cache' }) });
