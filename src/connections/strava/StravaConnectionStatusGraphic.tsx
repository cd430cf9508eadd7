import { StyleSheet, View } from 'react-native';

import { RecordTypeIcon } from '@/running/activity/recordTypeIcons';
import { AppImage } from '@/ui/AppImage';
import { Icon } from '@/ui/Icon';
import { LogoTile } from '@/ui/Logo';
import { SPACING, useThemeColors } from '@/ui/theme';

const SIZE = 104;
const BADGE = 32;

interface StravaConnectionStatusGraphicProps {
  connected: boolean;
  /** The athlete's picture there. */
  stravaImageUrl?: string | null;
}

/** The app and Strava side by side, linked or not yet. */
export function StravaConnectionStatusGraphic({ connected, stravaImageUrl }: StravaConnectionStatusGraphicProps) {
  const { burntSienna } = useThemeColors();
  const strava = (size: number) => <RecordTypeIcon type="STRAVA" size={size} fill={burntSienna} />;
  return (
    <View style={[styles.row, !connected && styles.unlinked]}>
      <View style={styles.tile}>
        <LogoTile size={SIZE} />
      </View>
      <View style={styles.link}>
        <Icon name={connected ? 'link' : 'swap'} size={SPACING.s48} color={burntSienna} />
      </View>
      {connected && stravaImageUrl ? (
        <>
          <AppImage source={{ uri: stravaImageUrl }} style={styles.picture} />
          <View style={styles.badge}>{strava(BADGE)}</View>
        </>
      ) : (
        strava(SIZE)
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  unlinked: { marginBottom: SPACING.s16 },
  tile: { width: SIZE, height: SIZE, borderRadius: SIZE / 4, overflow: 'hidden' },
  link: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  picture: { width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  badge: { position: 'absolute', right: SPACING.s8, bottom: SPACING.s8 },
});
