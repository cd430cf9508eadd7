import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { changeIcon, ChangeIconError, ChangeIconErrorCode } from '@/platform/appIcon';
import { isAndroid } from '@/platform/device';
import { logger } from '@/services/logger';
import { CURRENT_APP_ICON_KEY, getStringFromMkkvStorage, setStringToMkkvStorage } from '@/services/store';
import { strings } from '@/text';
import { AppImage } from '@/ui/AppImage';
import { AppRadioGroup, type AppRadioOption } from '@/ui/AppRadioGroup';
import { type AppLocalImage, getLocalImage } from '@/ui/localImages';
import { SettingsPage } from '@/ui/SettingsPage';
import { SPACING } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

const texts = strings.changeIconScreen;

const icon = (value: string, label: string, picture: AppLocalImage): AppRadioOption<string> => ({
  value,
  label,
  icon: (
    <View style={styles.picture}>
      <AppImage source={getLocalImage(picture)} style={StyleSheet.absoluteFill} />
    </View>
  ),
});

const createIconOptions = () => [
  icon('premiumlighticon', texts.premiumLightIconTitle, 'PREMIUM_LIGHT_ICON'),
  icon('premiumdarkicon', texts.premiumDarkIconTitle, 'PREMIUM_DARK_ICON'),
  icon('whiteicon', texts.whiteIconTitle, 'WHITE_ICON'),
  icon('lighticon', texts.lightIconTitle, 'LIGHT_ICON'),
  icon('stealthicon', texts.stealthIconTitle, 'STEALTH_ICON'),
  icon('prideicon', texts.prideIconTitle, 'PRIDE_ICON'),
  icon('ukraineicon', texts.ukraineIconTitle, 'UKRAINE_ICON'),
  icon('santaicon23', texts.santaIconTitle, 'SANTA_ICON'),
];

const TOAST_MS = 1500;

/** Chooses the app's icon on the phone's home screen. */
export function ChangeAppIconScreen() {
  const [options] = useState(createIconOptions);
  const [chosen, setChosen] = useState(() => getStringFromMkkvStorage(CURRENT_APP_ICON_KEY) || options[0]!.value);

  function keep(name: string) {
    setChosen(name);
    setStringToMkkvStorage(CURRENT_APP_ICON_KEY, name);
  }

  async function choose(name: string) {
    try {
      await changeIcon(name);
    } catch (error) {
      logger.info('Error changing app icon', error);
      // The phone has it already, so there is nothing to complain about.
      if (error instanceof ChangeIconError && error.code === ChangeIconErrorCode.alreadyInUse) return keep(name);
      Toast.hide();
      return Toast.show({ type: 'error', text1: strings.common.error, visibilityTime: TOAST_MS });
    }
    keep(name);
    // iOS shows an alert of its own.
    if (!isAndroid()) return;
    Toast.hide();
    Toast.show({ type: 'success', text1: texts.updated, visibilityTime: TOAST_MS });
  }

  return (
    <SettingsPage>
      <AppRadioGroup options={options} value={chosen} setValue={choose} trackingId="ChangeAppIcon" />
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  picture: { width: SPACING.s32, height: SPACING.s32, borderRadius: 5.6, overflow: 'hidden' },
});
