import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { openWatchApp } from '@/services/links';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppImage } from '@/ui/AppImage';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { CircleView } from '@/ui/CircleView';
import { getLocalImage, WATCHES_IMAGE_SIZE } from '@/ui/localImages';
import { PageTitle } from '@/ui/PageTitle';
import { SPACING, useThemeColors } from '@/ui/theme';

import { AppleWatchConnectionStatusItem } from './AppleWatchConnectionStatusItem';
import { useWatchLink } from './useWatchLink';

const texts = strings.checkAppleWatchConnectivityStatus;

/** Tells what is missing between the phone and our app on the watch. */
export function AppleWatchConnectivityStatusScreen() {
  const { burntSienna, shuttleGrey } = useThemeColors();
  const { width } = useWindowDimensions();
  const { isPaired, isAppInstalled, isReachable } = useWatchLink();
  const isComplete = isPaired && isAppInstalled;
  // A watch that sleeps again has been connected all the same.
  const [wasConnected, setWasConnected] = useState(false);
  if (isComplete && isReachable && !wasConnected) setWasConnected(true);

  const subtitle = !isAppInstalled
    ? texts.notInstalledSubtitle
    : !isPaired
      ? texts.notPairedSubtitle
      : wasConnected
        ? texts.connectedSubtitle
        : texts.notConnectedSubtitle;
  const openButton = (
    <AppButton size="small" onPress={() => void openWatchApp()}>
      {strings.syncAppleWatchPermissions.appleWatchOpenApp}
    </AppButton>
  );
  return (
    <AppScreen>
      <View style={[styles.decoration, { left: (width - WATCHES_IMAGE_SIZE) / 2 }]}>
        <View style={styles.circle}>
          <CircleView size={WATCHES_IMAGE_SIZE * 1.4} color={burntSienna} opacity={0.1} />
        </View>
        <AppImage source={getLocalImage(wasConnected ? 'WATCH_ULTRA_SYCNED' : 'WATCH_ULTRA')} style={styles.picture} />
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <PageTitle>{wasConnected ? texts.connectedTitle : texts.notConnectedTitle}</PageTitle>
        <AppText type="bodyMd" color={shuttleGrey.text} style={styles.subtitle}>
          {subtitle}
        </AppText>
        <AppleWatchConnectionStatusItem status={isPaired} {...texts.paired} trailing={!isPaired && openButton} />
        <AppleWatchConnectionStatusItem
          status={isAppInstalled}
          {...texts.installed}
          disabledSubtitle={isPaired ? texts.installed.disabledSubtitle : texts.installed.notPaired}
          trailing={isPaired && !isAppInstalled && openButton}
        />
        {isComplete && <AppleWatchConnectionStatusItem status={isReachable} {...texts.connected} />}
      </ScrollView>
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACING.s12, padding: SPACING.s16, paddingBottom: WATCHES_IMAGE_SIZE },
  subtitle: { marginBottom: SPACING.s8 },
  decoration: { position: 'absolute', bottom: -WATCHES_IMAGE_SIZE / 4, pointerEvents: 'none' },
  circle: { position: 'absolute', top: -WATCHES_IMAGE_SIZE * 0.2, left: -WATCHES_IMAGE_SIZE * 0.2 },
  picture: { width: WATCHES_IMAGE_SIZE, height: WATCHES_IMAGE_SIZE, borderRadius: WATCHES_IMAGE_SIZE / 2 },
});
