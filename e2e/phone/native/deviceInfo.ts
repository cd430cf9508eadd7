import { turboModule } from '../support/nativeHalf';

export const deviceInfo = turboModule('RNDeviceInfo', { isHeadphonesConnectedSync: () => true });
