import { expoModule } from '../support/nativeHalf';

export const screenOrientation = expoModule('ExpoScreenOrientation');
