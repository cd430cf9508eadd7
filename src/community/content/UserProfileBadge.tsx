import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import type { CommunityProfileBadge } from '@/api/enums';
import { community } from '@/text/table/community';
import { AppText } from '@/ui/AppText';
import { COLORS_V2, hexWithOpacity, SPACING, Themes, useTheme, useThemeColors } from '@/ui/theme';

const PARTNER = { light: COLORS_V2.light.darkBlue, dark: COLORS_V2.dark.blue };

/** What somebody is to the community. Nothing for a badge that this version of the app doesn't know. */
export function UserProfileBadge({ badge }: { badge: CommunityProfileBadge }) {
  const theme = useTheme();
  const { burntSienna, white } = useThemeColors();
  const label = community.badges[badge];
  if (!label) return null;

  const isPartner = badge === 'KOVA_TEAM';
  const { orange, vikingGreen } = COLORS_V2.secondary;
  const end = theme === Themes.light ? orange : vikingGreen;
  return (
    <LinearGradient
      colors={
        isPartner ? [PARTNER[theme], PARTNER[theme]] : [hexWithOpacity(burntSienna, 0.3), hexWithOpacity(end, 0.3)]
      }
      style={styles.box}
    >
      <AppText type="labelBoldSm" color={isPartner ? white : burntSienna} maxFontSizeMultiplier={1} numberOfLines={1}>
        {label}
      </AppText>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    justifyContent: 'center',
    height: SPACING.s16,
    paddingHorizontal: SPACING.s4,
    borderRadius: SPACING.s4,
  },
});
