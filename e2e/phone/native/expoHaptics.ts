import { expoModule } from '../support/nativeHalf';

export const haptics = expoModule('ExpoHaptics');
