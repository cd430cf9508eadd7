import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { isIOS } from '@/platform/device';
import { openLink, openSpotifyPlaylist } from '@/services/links';
import { strings } from '@/text';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { getLocalImage } from '@/ui/localImages';
import { SPACING, useThemeColors } from '@/ui/theme';

import { KELVO_PODCAST_APPLE_PODCAST, KELVO_PODCAST_SPOTIFY, type MusicLinks } from '../sampleContent';

interface WorkoutMusicModalProps {
  isOpen: boolean;
  onClose: () => void;
  musicUrls: MusicLinks;
}

/** Where to listen while training. */
export function WorkoutMusicModal({ isOpen, onClose, musicUrls: { appleMusic, spotify } }: WorkoutMusicModalProps) {
  const { codBlack } = useThemeColors();
  const texts = strings.trainDayDetailScreen.musicModal;
  const podcast = <AppImage source={getLocalImage('KELVO_PODCAST')} style={styles.icon} />;
  return (
    <AppAlertModalV2
      isOpen={isOpen}
      onClose={onClose}
      title={texts.title}
      confirmBtn={{ text: texts.closeBtnText, onPress: onClose }}
    >
      {appleMusic && (
        <MusicSource
          icon={<Icon name="music" size={ICON_SIZE} color={codBlack} />}
          label={texts.appleMusic}
          onPress={() => openLink(appleMusic)}
        />
      )}
      {spotify && (
        <MusicSource
          icon={<Icon name="headphones" size={ICON_SIZE} color={codBlack} />}
          label={texts.spotify}
          onPress={() => openSpotifyPlaylist(spotify)}
        />
      )}
      <MusicSource
        icon={podcast}
        label={texts.podcastSpotify}
        service={texts.spotify}
        onPress={() => openSpotifyPlaylist(KELVO_PODCAST_SPOTIFY)}
      />
      {isIOS() && (
        <MusicSource
          icon={podcast}
          label={texts.podcastApple}
          service={texts.applePodcasts}
          onPress={() => openLink(KELVO_PODCAST_APPLE_PODCAST)}
        />
      )}
    </AppAlertModalV2>
  );
}

interface MusicSourceProps {
  icon: ReactNode;
  label: string;
  service?: string;
  onPress: () => void;
}

function MusicSource({ icon, label, service, onPress }: MusicSourceProps) {
  const { shuttleGrey } = useThemeColors();
  return (
    <AppTouchable onPress={onPress} style={styles.row}>
      {icon}
      <View style={styles.texts}>
        <AppText type="bodyMd">{label}</AppText>
        {service && (
          <AppText type="bodyXs" color={shuttleGrey.text}>
            {service}
          </AppText>
        )}
      </View>
      <Icon name="chevronRight" size={ICON_SIZE} color={shuttleGrey.text} />
    </AppTouchable>
  );
}

const ICON_SIZE = 28;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s12, paddingVertical: SPACING.s12 },
  icon: { width: ICON_SIZE, height: ICON_SIZE, borderRadius: SPACING.s4 },
  texts: { flex: 1 },
});
