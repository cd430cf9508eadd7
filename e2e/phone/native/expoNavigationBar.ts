import { expoModule } from '../support/nativeHalf';

export const navigationBar = expoModule('ExpoNavigationBar', {
  setStyle: async () => {},
  setHidden: async () => {},
});
