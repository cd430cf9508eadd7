import { expoModule } from '../support/nativeHalf';

let shown: string | null = null;

export const appIcons = expoModule('ExpoAlternateAppIcons', {
  supportsAlternateIcons: true,
  getAppIconName: () => shown,
  setAlternateAppIcon: async (name: string | null) => (shown = name),
});
