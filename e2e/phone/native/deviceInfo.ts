import { turboModule } from '../support/nativeHalf';

turboModule('RNDeviceInfo', { isHeadphonesConnectedSync: () => true });
