import { expoModule } from '../support/nativeHalf';

export const updates = expoModule('ExpoUpdates', { isEnabled: false, manifest: undefined, manifestString: undefined });
