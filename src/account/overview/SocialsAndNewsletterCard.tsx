import { StyleSheet, View } from 'react-native';

import { openFacebookLink, openInstagramLink, openLink } from '@/services/links';
import { strings } from '@/text';
import { FB_PAGE_ID, FB_USERNAME, INSTAGRAM_HANDLE, PARKRUN_URL, STRAVA_CLUB_LINK } from '@/text/constants/links';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon, type IconName } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

const { newsletter, facebook, instagram, strava, parkrun } = strings.accountOverview;

/** Where else the maker can be followed. */
export function SocialsAndNewsletterCard({ onPressNewsLetter }: { onPressNewsLetter: () => void }) {
  const { codBlack } = useThemeColors();
  const entries: [label: string, icon: IconName, onPress: () => unknown][] = [
    [newsletter, 'mail', onPressNewsLetter],
    [facebook, 'people', () => openFacebookLink(FB_USERNAME, FB_PAGE_ID)],
    [instagram, 'camera', () => openInstagramLink(INSTAGRAM_HANDLE)],
    [strava, 'activity', () => openLink(STRAVA_CLUB_LINK)],
    [parkrun, 'run', () => openLink(PARKRUN_URL)],
  ];
  return (
    <View style={styles.row}>
      {entries.map(([label, icon, onPress]) => (
        <AppTouchable key={label} onPress={onPress} style={styles.entry}>
          <Icon name={icon} color={codBlack} />
          <AppText type="labelXxs" maxFontSizeMultiplier={1.3} numberOfLines={1} adjustsFontSizeToFit>
            {label}
          </AppText>
        </AppTouchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: SPACING.s8 },
  entry: { flex: 1, alignItems: 'center', gap: SPACING.s8, paddingVertical: SPACING.s8 },
});
