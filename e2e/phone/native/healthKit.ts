import { nitroModule } from '../support/nativeHalf';

export const healthKit = nitroModule('CoreModule', { isHealthDataAvailableAsync: async () => true });
