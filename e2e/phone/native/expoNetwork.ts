import { expoModule } from '../support/nativeHalf';

/** `networkState.emit('onNetworkStateChanged', { isConnected: false })` */
export const networkState = expoModule('ExpoNetwork', { getNetworkStateAsync: async () => ({ isConnected: true }) });
