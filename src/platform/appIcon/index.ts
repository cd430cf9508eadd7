import { getAppIconName, setAlternateAppIcon, supportsAlternateIcons } from 'expo-alternate-app-icons';

import { type ChangeIcon, ChangeIconError, ChangeIconErrorCode, DEFAULT_ICON, type GetIcon } from './types';

export { ChangeIconError, ChangeIconErrorCode } from './types';

/** Phones know the icons by names with a capital, and the default one by none. */
const toPhone = (name: string) => (name === DEFAULT_ICON ? null : name[0]!.toUpperCase() + name.slice(1));
const fromPhone = (name: string | null) => name?.toLowerCase() ?? DEFAULT_ICON;

export const getIcon: GetIcon = async () => fromPhone(getAppIconName());

/** The icon that the app shows on the phone's home screen. */
export const changeIcon: ChangeIcon = async (name) => {
  if (!supportsAlternateIcons) throw new ChangeIconError(ChangeIconErrorCode.notSupported);
  if ((await getIcon()) === name) throw new ChangeIconError(ChangeIconErrorCode.alreadyInUse);
  try {
    await setAlternateAppIcon(toPhone(name));
  } catch (error) {
    throw new ChangeIconError(ChangeIconErrorCode.systemError, error);
  }
};
