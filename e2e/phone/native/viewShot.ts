import { Buffer } from 'node:buffer';

import { turboModule } from '../support/nativeHalf';
import { disk } from './expoFileSystem';

export const viewShot = turboModule('RNViewShot', {
  async captureRef() {
    const path = `/tmp/ReactNative/${disk.size}.jpg`;
    disk.set(`file://${path}`, Buffer.from('picture'));
    return path;
  },
});
